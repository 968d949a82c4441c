// Replaces Google's reCAPTCHA client. All site keys pass, but only on pages that have a host.
(() => {
  const random = (length) =>
    Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => (byte % 36).toString(36)).join('');
  const client = {
    ready: (run) => void setTimeout(run),
    execute: (siteKey, { action } = {}) =>
      new Promise((pass, fail) =>
        setTimeout(
          () =>
            siteKey && action && location.host
              ? pass(`0cA${random(96)}`)
              : fail(new Error('Invalid domain for site key')),
          400,
        ),
      ),
  };
  window.grecaptcha = { ...client, enterprise: client };
})();
