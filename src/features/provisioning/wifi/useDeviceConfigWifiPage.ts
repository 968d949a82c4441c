import { useEffect, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { withDeviceLink } from '@/core/native/link/findDeviceLink';
import { nativeEvents } from '@/core/native/modules';
import { navigateByRoot, returnTo, wayTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { checkAndRequestPermissionForCamera } from '@/core/phone/permissions';
import { agreeProtocol } from '@/domain/device/consent/recordConsent';
import { markConnecting } from '@/domain/device/list/connecting';
import {
  checkDeviceIsCanApConfig,
  checkDeviceIsCanBleConfig,
  checkDeviceIsNeedCheckPassword,
} from '@/domain/device/model/gateways';
import { navToNativeDeviceConfigModule } from '@/domain/device/nearby/operations';
import { askForPhoneRights, checkIsConnectApWifi, checkPhoneCanSetUp } from '@/domain/device/nearby/phone';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { useAppDispatch } from '@/store/hooks';
import { useWayBackGuard } from '@/ui/leaving/useWayBackGuard';
import { goBack } from '@/ui/page/NavigationBack';
import { askToSwitch } from '../checks/askToSwitch';
import { proveDevicePassword, useHandedPassword } from '../checks/devicePassword';
import { getNeeds } from '../checks/needs';
import { useConsent } from '../checks/useConsent';
import { usePhoneState } from '../checks/usePhoneState';
import { getProductId, type SetUpConfig } from '../setUpDevice';
import { useHomeWifi } from './useHomeWifi';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceConfigWifiPage: {
      configInfo?: SetUpConfig;
      deviceInfo: SetUpDevice;
      backTo?: AnyRoute;
      sourcePage?: AnyRoute;
    };
  }
}

/** Asks for missing permissions once. Returns null until it is known whether this phone can set up devices. */
function useCanSetUp(isOverBluetooth: boolean): boolean | null {
  const [canSetUp, setCanSetUp] = useState<boolean | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    void (async () => {
      const isAble = await checkPhoneCanSetUp();
      setCanSetUp(isAble);
      if (!isAble) return;
      await withDeviceLink(undefined, async (link) => link.askForLocalNetwork());
      await askForPhoneRights(isOverBluetooth);
    })();
  }, []);
  return canSetUp;
}

export function useDeviceConfigWifiPage() {
  const { configInfo = {}, deviceInfo, backTo, sourcePage } = useParams('DeviceConfigWifiPage');
  const { deviceSn, houseId, isFromAdd = true } = deviceInfo;
  const { networkingConfig, extend1 } = configInfo;
  const isOverBluetooth = checkDeviceIsCanBleConfig(networkingConfig);
  const hasOwnScreens = isOverBluetooth || checkDeviceIsCanApConfig(networkingConfig);

  const dispatch = useAppDispatch();
  const canSetUp = useCanSetUp(isOverBluetooth);
  const phone = usePhoneState();
  const isOnAccessPoint = phone !== null && checkIsConnectApWifi(phone.ssid, deviceSn);
  const wifi = useHomeWifi(phone, deviceSn);
  const needs = phone && canSetUp ? getNeeds({ ...phone, ssid: wifi.wifiSsid }, isOverBluetooth) : [];
  const isReady = needs.length > 0 && needs.every(({ isMet }) => isMet);
  const [areNeedsShown, showNeeds] = useState(true);

  const consent = useConsent({ gatewaySn: deviceSn, houseId });
  const [provenPassword, setProvenPassword] = useState<string | null>(null);
  const [isBusy, setBusy] = useState(false);
  const [isCheckingNetwork, checkNetwork] = useState(false);

  const end = () => (isFromAdd ? returnTo('Device') : goBack());
  const leaveBy = (way: () => void) => async () => {
    if (!isOnAccessPoint || !(await askToSwitch(deviceSn))) way();
  };
  const leave = leaveBy(goBack);

  /** Only devices with their own password and a Bluetooth connection can check it beforehand. */
  async function getDevicePassword(known: string): Promise<string | null> {
    if (provenPassword !== null) return provenPassword;
    if (!checkDeviceIsNeedCheckPassword(extend1) || !isOverBluetooth) return known;
    const scan = wayTo('ScanCodePage', {
      actionType: AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD,
      postTo: 'DeviceConfigWifiPage',
      deviceInfo,
    });
    const onScanClick = () => void checkAndRequestPermissionForCamera().then(scan);
    const password = await proveDevicePassword(known, { deviceInfo, configInfo, onScanClick });
    setProvenPassword(password);
    return password;
  }

  /** Runs the steps one after another. If one stops, people stay on the page with their input. */
  async function setUp(knownPassword: string): Promise<void> {
    if (!(await consent.obtain())) return;
    const devicePassword = await getDevicePassword(knownPassword);
    if (devicePassword === null) return;
    if (!hasOwnScreens) await navToNativeDeviceConfigModule({ ...configInfo, sn: deviceSn, devicePassword });
    else if (wifi.isPasswordMissing) wifi.askForPassword();
    else checkNetwork(true);
  }
  async function start(knownPassword = deviceInfo.devicePassword ?? ''): Promise<void> {
    showNeeds(true);
    if (!isReady || isBusy) return;
    setBusy(true);
    await setUp(knownPassword).finally(() => setBusy(false));
  }
  useHandedPassword(start);

  function openSetUp(): void {
    checkNetwork(false);
    navigateByRoot(isOverBluetooth ? 'DeviceConfigBlePage' : 'DeviceConfigMainPage', {
      configInfo: { ...configInfo, isNeedChangeAuth: consent.isGiven },
      deviceInfo: {
        ...deviceInfo,
        devicePassword: provenPassword ?? deviceInfo.devicePassword,
        productId: getProductId(deviceInfo, configInfo),
        wifiSsid: wifi.wifiSsid,
        wifiPassword: wifi.isNeedPassword ? wifi.wifiPassword : '',
      },
      protocolIdList: consent.protocolIdList,
      backTo,
      sourcePage,
    });
  }

  // After a first attempt the phone may still be in the device's own Wi-Fi, where the check would always fail.
  const isCheckNeedless = isCheckingNetwork && isOnAccessPoint;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (isCheckNeedless) openSetUp();
  }, [isCheckNeedless]);

  // The native screen connects the device by itself and reports the end with this event.
  useEffect(() => {
    type End = { deviceConfig?: string; deviceConfigResult?: unknown };
    const done = nativeEvents.addListener('Quorvel_Config', (event?: End) => {
      if (event?.deviceConfig !== 'uploadLog') return;
      returnTo('Device');
      void askToSwitch(deviceSn);
      // Codes below 0 are failures. Not every end has a code.
      if (Number(event.deviceConfigResult) < 0) return;
      void agreeProtocol(dispatch, { protocolIdList: consent.protocolIdList, gatewaySn: deviceSn, houseId });
      dispatch(markConnecting(deviceSn));
    });
    return () => done.remove();
  });

  useWayBackGuard(isOnAccessPoint, leave);

  return {
    configInfo,
    deviceInfo,
    isFromAdd,
    hasOwnScreens,
    canSetUp,
    wifi,
    needs,
    areNeedsShown,
    closeNeeds: () => showNeeds(false),
    consent,
    /** False until the state of the phone is known. */
    canStart: needs.length > 0 && !isBusy,
    isCheckingNetwork: isCheckingNetwork && !isOnAccessPoint,
    cancelNetworkCheck: () => checkNetwork(false),
    start: () => start(),
    openSetUp,
    leave,
    setUpLater: leaveBy(end),
  };
}
