/** When tests and measurements begin, for the phone and for the cloud: at midnight a house has nothing to show yet. */
export const AFTERNOON = Date.parse('2026-06-22T15:00:00+02:00');

/** Lets all pages of a Playwright context begin in the afternoon; their clocks run on from there. */
export const beginInTheAfternoon = (context) =>
  context.addInitScript((ahead) => {
    const RealDate = Date;
    const now = () => RealDate.now() + ahead;
    globalThis.Date = new Proxy(RealDate, {
      construct: (_date, given, self) => Reflect.construct(RealDate, given.length ? given : [now()], self),
      get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
    });
  }, AFTERNOON - Date.now());
