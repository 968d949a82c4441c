import { useState } from 'react';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { sendDeviceBatchTimingTask } from '@/domain/device/orders/api';
import { StrategyType } from '@/domain/device/orders/model';
import { useOrder } from '@/domain/device/orders/sendOrder';
import { generateDeviceTimingTask, SceneOrderRuleType } from '@/domain/device/orders/timingTasks';
import { resetSmartSocket, updateSmartSocketInfo } from '@/domain/device/socket/slice';
import { transformFieldListData } from '@/domain/device/socket/transforms';
import { useMayOrder, useWays } from '@/domain/house/current/rights';
import { success } from '@/store/effects';
import { useAppSelector } from '@/store/hooks';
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
  const { deviceId } = params;
  const home = useOpenDevice(params, KEEPER);
  const { device, houseId, houseName, reload } = home;
  const order = useOrder(deviceId);
  const wayTo = useWays();
  const mayOrder = useMayOrder();
  const socket = useAppSelector(({ smartSocket }) => smartSocket);
  const info = { ...socket.formattedInfo, ...(home.isOffline && transformFieldListData(null)) };

  const { SWITCH } = StrategyType;
  /** The state that people have ordered on this page. */
  const [wanted, setWanted] = useState<boolean>();
  const isOrdered = useAppSelector(({ sentOrders }) =>
    sentOrders?.some(
      ({ code, dueAt, ...order }) => code === SWITCH.key && dueAt && isSame(order.deviceId, deviceId),
    ),
  );
  /** The socket names only one order, and opening its page has sent another one: the quick mode. */
  const isUnnamed = isOrdered === true && wanted !== undefined && info.switchOn !== wanted;

  async function handleSmartSocketSwitch(switchOn: boolean): Promise<void> {
    if (houseId === null) return;
    const isSent = await order(async (_ask, hooks) => {
      const sent = await sendDeviceBatchTimingTask({
        taskList: [toSwitchTask(deviceId, switchOn)],
        ...hooks,
      });
      if (!sent.isSuccess) return sent;
      const [recordId = null] = sent.data;
      return success({ houseId, deviceId, code: SWITCH.key, recordId, timeoutSeconds: TIMEOUT_SECONDS });
    });
    if (!isSent) return;
    setWanted(!switchOn);
    reload();
  }

  return {
    home,
    device,
    deviceId,
    handleSmartSocketSwitch: mayOrder ? handleSmartSocketSwitch : undefined,
    diagramInfo: isUnnamed ? { ...info, switchOn: wanted } : info,
    isSetting: isUnnamed || info.desireFuncCode === SWITCH.key,
    /** Not part of the pushed records. */
    dayUseValue: transformFieldListData(home.dayReport).dayUseValue,
    lastUpdate: isSame(socket.info.deviceId, deviceId) ? socket.lastUpdateTimeInfo : null,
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
