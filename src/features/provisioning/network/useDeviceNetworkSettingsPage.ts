import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { DeviceBrand } from '@/domain/device/model/brands';
import { parseDeviceType } from '@/domain/device/model/deviceTypes';
import { type BehindGateway, findGateway } from '@/domain/device/model/gateways';
import type { DeviceId, DeviceListItem, DeviceNetworkInfo } from '@/domain/device/model/records';
import { checkDeviceNeedCheckPassword } from '@/domain/device/setup/checks';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { openWifiSetUp } from '@/domain/device/setup/wifiSetUp';
import { transformDeviceNetworkInfo } from '@/domain/device/values/network';
import { success } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import { type Answered, useAnswer } from '@/store/useAnswer';
import { useConsent } from '../checks/useConsent';

interface NetworkDevice extends BehindGateway, Pick<Partial<DeviceListItem>, 'deviceName' | 'productId'> {
  deviceId: DeviceId;
  deviceBrand?: DeviceBrand | null;
  houseId?: DeviceId | null;
  houseName?: string | null;
  timeZone?: string | null;
}

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceNetworkSettingsPage: { deviceInfo: NetworkDevice };
  }
}

const { MOBILE_DATA, WIFI_DATA } = AppConfig.DEVICE_OPERATION_ACTION;
const backTo = 'DeviceNetworkSettingsPage' as const;

export function useDeviceNetworkSettingsPage() {
  const { deviceInfo } = useParams('DeviceNetworkSettingsPage');
  const { houseId, timeZone } = deviceInfo;
  const gateway = findGateway(deviceInfo);
  const gatewaySn = gateway.gatewaySn ?? '';
  const gatewayId = gateway.gatewayId ?? deviceInfo.deviceId;
  const ask = useAsk(gatewaySn);

  type Network = DeviceNetworkInfo & { daysLeft?: number | null };
  const network: Answered<Network> = useAnswer(`${houseId} ${gatewayId}`, async (askQuietly) => {
    const asked = { deviceSn: gatewaySn, deviceId: gatewayId, timeZone };
    const [detail, flow] = await Promise.all([
      askQuietly(EffectActions.REQUEST_DEVICE_DETAIL_INFO, { houseId: houseId!, deviceId: gatewayId }),
      askQuietly(EffectActions.REQUEST_DEVICE_FLOW_INFO, asked),
    ]);
    if (!detail?.isSuccess) return detail;
    const { collectionTime, paramCategoryList } = detail.data;
    return success({
      ...transformDeviceNetworkInfo({ collectionTime, paramCategoryList }),
      daysLeft: flow?.isSuccess ? flow.data.residualFlow : network.data?.daysLeft,
    });
  });

  // People leave the app to switch Bluetooth on. Only pulling the page down drops their choice.
  const [choice, choose] = useState<boolean>();
  const isMobile = choice ?? network.data?.useMobileData ?? false;

  /** The phone connects to the gateway. */
  const setUpDevice: SetUpDevice = {
    ...deviceInfo,
    deviceSn: gatewaySn,
    deviceId: gatewayId,
    devicePassword: '',
    isFromAdd: false,
    subDeviceSn: deviceInfo.deviceSn,
  };

  const consent = useConsent({ gatewaySn, houseId });
  const [isBusy, setBusy] = useState(false);
  async function changeMode(): Promise<void> {
    if (!(await consent.obtain())) return;
    const device = { deviceSn: gatewaySn, childDeviceSn: deviceInfo.deviceSn };
    const need = await checkDeviceNeedCheckPassword(ask, device);
    if (!need?.isSuccess) return;
    const deviceType = deviceInfo.deviceType || parseDeviceType(need.data.deviceType).key;
    navigateByRoot(need.data.isOneDeviceOnePassword ? 'DeviceCheckGuidePage' : 'DeviceConfigBlePage', {
      operateType: isMobile ? MOBILE_DATA : WIFI_DATA,
      deviceInfo: { ...setUpDevice, deviceType },
      configInfo: { ...need.data, isNeedChangeAuth: consent.isGiven },
      protocolIdList: consent.protocolIdList,
      backTo,
    });
  }

  return {
    deviceInfo,
    network: {
      ...network,
      refresh() {
        choose(undefined);
        network.refresh();
      },
    },
    isMobile,
    /** There are only two modes, so any tap switches to the other one. */
    flipMode: () => choose(!isMobile),
    setUpWifi: () => openWifiSetUp(ask, setUpDevice, backTo),
    consent,
    isBusy,
    next: () => {
      setBusy(true);
      void changeMode().finally(() => setBusy(false));
    },
  };
}
