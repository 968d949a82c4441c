import { readDeviceModels } from '../products/transforms';

test('reads the models of serial numbers from JSON text', () => {
  const rows = [{ deviceSn: 'a', model: 'X' }, { deviceSn: 'b' }];
  expect(readDeviceModels(JSON.stringify(rows))).toEqual({ a: 'X' });
  expect(readDeviceModels('<html>')).toEqual({});
});
