/**
 * Start time of tests and measurements, for the phone and the cloud. At midnight a house would have nothing to
 * show.
 */
export const AFTERNOON = Date.parse('2026-06-22T15:00:00+02:00');

/** Makes all pages of a Playwright context start in the afternoon. Their clocks run on from there. */
export const beginInTheAfternoon = (context) =>
  context.addInitScript((ahead) => {
    const RealDate = Date;
    const now = () => RealDate.now() + ahead;
    globalThis.Date = new Proxy(RealDate, {
      construct: (_date, given, self) => Reflect.construct(RealDate, given.length ? given : [now()], self),
      get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
    });
  }, AFTERNOON - Date.now());
