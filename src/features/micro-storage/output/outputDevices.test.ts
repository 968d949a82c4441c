import { EffectActions } from '@/config/EffectActions';
import { failure, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { findLack, loadOutputDevices } from './outputDevices';

const commList = [
  { deviceId: 2, deviceName: 'METER', sn: 'M2' },
  { deviceId: 3, deviceName: 'METER', sn: 'M3' },
];
const answering = (clamps: unknown) =>
  (async (type: string) => {
    if (type === EffectActions.REQUEST_DEVICE_LINKED_INFO) return success({ data: [{ id: 1, commList }] });
    return type === EffectActions.REQUEST_BATCH_METER_CONFIGURED_INFO ? clamps : failure();
  }) as unknown as Asker;
const unit = { houseId: 9, deviceId: 1 };

test('a meter that was never configured does not measure the grid', async () => {
  const ask = answering(success([{ deviceId: '2', ct1: { purpose: 'UTILITY' } }]));
  const devices = await loadOutputDevices(ask, unit);
  if (!devices?.isSuccess) throw new Error('not read');
  expect(devices.data.misplacedMeters).toEqual([{ deviceId: 3, deviceSn: 'M3', deviceName: null }]);
  expect(['BASE_SOCKET', 'BASE_METER', 'MANUAL'].map((source) => findLack(source, devices.data))).toEqual([
    'socket',
    'place',
    null,
  ]);
});

test('a meter that cannot be read does not measure the grid', async () => {
  expect(await loadOutputDevices(answering(failure()), unit)).toMatchObject({ isSuccess: false });
});
