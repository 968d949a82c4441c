import { UnitType } from '@/core/values/units';
import { useWayToAlarms } from '@/domain/device/alarms/useWayToAlarms';
import { LOAD_POWER } from '@/domain/device/statistics/socket';
import { SmartDeviceHomeView } from '../home/SmartDeviceHomeView';
import { TodayPowerChart } from '../home/TodayPowerChart';
import { ValueCards } from '../home/ValueCards';
import { SmartSocketInfoView } from './SmartSocketInfoView';
import { useDeviceSmartSocketHooks } from './useDeviceSmartSocketHooks';

/** Switches a socket and shows how much it consumes. */
export function DeviceHomeSmartSocketPage() {
  const page = useDeviceSmartSocketHooks();
  const { home, device, deviceId, diagramInfo, isSetting, handleSmartSocketSwitch } = page;
  const { switchOn } = diagramInfo;
  const onAlarmPress = useWayToAlarms({ ...device, deviceId });
  return (
    <SmartDeviceHomeView
      home={home}
      device={device}
      orders={diagramInfo}
      lastUpdate={page.lastUpdate}
      gotoChart={page.gotoChart}
      gotoSetting={page.gotoSetting}
      picture={
        <SmartSocketInfoView
          switchOn={switchOn}
          isSetting={isSetting}
          onAlarmPress={onAlarmPress}
          healthStatus={home.status.healthStatus}
          isOnline={!home.isOffline}
          onSwitchPress={handleSmartSocketSwitch && (() => void handleSmartSocketSwitch(switchOn))}
        />
      }
    >
      <ValueCards
        readings={[
          { title: 'report_usage_power', value: diagramInfo.usePower, type: UnitType.POWER },
          { title: 'device_micro_storage_4', value: page.dayUseValue, type: UnitType.ENERGY },
        ]}
      />
      <TodayPowerChart
        deviceId={deviceId}
        value={LOAD_POWER}
        timezone={home.timezone}
        revision={home.revision}
      />
    </SmartDeviceHomeView>
  );
}
