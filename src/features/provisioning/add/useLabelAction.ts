import { AppConfig } from '@/config/AppConfig';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { navigateByRoot, returnTo } from '@/core/navigation/navigation';
import type { AnyRoute } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { refreshHouseDevices } from '@/domain/device/list/reloadHouse';
import type { DeviceId } from '@/domain/device/model/records';
import { checkDevicePasswordIsValidWithNull } from '@/domain/device/nearby/password';
import { toDeviceBrand, toDeviceModel } from '@/domain/device/products/transforms';
import { checkDeviceCanConfig, checkDeviceCanLocalMode } from '@/domain/device/setup/checks';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { silent } from '@/net/client';
import { failure } from '@/store/effects';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { useAddDevice } from './useAddDevice';

/** Content of a label, scanned or typed. */
export interface Label {
  deviceSn: string;
  /** Empty if the label has no password. */
  devicePassword: string;
}

declare module '@/core/navigation/results' {
  interface RouteResults {
    /** `type` is the purpose of the scan, a `SCAN_CODE_ACTION`. */
    label: { type: number | string; curParams: Label & { deviceInfo?: SetUpDevice } };
  }
}

/** Parameters of the scanner and of the page for typing. */
export interface LabelParams {
  /** House and device of the request. The serial number comes from the label. */
  deviceInfo?: Partial<SetUpDevice>;
  backTo?: AnyRoute;
  /** Screen that receives the result. */
  postTo?: AnyRoute;
  /** User who signed in only for the local connection. */
  userId?: DeviceId | null;
}

const { ADD_DEVICE, OBTAIN_SN_ONLY, LOCAL_MODE, OBTAIN_PASSWORD } = AppConfig.SCAN_CODE_ACTION;

/** Codes of a Wi-Fi or a web page, which are often beside the label. */
const OTHER_CODE = /^WIFI:|:\/\//i;

/**
 * Handles a label according to the purpose. Resolves to true if it is finished: successful, or rejected for
 * good.
 */
export function useLabelAction(purpose: number | string, params: LabelParams) {
  const { deviceInfo = {}, backTo, postTo } = params;
  const { houseId } = deviceInfo;
  const ask = useAsk(houseId);
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id) || params.userId;
  const addDevice2House = useAddDevice(ask);

  async function add(label: Label): Promise<boolean> {
    if (!houseId) {
      HudUtil.showToast(i18nt('own_no_house'));
      return true;
    }
    const outcome = await addDevice2House({ ...label, houseId, deviceBrand: deviceInfo.deviceBrand });
    if (!('device' in outcome)) return outcome.end === 'refused';
    const { deviceSn, devicePassword, deviceId } = outcome.device;
    const isFromAdd = outcome.end === 'added';
    // Load it now: a phone on the device's own Wi-Fi could not do it later.
    void dispatch(refreshHouseDevices(houseId, silent));
    const config = await checkDeviceCanConfig(ask, {
      deviceSn,
      ...(isFromAdd && { isShowFailedTips: false, whenStopped: failure() }),
    });
    const canSetUp = config?.isSuccess && config.data.isCanConfig && config.data.isSupportInArea;
    if (!config) return false;
    if (!canSetUp && !isFromAdd) return config.isSuccess;
    returnTo('Device');
    if (!canSetUp) {
      HudUtil.showToast(interpolate(i18nt('add_device_net_config_1'), deviceInfo.houseName));
      return true;
    }
    const known = config.data.autoDiscoveryInfo;
    const { deviceBrand, deviceModel } = deviceInfo;
    navigateByRoot('DeviceConfigWifiPage', {
      configInfo: config.data,
      deviceInfo: {
        ...deviceInfo,
        deviceSn,
        devicePassword: devicePassword || label.devicePassword,
        deviceId,
        deviceModel: deviceModel?.productModel || !known ? deviceModel : toDeviceModel(known),
        deviceBrand: deviceBrand?.id || !known ? deviceBrand : toDeviceBrand(known),
        deviceType: (!deviceBrand?.id && known?.childDeviceType) || deviceInfo.deviceType,
        isFromAdd,
      },
      backTo,
    });
    return true;
  }

  function postBack(label: Label): boolean {
    returnResult('label', { type: purpose, curParams: label }, postTo);
    return true;
  }

  const actions: Partial<Record<number | string, (label: Label) => boolean | Promise<boolean>>> = {
    [ADD_DEVICE]: add,
    [OBTAIN_SN_ONLY]: postBack,
    [LOCAL_MODE]: async (label) => {
      const answer = await checkDeviceCanLocalMode(ask, { ...label, userId });
      return answer !== null;
    },
    [OBTAIN_PASSWORD]: ({ deviceSn, devicePassword }) => {
      // A code with a single value contains the password.
      const label = devicePassword
        ? { deviceSn, devicePassword }
        : { deviceSn: '', devicePassword: deviceSn };
      if (checkDevicePasswordIsValidWithNull(label.devicePassword)) return postBack(label);
      HudUtil.showToast(i18nt('device_check_password_10'));
      return true;
    },
  };
  return async (label: Label): Promise<boolean> => {
    // The service must not get to know the password of somebody's Wi-Fi.
    if (purpose !== OBTAIN_PASSWORD && OTHER_CODE.test(label.deviceSn)) {
      HudUtil.showToast(i18nt('add_device_sn_tips_1'));
      return true;
    }
    return (await actions[purpose]?.(label)) ?? false;
  };
}
