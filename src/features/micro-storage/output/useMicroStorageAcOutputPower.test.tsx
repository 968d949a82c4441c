import { renderHook } from '@testing-library/react-native';
import { navigateByRoot } from '@/core/navigation/navigation';
import { transformMeterConfigPageData } from '@/domain/device/meter/configTransforms';
import { checkDeviceBrandIsBrimwick } from '@/domain/device/model/brands';
import { useMicroStorageAcOutputPower } from './useMicroStorageAcOutputPower';

const mockUnit = { houseId: 1, deviceId: 2, gatewayId: 20 };
/** The store still holds the unit that was open before. */
const mockState = {
  house: { info: {} },
  microStorage: {
    info: { deviceId: 3, deviceSn: 'OTHER', type: 48, parDeviceId: 30, parDeviceSn: 'GATEWAY' },
  },
};
jest.mock('@/core/navigation/params', () => ({ useParams: () => mockUnit }));
jest.mock('@/core/navigation/navigation', () => ({ navigateByRoot: jest.fn() }));
jest.mock('@/ui/page/NavigationBack', () => ({}));
jest.mock('@/domain/device/orders/sendOrder', () => ({ useOrder: jest.fn() }));
jest.mock('@/store/useAnswer', () => ({ useAnswer: () => ({ state: 'loading' }) }));
jest.mock('@/store/hooks', () => ({
  useAsk: jest.fn(),
  useAppDispatch: jest.fn(),
  useAppSelector: (select: (state: typeof mockState) => unknown) => select(mockState),
}));

const opened = () => jest.mocked(navigateByRoot).mock.lastCall?.[1] as Record<string, never>;

test('devices are linked through the gateway of the unit on the page', () => {
  const { result } = renderHook(() => useMicroStorageAcOutputPower(() => {}));
  result.current.openLinking();
  expect(opened()['parentDeviceInfo']).toMatchObject({ deviceId: 2, deviceSn: '', gatewayId: 20 });
});

test('a new meter on the wrong side is offered the grid as its place', () => {
  const { result } = renderHook(() => useMicroStorageAcOutputPower(() => {}));
  result.current.openMeter({ deviceId: 5, deviceSn: 'M', deviceName: null });
  const isSmartMeter = checkDeviceBrandIsBrimwick(opened()['deviceBrand']);
  const specification = { ctSpec: 'CT1', meterType: ['SINGLE_PHASE'], defaultType: 'SINGLE_PHASE' };
  const { configuration } = transformMeterConfigPageData(specification, null, isSmartMeter);
  expect(configuration.singlePhaseCtDataList.map(({ position }) => position.key)).toEqual(['UTILITY']);
});
