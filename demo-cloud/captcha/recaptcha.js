// Replaces Google's reCAPTCHA client. All site keys pass, but only on pages that have a host.
(() => {
  const loadedKey = new URL(document.currentScript.src).searchParams.get('render');
  const random = (length) =>
    Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => (byte % 36).toString(36)).join('');
  const client = {
    ready: (run) => void setTimeout(run),
    async execute(siteKey, { action } = {}) {
      if (!siteKey || siteKey !== loadedKey) throw new Error(`Invalid site key or not loaded: ${siteKey}`);
      if (!/^[\w/]+$/.test(action)) throw new Error('Invalid action name, may only include "A-Za-z0-9/_"');
      await new Promise((done) => setTimeout(done, 400));
      if (!location.host) throw new Error('Invalid domain for site key');
      // The service learns from the token what it was issued for.
      return `0cA${btoa(`${siteKey} ${action}`)}.${random(96)}`;
    },
  };
  window.grecaptcha = { ...client, enterprise: client };
})();
