import { renderHook } from '@testing-library/react-native';
import { clockLead } from '@/core/clock';
import { useLiveRecords } from '@/net/useLiveRecords';
import { useLiveDevices } from './useLiveDevices';

jest.mock('@/net/useLiveRecords', () => ({ useLiveRecords: jest.fn() }));

test.each([
  ['on a slow phone, too', 1000, 1000],
  ['but not from the future', 5000, 1030],
])('a record keeps its time, %s', (_, collectionTime, kept) => {
  jest.useFakeTimers({ now: 430_000 });
  clockLead.set(-600_000);
  const onPush = jest.fn();
  renderHook(() => useLiveDevices([7], onPush));
  jest.mocked(useLiveRecords).mock.lastCall![0].onRecord({ deviceId: 7, collectionTime });
  expect(onPush).toHaveBeenCalledWith(expect.objectContaining({ collectionTime: kept }));
});
