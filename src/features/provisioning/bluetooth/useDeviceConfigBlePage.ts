import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import type { DeviceConfigResult } from '@/core/native/link/DeviceLink';
import {
  getPreviousPageNameFromRoutes,
  getRootStateByRoot,
  navigateByRoot,
  returnTo,
} from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useSecondsUntil } from '@/core/useSecondsUntil';
import { agreeProtocol } from '@/domain/device/consent/recordConsent';
import { markConnecting } from '@/domain/device/list/connecting';
import { checkDeviceIsAccessory } from '@/domain/device/model/brands';
import type { DeviceId } from '@/domain/device/model/records';
import { stopUseBleSdk } from '@/domain/device/nearby/operations';
import { checkPhoneCanSetUp } from '@/domain/device/nearby/phone';
import { checkDeviceIsGivenNetworkByCode, checkIsSuccessByCode } from '@/domain/device/nearby/resultCodes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { confirmExit } from '../confirmExit';
import { TIMED_OUT } from '../failures';
import { getProductId, type SetUpConfig, type WifiSetUpDevice } from '../setUpDevice';
import { getOperation } from './operations';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceConfigBlePage: {
      /** A `DEVICE_OPERATION_ACTION`. Default: connect the device to Wi-Fi. */
      operateType?: number;
      deviceInfo: WifiSetUpDevice;
      configInfo?: SetUpConfig;
      /** Documents that the user has accepted before. */
      protocolIdList?: DeviceId[];
      backTo?: AnyRoute;
      sourcePage?: AnyRoute;
    };
  }
}

const { CONFIG, AUTH, CHECK, MOBILE_DATA, WIFI_DATA } = AppConfig.DEVICE_OPERATION_ACTION;

/** Milliseconds after which the connection to the device counts as lost. */
const PATIENCE_MS = 60_000;

export function useDeviceConfigBlePage() {
  const { operateType = CONFIG, protocolIdList = [], ...params } = useParams('DeviceConfigBlePage');
  const { deviceInfo, configInfo = {}, backTo, sourcePage } = params;
  const { deviceSn, devicePassword = '', wifiSsid = '', wifiPassword = '', houseId } = deviceInfo;
  const { isNeedChangeAuth = false } = configInfo;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  const operation = getOperation(operateType);
  const [canSetUp, setCanSetUp] = useState(true);
  const [endsAt, setEndsAt] = useState<number | null>(null);
  const [outcome, setOutcome] = useState<DeviceConfigResult | null>(null);
  const isRunning = outcome === null;

  async function run(): Promise<void> {
    if (!(await checkPhoneCanSetUp())) return setCanSetUp(false);
    setEndsAt(Date.now() + PATIENCE_MS);
    const login = { deviceSn, devicePassword, ssid: wifiSsid, password: wifiPassword };
    const ended = await operation.run({ ...login, isNeedChangeAuth });
    if (checkDeviceIsGivenNetworkByCode(ended.result)) dispatch(markConnecting(deviceSn));
    // Even if the page was closed meanwhile: the device has done what the user agreed to.
    if (checkIsSuccessByCode(ended.result) && (operateType === AUTH || isNeedChangeAuth))
      void agreeProtocol(dispatch, { protocolIdList, gatewaySn: deviceSn, houseId });
    // People may have stopped waiting. After that only a success is news.
    setOutcome((known) => (known && !checkIsSuccessByCode(ended.result) ? known : ended));
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: one run; whoever tries again opens the page anew
  useEffect(() => void run(), []);
  function giveUp(): void {
    setOutcome({ result: TIMED_OUT, logList: [] });
    void stopUseBleSdk();
  }
  useLeaveGuard(canSetUp && isRunning, confirmExit);

  const isLinked = useAppSelector(({ device: { deviceList } }) =>
    deviceList.some((device) => device.deviceSn === deviceSn && device.parentId !== null),
  );
  const isDataMode = operateType === MOBILE_DATA || operateType === WIFI_DATA;
  function confirm(): void {
    const before = getPreviousPageNameFromRoutes(getRootStateByRoot());
    const isFromSetUp = isDataMode && before === 'DeviceConfigWifiPage';
    if (operateType === AUTH || operateType === CHECK || (isDataMode && !isFromSetUp)) {
      navigation.goBack();
      return;
    }
    returnTo((isDataMode && backTo) || 'Device');
    if (isDataMode || isLinked || !checkDeviceIsAccessory(deviceInfo.deviceType, deviceInfo.deviceBrand))
      return;
    const { wifiSsid: _, wifiPassword: __, ...device } = deviceInfo;
    const productId = getProductId(deviceInfo, configInfo);
    navigateByRoot('DeviceLinkPreparePage', { childDeviceInfo: { ...device, productId } });
  }

  /** Lets the device use the mobile network for now. It can be connected to Wi-Fi later. */
  async function offerMobileData(): Promise<void> {
    const isWanted = await HudUtil.ask({
      title: i18nt('notice_please'),
      message: i18nt('mobile_data_mode_2'),
      confirmText: i18nt('mobile_data_mode_3'),
    });
    if (!isWanted) return;
    const next = { deviceInfo, configInfo, protocolIdList, backTo, sourcePage, operateType: MOBILE_DATA };
    navigation.dispatch(StackActions.replace('DeviceConfigBlePage', next));
  }

  const secondsLeft = useSecondsUntil(isRunning ? endsAt : null);
  return {
    deviceInfo,
    configInfo,
    operateType,
    operation,
    canSetUp,
    outcome,
    secondsLeft,
    isLate: isRunning && endsAt !== null && secondsLeft === 0,
    giveUp,
    confirm,
    offerMobileData,
    leave: () => navigation.goBack(),
  };
}
