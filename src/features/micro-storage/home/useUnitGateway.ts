import { useCallback, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useOnShow } from '@/core/useOnShow';
import type { DeviceProtocol } from '@/domain/device/consent/protocols';
import { untilConsentRecorded } from '@/domain/device/consent/recordConsent';
import { useDeviceProtocol } from '@/domain/device/consent/useDeviceProtocol';
import { DeviceBrandType } from '@/domain/device/model/brands';
import { parseDeviceConfigInfo } from '@/domain/device/model/gateways';
import type { DeviceListItem } from '@/domain/device/model/records';
import { checkDeviceNeedCheckPassword } from '@/domain/device/setup/checks';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { openWifiSetUp } from '@/domain/device/setup/wifiSetUp';
import { useAppSelector, useAsk } from '@/store/hooks';

const backTo = 'DeviceHomeMicroStoragePage' as const;

/** Consent and Wi-Fi set-up for the gateway of a unit. */
export function useUnitGateway(device: Partial<DeviceListItem>) {
  const { houseId, houseName } = useAppSelector(({ house }) => house);
  const { deviceSn: gatewaySn, deviceId: gatewayId } = parseDeviceConfigInfo(device);
  const ask = useAsk(gatewaySn);
  const { findOpenProtocols } = useDeviceProtocol();
  /** Undefined until it is known whether there are documents to accept. */
  const [protocolList, setProtocolList] = useState<DeviceProtocol[]>();
  useOnShow(
    useCallback(async () => {
      await untilConsentRecorded(gatewaySn);
      const open = await findOpenProtocols({ gatewaySn, houseId });
      if (open) setProtocolList(open);
    }, [findOpenProtocols, gatewaySn, houseId]),
  );

  const gateway: SetUpDevice = {
    deviceSn: gatewaySn ?? '',
    deviceId: gatewayId,
    deviceName: device.deviceName,
    deviceType: device.deviceType,
    deviceBrand: DeviceBrandType.BRIMWICK,
    devicePassword: '',
    productId: device.productId,
    subDeviceSn: device.deviceSn,
    houseId,
    houseName,
    isFromAdd: false,
  };

  async function agreeAllProtocol(): Promise<void> {
    if (!gatewaySn) return;
    const need = await checkDeviceNeedCheckPassword(ask, { deviceSn: gatewaySn });
    // Without an answer it is unknown whether the device has a password. The sheet stays open for another try.
    if (!need?.isSuccess) return;
    navigateByRoot(need.data.isOneDeviceOnePassword ? 'DeviceCheckGuidePage' : 'DeviceConfigBlePage', {
      operateType: AppConfig.DEVICE_OPERATION_ACTION.AUTH,
      deviceInfo: gateway,
      configInfo: need.data,
      protocolIdList: (protocolList ?? []).flatMap(({ id }) => id ?? []),
      backTo,
    });
    // People return with their answer. Do not ask again before the service knows it.
    setProtocolList(undefined);
  }

  async function checkIsCanWifiConfig(): Promise<void> {
    if (gatewaySn) await openWifiSetUp(ask, gateway, backTo);
  }

  return { protocolList, agreeAllProtocol, checkIsCanWifiConfig };
}
