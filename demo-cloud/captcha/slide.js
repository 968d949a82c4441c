// Replaces the provider of the slide captcha, with the same loader, module, options and callbacks.
(() => {
  const TEXTS = {
    cn: ['请按住滑块，拖动到最右边', '验证通过', '验证失败，请重试'],
    en: ['Slide to verify', 'Verified', 'Not verified, please try again'],
    de_DE: ['Zum Bestätigen schieben', 'Bestätigt', 'Nicht bestätigt, bitte erneut'],
    es_ES: ['Deslice para verificar', 'Verificado', 'No verificado, inténtelo otra vez'],
    fr_FR: ['Glissez pour vérifier', 'Vérifié', 'Échec, veuillez réessayer'],
    it_IT: ['Scorri per verificare', 'Verificato', 'Non verificato, riprova'],
    ja_JP: ['スライドして認証', '認証しました', '失敗しました。もう一度お試しください'],
    ko_KR: ['밀어서 인증', '인증 완료', '인증 실패, 다시 시도하세요'],
    nl_NL: ['Schuif om te bevestigen', 'Bevestigd', 'Niet bevestigd, probeer opnieuw'],
    pt_BR: ['Deslize para verificar', 'Verificado', 'Não verificado, tente de novo'],
    vi_VN: ['Trượt để xác minh', 'Đã xác minh', 'Không thành công, hãy thử lại'],
    tr_TR: ['Doğrulamak için kaydırın', 'Doğrulandı', 'Doğrulanamadı, tekrar deneyin'],
  };
  const STYLE = `
    .nc { position: relative; height: 34px; border-radius: 6px; background: #e9edf2; overflow: hidden;
      font: 14px system-ui, sans-serif; color: #5b6675; user-select: none; touch-action: none }
    .nc-done { position: absolute; inset: 0 auto 0 0; width: 0; background: #34b37a }
    .nc-text { position: absolute; inset: 0; display: grid; place-items: center; padding-left: 34px }
    .nc-knob { position: absolute; top: 2px; left: 2px; width: 30px; height: 30px; border-radius: 5px; border: 0;
      background: #fff; box-shadow: 0 1px 3px #0003; color: #5b6675; font-size: 16px; padding: 0; cursor: grab }
    .nc.passed .nc-text { color: #fff; padding: 0 34px 0 0 } .nc.passed .nc-knob { color: #34b37a }
    .nc.passed .nc-done { width: 100% !important } .nc.failed .nc-done { width: 0 !important }
    .nc.failed { background: #fdecea } .nc.failed .nc-text { color: #c0392b; padding: 0 34px 0 0 }`;
  const FAILED = 4;
  const NO_KEY = 1;

  const random = (length) =>
    Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => (byte % 36).toString(36)).join('');

  function init({ appkey, scene, renderTo, width, language, success, fail, error }) {
    const host = document.getElementById(renderTo);
    if (!appkey || !scene || !host) return error?.(NO_KEY);
    const [ask, done, sorry] = TEXTS[language] ?? TEXTS.en;
    host.innerHTML = `<style>${STYLE}</style><div class="nc" style="width:${Number.parseInt(width, 10) || 300}px">
      <div class="nc-done"></div><div class="nc-text">${ask}</div>
      <button class="nc-knob" id="nc_1_n1z" aria-label="${ask}">&raquo;</button></div>`;
    const [, box] = host.children;
    const [bar, text, knob] = box.children;
    const way = box.clientWidth - 34;
    let start;
    let at = 0;
    let moves = 0;

    function place(x) {
      at = Math.max(0, Math.min(way, x));
      knob.style.transform = `translateX(${at}px)`;
      bar.style.width = `${at + 17}px`;
    }
    function finish() {
      const isHuman = moves > 2;
      box.classList.add(isHuman ? 'passed' : 'failed');
      text.textContent = isHuman ? done : sorry;
      if (isHuman) {
        knob.innerHTML = '&#10003;';
        return setTimeout(
          () => success?.({ sessionId: random(32), sig: random(40), token: random(48) }),
          300,
        );
      }
      fail?.(FAILED);
      setTimeout(() => {
        box.classList.remove('failed');
        text.textContent = ask;
        place(0);
      }, 1200);
    }
    knob.addEventListener('pointerdown', (event) => {
      if (box.classList.length > 1) return;
      start = event.clientX;
      moves = 0;
      knob.setPointerCapture(event.pointerId);
    });
    knob.addEventListener('pointermove', (event) => {
      if (start === undefined) return;
      moves += 1;
      place(event.clientX - start);
    });
    for (const end of ['pointerup', 'pointercancel'])
      knob.addEventListener(end, () => {
        if (start === undefined) return;
        start = undefined;
        // People move through the whole way. Machines jump to the end.
        if (at >= way - 1) finish();
        else place(0);
      });
  }

  // The real loader first has to fetch the module.
  window.AWSC = { use: (_name, ready) => void setTimeout(ready, 100, 'loaded', { init }) };
})();
