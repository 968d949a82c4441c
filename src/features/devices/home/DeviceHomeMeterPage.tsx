import { EffectActions } from '@/config/EffectActions';
import { ActivePower } from '@/domain/device/home/ActivePower';
import { METER } from '@/domain/device/home/homeKinds';
import { InstallationSites } from '@/domain/device/home/InstallationSites';
import { checkDeviceIsCanMeterConfig } from '@/domain/device/model/deviceTypes';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { DeviceHomePage } from './DeviceHomePage';
import { useDeviceHome } from './useDeviceHome';

/** The home screen of a meter, with what each of its current transformers measures. */
export function DeviceHomeMeterPage() {
  const home = useDeviceHome(METER);
  const houseId = useAppSelector(({ house }) => house.houseId);
  const { device, info, isFresh, isOffline } = home;
  const { deviceId, deviceType, config } = device;
  const isConfigured = Boolean(config) && checkDeviceIsCanMeterConfig(deviceType);
  const { data: configInfo } = useAnswer(
    isConfigured && houseId !== null && deviceId ? `${houseId} ${deviceId} ${config}` : null,
    (ask) => ask(EffectActions.REQUEST_METER_CONFIGURED_INFO, { houseId: houseId!, deviceId: deviceId! }),
    { isKept: true },
  );
  return (
    <DeviceHomePage home={home}>
      <ActivePower featureData={info?.featureData} isFresh={isFresh && !isOffline} />
      <InstallationSites configInfo={configInfo} />
    </DeviceHomePage>
  );
}
