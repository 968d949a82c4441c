// Replaces Google's reCAPTCHA client. All site keys pass.
(() => {
  const random = (length) =>
    Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => (byte % 36).toString(36)).join('');
  const client = {
    ready: (run) => void setTimeout(run),
    execute: (siteKey, { action } = {}) =>
      new Promise((pass, fail) =>
        setTimeout(
          () => (siteKey && action ? pass(`03A${random(96)}`) : fail(new Error('Invalid site key'))),
          400,
        ),
      ),
  };
  window.grecaptcha = { ...client, enterprise: client };
})();
