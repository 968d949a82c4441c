import { renderHook } from '@testing-library/react-native';
import { StrategyMode } from '@/domain/device/orders/model';
import type { ScheduleMode } from '@/domain/micro-storage/strategies/scheduleMode';
import { useScheduleStart } from './useScheduleStart';

let mockStored: ScheduleMode;
const mockPublished = jest.fn(async () => true);
jest.mock('@/domain/micro-storage/strategies/useMicroStorageChangeMode', () => ({
  useMicroStorageChangeMode: () => ({
    getElecCostModeInfo: async () => mockStored,
    publishEleCostPlanList: mockPublished,
  }),
}));

const charging = (startTime: string, endTime: string): ScheduleMode => ({
  strategyMode: StrategyMode.CUSTOM,
  planList: [
    {
      dayList: [1, 2, 3, 4, 5, 6, 7],
      chargeList: [{ startTime, endTime, power: '1200' }],
      disChargeList: [],
      staticList: [],
    },
  ],
});

test('shows a plan that another phone has changed before it starts', async () => {
  const show = jest.fn();
  const { result } = renderHook(() => useScheduleStart({ houseId: 1, deviceId: 2 }));
  mockStored = charging('00:00', '06:00');
  await result.current.offer('ELEC_COST', show);
  mockStored = charging('17:00', '20:00');
  expect(await result.current.publishOffered()).toBe(false);
  expect(mockPublished).not.toHaveBeenCalled();
  expect(show.mock.calls.map(([today]) => today.chargeList[0].startTime)).toEqual(['00:00', '17:00']);
  expect(await result.current.publishOffered()).toBe(true);
  expect(mockPublished).toHaveBeenCalledWith('ELEC_COST', mockStored);
});
