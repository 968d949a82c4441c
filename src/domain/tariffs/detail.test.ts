import { ChargeType, TemplateSource } from '@/domain/house/prices/model';
import { transformTariff } from './detail';
import { getPriceLines, getPricePath } from './priceCurve';

const entry = (price: number, ...hours: [number, number][]) => ({
  price,
  timeSegmentList: hours.map(([start, end]) => ({ start: start * 60, end: end * 60 })),
});
const pricesOf = (template: object) => transformTariff({ id: 1, currency: 'EUR', ...template })?.priceList;

test('sorts the prices by time', () => {
  const tariff = transformTariff({
    id: 1,
    chargeType: '3',
    templateSource: '1',
    priceJson: JSON.stringify([entry(0.1, [0, 7], [22, 24]), entry(0.25, [7, 22])]),
  });
  expect(tariff?.priceList.map(({ start, price }) => [start / 60, price])).toEqual([
    [0, 0.1],
    [7, 0.25],
    [22, 0.1],
  ]);
  expect(tariff).toMatchObject({ chargeType: ChargeType.DYNAMIC, templateSource: TemplateSource.PLAN });
  expect(tariff?.averagePrice).toBeCloseTo((9 * 0.1 + 15 * 0.25) / 24);
  expect(getPricePath(tariff!.priceList, 240, 100)).toBe('M0 75H70L70 37.5H220L220 75H240');
});

test('a single price applies all day; an unreadable table counts as none', () => {
  const allDay = [{ price: 0.28, currency: 'EUR', start: 0, end: 1440 }];
  for (const priceJson of [undefined, null, []]) expect(pricesOf({ price: 0.28, priceJson })).toEqual(allDay);
  expect(pricesOf({ price: 0.28, priceJson: '<html>' })).toBeUndefined();
});

test.each([
  [[0.3], [0.4, 0.2, 0]],
  [
    [-0.05, 0.2],
    [0.35, 0.15, -0.05],
  ],
  [[0], [2, 1, 0]],
])('prices %j have lines at %j', (prices, lines) => {
  const list = prices.map((price) => ({ price, currency: '', start: 0, end: 1440 }));
  expect(getPriceLines(list)).toEqual(lines);
});
