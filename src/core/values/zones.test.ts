import { findZone, getSteadyZone, recallZone } from './zones';

const at = (time: string) => Date.parse(time);
const HOUR = 3_600_000;
afterEach(() => jest.restoreAllMocks());

test('a remembered zone answers without the platform until its clocks change', () => {
  jest.useFakeTimers({ now: at('2026-10-20T12:00Z') });
  const steady = getSteadyZone('Europe/Berlin');
  expect(steady).toMatchObject({ offset: 2 * HOUR, until: at('2026-10-25T00:00Z') });

  const platform = jest.spyOn(Intl, 'DateTimeFormat');
  recallZone({ ...steady, zone: 'Europe/Vienna' });
  const offsetAt = findZone('Europe/Vienna');
  expect(offsetAt?.(at('2026-10-24T12:00Z'))).toBe(2 * HOUR);
  expect(platform).not.toHaveBeenCalled();
  expect(offsetAt?.(at('2026-10-25T12:00Z'))).toBe(HOUR);
  expect(platform).toHaveBeenCalledTimes(1);

  for (const damaged of [null, 'text', {}, { zone: 'Europe/Rome', offset: 'soon' }]) recallZone(damaged);
  recallZone({ ...steady, zone: 'Europe/Rome', offset: 1e20 });
  expect(findZone('Europe/Rome')?.(at('2026-10-20T12:00Z'))).toBe(2 * HOUR);
  jest.useRealTimers();
});

test("knows China's time on platforms that only know present names", () => {
  const Format = Intl.DateTimeFormat;
  jest.spyOn(Intl, 'DateTimeFormat').mockImplementation((locales, options) => {
    if (options?.timeZone === 'PRC') throw new RangeError();
    return new Format(locales, options);
  });
  expect(findZone('PRC')?.(at('2026-10-20T12:00Z'))).toBe(8 * HOUR);
});
