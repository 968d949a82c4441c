import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { getFirmwareUpgradeUrl } from '@/core/environment';
import { useParams } from '@/core/navigation/params';
import { getAccessToken } from '@/core/tokens';
import type { DeviceFirmwareVersion } from '@/domain/device/firmware/model';
import type { DeviceId } from '@/domain/device/model/records';
import { WebArea } from '@/ui/web/WebArea';
import type { WebFrameHandle } from '@/ui/web/WebFrame';
import { WebGround } from '@/ui/web/WebGround';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceFirmwareUpgradePage: {
      deviceInfo: {
        deviceId: DeviceId;
        firmwareVersion?: DeviceFirmwareVersion;
        firmwareVersionList?: DeviceFirmwareVersion[];
      };
    };
  }
}

/** A web page of the service that upgrades a device and then closes itself. */
export function DeviceFirmwareUpgradePage() {
  const { deviceId } = useParams('DeviceFirmwareUpgradePage').deviceInfo;
  const navigation = useNavigation();
  const frame = useRef<WebFrameHandle>(null);
  const [address, setAddress] = useState('');
  useEffect(() => {
    let isWanted = true;
    void getFirmwareUpgradeUrl(deviceId).then((next) => isWanted && setAddress(next));
    return () => {
      isWanted = false;
    };
  }, [deviceId]);

  const handOverToken = async () => {
    const token = await getAccessToken();
    if (token) frame.current?.call('setToken', token);
  };
  return (
    <WebGround>
      {address !== '' && (
        <WebArea
          ref={frame}
          source={{ uri: address }}
          onReady={handOverToken}
          onMessage={(text) => text === 'close' && navigation.goBack()}
        />
      )}
    </WebGround>
  );
}
