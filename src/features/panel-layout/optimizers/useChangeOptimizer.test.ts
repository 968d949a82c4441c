import { DeviceStatus } from '@/domain/device/model/statuses';
import { findCandidates } from './useChangeOptimizer';

test('offers new optimizers before those that work in another place of the roof', () => {
  const all = [
    ['old', 1, DeviceStatus.NORMAL],
    ['neighbour', 1, DeviceStatus.NORMAL],
    ['offline', 1, DeviceStatus.OFFLINE],
    ['elsewhere', 2, DeviceStatus.NORMAL],
    ['new', '1', DeviceStatus.NORMAL],
  ] as const;
  const found = findCandidates(
    all.map(([sn, gatewayId, state]) => ({ sn, gatewayId, state })) as never,
    { deviceSn: 'old', gatewayId: 1 },
    ({ sn }) => sn !== 'new',
  );
  expect(found.map(({ sn }) => sn)).toEqual(['new', 'neighbour']);
});
