import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { ConfigLogLine } from '@/core/native/link/DeviceLink';
import { useParams } from '@/core/navigation/params';
import { agreeProtocol } from '@/domain/device/consent/recordConsent';
import { markConnecting } from '@/domain/device/list/connecting';
import { checkDeviceIsCanBleConfig } from '@/domain/device/model/gateways';
import type { DeviceId } from '@/domain/device/model/records';
import {
  navToSDKDeviceConfigModule,
  startUseBleSdk4DeviceConfig,
  stopUseBleSdk,
  stopUseSdkDeviceConfig,
} from '@/domain/device/nearby/operations';
import { type PhoneState, parseApWifiSsidByDeviceSn } from '@/domain/device/nearby/phone';
import { checkDeviceConfigIsSuccessByCode } from '@/domain/device/nearby/resultCodes';
import { useAppDispatch } from '@/store/hooks';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { askToSwitch } from '../checks/askToSwitch';
import { getLocationNeed } from '../checks/needs';
import { usePhoneState } from '../checks/usePhoneState';
import { confirmExit } from '../confirmExit';
import { TIMED_OUT } from '../failures';
import type { SetUpConfig, WifiSetUpDevice } from '../setUpDevice';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceConfigMainPage: {
      deviceInfo: WifiSetUpDevice;
      configInfo?: SetUpConfig;
      /** Documents that the user has accepted before. */
      protocolIdList?: DeviceId[];
      backTo?: AnyRoute;
      sourcePage?: AnyRoute;
    };
  }
}

/**
 * NONE: waiting for the phone to join. VERIFY: waiting for the device to restart and the phone to leave its
 * Wi-Fi.
 */
export const DeviceConfigStatus = { NONE: 0, ING: 1, VERIFY: 2, SUCCESS: 3, ERROR: 4 } as const;
type Status = (typeof DeviceConfigStatus)[keyof typeof DeviceConfigStatus];
const { NONE, ING, VERIFY, SUCCESS, ERROR } = DeviceConfigStatus;

/** Milliseconds after which every wait can be stopped. */
const PATIENCE_MS = 60_000;
const REMIND_AFTER_MS = 3000;

/** Whether the phone has left the device's Wi-Fi. Without a name this is only certain if the app could read one. */
const hasLeft = (phone: PhoneState, accessPoint: string) =>
  phone.ssid ? phone.ssid !== accessPoint : getLocationNeed(phone) === null;

export function useDeviceConfigMainPage() {
  const { deviceInfo, configInfo = {}, protocolIdList = [] } = useParams('DeviceConfigMainPage');
  const { deviceSn, devicePassword = '', wifiSsid = '', wifiPassword = '', houseId } = deviceInfo;
  const isOverBluetooth = checkDeviceIsCanBleConfig(configInfo.networkingConfig);
  const accessPoint = parseApWifiSsidByDeviceSn(deviceSn);
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  const [status, setStatus] = useState<Status>(NONE);
  const [result, setResult] = useState<{ code: number | null; logList: ConfigLogLine[] }>();
  const [lateStatus, setLateStatus] = useState<Status | null>(null);
  const isLate = lateStatus === status;
  const hasGivenUp = useRef(false);
  const phone = usePhoneState(status !== ING && status !== ERROR);

  const isReached = phone !== null && (isOverBluetooth ? phone.isBluetoothOn : phone.ssid === accessPoint);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it starts by itself, and once only
  useEffect(() => {
    if (status !== NONE || !isReached) return;
    setStatus(ING);
    const setUp = { deviceSn, devicePassword, ssid: wifiSsid, password: wifiPassword };
    const run = isOverBluetooth
      ? startUseBleSdk4DeviceConfig({ ...setUp, isNeedChangeAuth: configInfo.isNeedChangeAuth })
      : navToSDKDeviceConfigModule(setUp);
    void run.then(({ result: code, logList }) => {
      if (!hasGivenUp.current) setResult({ code, logList });
      const isDone = checkDeviceConfigIsSuccessByCode(code);
      if (isDone) {
        dispatch(markConnecting(deviceSn));
        // Even if people have left the page: the device has done what they agreed to.
        void agreeProtocol(dispatch, { protocolIdList, gatewaySn: deviceSn, houseId });
      }
      setStatus(isDone ? (isOverBluetooth ? SUCCESS : VERIFY) : ERROR);
    });
  }, [status, isReached]);

  const isRestarted = status === VERIFY && phone !== null && hasLeft(phone, accessPoint);
  useEffect(() => {
    if (isRestarted || (status === VERIFY && isLate)) setStatus(SUCCESS);
  }, [status, isRestarted, isLate]);

  useEffect(() => {
    if (status !== ING && status !== VERIFY) return;
    const timer = setTimeout(() => setLateStatus(status), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [status]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with the success
  useEffect(() => {
    // Not cancelled with the page: the reminder is useful on any screen.
    if (status === SUCCESS && !isOverBluetooth) setTimeout(askToSwitch, REMIND_AFTER_MS, deviceSn);
  }, [status]);

  useLeaveGuard(status === ING || status === VERIFY, confirmExit);

  /** Ends the set-up when people stop waiting, and shows what may help. */
  function giveUp(): void {
    hasGivenUp.current = true;
    setResult({ code: TIMED_OUT, logList: [] });
    setStatus(ERROR);
    void (isOverBluetooth ? stopUseBleSdk() : stopUseSdkDeviceConfig());
  }

  return {
    deviceInfo,
    configInfo,
    isOverBluetooth,
    accessPoint,
    phone,
    status,
    result,
    isLate,
    giveUp,
    leave: () => navigation.goBack(),
  };
}
