import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import { isSame } from '../../../core/values/json';
import { sendDeviceBatchTimingTask } from '../../../domain/device/api/orders';
import { StrategyType } from '../../../domain/device/model/orders';
import type { DeviceId } from '../../../domain/device/model/records';
import { followOrder } from '../../../domain/device/orders/sentOrders';
import { generateDeviceTimingTask, SceneOrderRuleType } from '../../../domain/device/orders/timingTasks';
import { resetSmartSocket, updateSmartSocketInfo } from '../../../domain/device/socket/slice';
import { transformFieldListData } from '../../../domain/device/socket/transforms';
import { useMayOrder, useWays } from '../../../domain/house/rights';
import { isLeftToPage, withNetworkAlert } from '../../../net/client';
import { parserAllErrorCode } from '../../../net/firmwareCodes';
import { showLoading } from '../../../store/effects';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { useOpenDevice } from '../home/useOpenDevice';

const KEEPER = { update: updateSmartSocketInfo, reset: resetSmartSocket };

const TIMEOUT_SECONDS = 5;
/** The order carries the state shown at the tap, not the one wanted. */
const toSwitchTask = (deviceId: DeviceId, switchOn: boolean) =>
  generateDeviceTimingTask({
    name: '微储插座开关机',
    deviceId,
    sceneType: SceneOrderRuleType.SWITCH_SOCKET,
    params: { v: switchOn ? 1 : 0, functionCode: StrategyType.SWITCH.key },
    timeout: TIMEOUT_SECONDS,
  });

export function useDeviceSmartSocketHooks() {
  const params = useParams('DeviceHomeSmartSocketPage');
  const { device, deviceId } = params;
  const home = useOpenDevice(params, KEEPER);
  const { houseId, houseName, reload } = home;
  const dispatch = useAppDispatch();
  const wayTo = useWays();
  const mayOrder = useMayOrder();
  const socket = useAppSelector(({ smartSocket }) => smartSocket);

  async function handleSmartSocketSwitch(switchOn: boolean): Promise<void> {
    if (houseId === null) return;
    const hideLoading = showLoading();
    const sent = await sendDeviceBatchTimingTask({
      ...withNetworkAlert,
      taskList: [toSwitchTask(deviceId, switchOn)],
      errorHandler(status, code) {
        if (!isLeftToPage(status)) return false;
        HudUtil.showToast(parserAllErrorCode(code) || i18nt('set_failed'));
        return true;
      },
    }).finally(hideLoading);
    if (!sent.isSuccess) return;
    const [recordId] = sent.data;
    if (recordId === undefined) return HudUtil.showToast(i18nt('set_failed'));
    const order = { houseId, deviceId, code: StrategyType.SWITCH.key, recordId };
    dispatch(followOrder({ ...order, timeoutSeconds: TIMEOUT_SECONDS }));
    reload();
  }

  return {
    home,
    device,
    deviceId,
    handleSmartSocketSwitch: mayOrder ? handleSmartSocketSwitch : undefined,
    diagramInfo: { ...socket.formattedInfo, ...(home.isOffline && transformFieldListData(null)) },
    isSetting: socket.formattedInfo.desireFuncCode === StrategyType.SWITCH.key,
    /** Not part of the pushed records. */
    dayUseValue: transformFieldListData(home.dayReport).dayUseValue,
    showTime: isSame(socket.info.deviceId, deviceId) ? socket.lastUpdateTimeInfo.showTime : null,
    gotoChart: () => navigateByRoot('SmartSocketChartPage', { deviceId }),
    gotoSetting:
      houseId === null
        ? undefined
        : wayTo('SmartSocketSettingPage', {
            houseId,
            houseName,
            device: { ...device, deviceId },
            backTo: 'DeviceHomeSmartSocketPage',
          }),
  };
}
