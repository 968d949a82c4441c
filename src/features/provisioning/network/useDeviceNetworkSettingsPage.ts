import { useEffect, useState } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import {
  checkDeviceCanConfig,
  checkDeviceNeedCheckPassword,
  parseDeviceConfigInfo,
} from '../../../domain/device/actions';
import type { DeviceBrand } from '../../../domain/device/model/brands';
import { parseDeviceType } from '../../../domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem } from '../../../domain/device/model/records';
import type { GatewayConfigInfo, SetUpDevice } from '../../../domain/device/setup/model';
import { transformDeviceNetworkInfo } from '../../../domain/device/transforms/network';
import { success } from '../../../store/effects';
import { useAsk } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';
import { useConsent } from '../checks/useConsent';

type Links = 'gatewayId' | 'gatewaySn' | 'parentId' | 'parentSn';
interface NetworkDevice
  extends Pick<Partial<DeviceListItem>, Links | 'deviceId' | 'deviceName' | 'productId'> {
  deviceSn?: string | null;
  deviceType?: DeviceListItem['deviceType'];
  deviceBrand?: DeviceBrand | null;
  houseId?: DeviceId | null;
  houseName?: string | null;
  timeZone?: string | null;
}

declare module '../../../core/navigation/params' {
  interface RouteParams {
    DeviceNetworkSettingsPage: { deviceInfo: NetworkDevice };
  }
}

const { MOBILE_DATA, WIFI_DATA } = AppConfig.DEVICE_OPERATION_ACTION;
const backTo = 'DeviceNetworkSettingsPage' as const;

export function useDeviceNetworkSettingsPage() {
  const { deviceInfo } = useParams('DeviceNetworkSettingsPage');
  const { houseId, timeZone } = deviceInfo;
  const { deviceSn: gatewaySn, deviceId: gatewayId } = parseDeviceConfigInfo(deviceInfo);
  const hasGateway = Boolean(gatewaySn && gatewayId);
  const ask = useAsk(gatewaySn);

  const network = useAnswer(hasGateway ? `${houseId} ${gatewayId}` : null, async (askQuietly) => {
    const gateway = { deviceSn: gatewaySn!, deviceId: gatewayId! };
    const [detail, flow] = await Promise.all([
      askQuietly(EffectActions.REQUEST_DEVICE_DETAIL_INFO, { houseId: houseId!, deviceId: gatewayId! }),
      askQuietly(EffectActions.REQUEST_DEVICE_FLOW_INFO, { ...gateway, timeZone }),
    ]);
    if (!detail?.isSuccess) return detail;
    const { collectionTime, paramCategoryList } = detail.data;
    return success({
      ...transformDeviceNetworkInfo({ collectionTime, paramCategoryList }),
      daysLeft: flow?.isSuccess ? flow.data.residualFlow : null,
    });
  });

  // The device's own setting applies until people change it.
  const [isMobile, setMobile] = useState(false);
  useEffect(() => setMobile(network.data?.useMobileData ?? false), [network.data]);

  /** The phone connects to the gateway. */
  const toSetUpDevice = (config: Partial<GatewayConfigInfo>): SetUpDevice => ({
    ...deviceInfo,
    deviceSn: gatewaySn ?? '',
    deviceId: gatewayId,
    deviceType: deviceInfo.deviceType || parseDeviceType(config.deviceType).key,
    devicePassword: '',
    isFromAdd: false,
    subDeviceSn: deviceInfo.deviceSn,
  });

  async function setUpWifi(): Promise<void> {
    const answer = await checkDeviceCanConfig(ask, { deviceSn: gatewaySn ?? '' });
    if (!answer?.isSuccess || !answer.data.isCanConfig || !answer.data.isSupportInArea) return;
    const device = { deviceInfo: toSetUpDevice(answer.data), configInfo: answer.data };
    navigateByRoot('DeviceConfigWifiPage', { ...device, backTo });
  }

  const consent = useConsent({ gatewaySn, houseId });
  const [isBusy, setBusy] = useState(false);
  async function changeMode(): Promise<void> {
    if (!(await consent.obtain())) return;
    const device = { deviceSn: gatewaySn ?? '', childDeviceSn: deviceInfo.deviceSn, isShowLoading: true };
    const need = await checkDeviceNeedCheckPassword(ask, device);
    if (need && !need.isSuccess) HudUtil.showNetAlert();
    if (!need?.isSuccess) return;
    navigateByRoot(need.data.isOneDeviceOnePassword ? 'DeviceCheckGuidePage' : 'DeviceConfigBlePage', {
      operateType: isMobile ? MOBILE_DATA : WIFI_DATA,
      deviceInfo: toSetUpDevice(need.data),
      configInfo: { ...need.data, isNeedChangeAuth: consent.isGiven },
      protocolIdList: consent.protocolIdList,
      backTo,
    });
  }

  return {
    deviceInfo,
    hasGateway,
    network,
    isMobile,
    /** There are only two modes, so any tap switches to the other one. */
    flipMode: () => setMobile(!isMobile),
    setUpWifi,
    consent,
    isBusy,
    next: () => {
      setBusy(true);
      void changeMode().finally(() => setBusy(false));
    },
  };
}
