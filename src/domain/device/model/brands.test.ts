import {
  checkDeviceBrandIsBrimwick,
  checkDeviceBrandIsQuorvel,
  checkDeviceIsBrimwickMeter,
  checkDeviceIsQuorvelSmartSocket,
  checkDeviceIsThreePhaseMeter,
  parseProductIdByModelAndType,
} from './brands';

test('finds a brand by either of its numbers, as number or text', () => {
  const brands = [{ id: 131 }, { type: '131' }, { type: 131, id: 1 }, { type: 1 }, {}, null];
  expect(brands.filter(checkDeviceBrandIsBrimwick)).toEqual(brands.slice(0, 3));
  expect(brands.filter(checkDeviceBrandIsQuorvel)).toEqual(brands.slice(2, 4));
});

test('recognises partner devices by type and brand', () => {
  const partner = { type: 131 };
  expect(checkDeviceIsBrimwickMeter(5, partner)).toBe(true);
  expect(checkDeviceIsBrimwickMeter('METER', partner)).toBe(true);
  expect(checkDeviceIsBrimwickMeter(5, { type: 1 })).toBe(false);
  expect(checkDeviceIsBrimwickMeter(52, partner)).toBe(false);
});

test('recognises models by their exact code', () => {
  expect(checkDeviceIsThreePhaseMeter(131, 'TRQ3')).toBe(true);
  expect(checkDeviceIsThreePhaseMeter(131, 'trq3')).toBe(false);
  expect(checkDeviceIsThreePhaseMeter('131', 'TRQ3')).toBe(false);
  expect([{ model: 'KT-5R-ZA' }, {}, null].map(checkDeviceIsQuorvelSmartSocket)).toEqual([
    true,
    false,
    false,
  ]);
});

test.each([
  [5, 'TRQ1', '28_A0502_5'],
  [48, 'TRQ3', '28_A0503_5'],
  [52, 'KT-5R-ZA', '28_F00C4_52'],
  [48, '', '28_4848_48'],
  ['MICRO_STORAGE_IN_ONE', 'unknown', '28_4848_48'],
  [5, 'VL1-H7-Q', ''],
  [5, 'toString', ''],
])('names the product of type %s, model %j', (type, model, productId) =>
  expect(parseProductIdByModelAndType(type, model)).toBe(productId),
);
