import { HudUtil } from '../../../core/hud';
import { DeviceHealthStatus } from '../../../domain/device/model/statuses';
import { DeviceHead } from '../../../domain/device/views/DeviceHead';
import { DeviceHomeHealthView } from '../../../domain/device/views/DeviceHomeHealthView';
import { HourBar } from '../../../domain/device/views/HourBar';
import { Part } from './Part';

// What says something about a device.

const INVERTER = { deviceName: 'Roof south', deviceSn: '2304170118', deviceType: 1 };
const PLAN = {
  chargeList: [
    { startTime: '02:00', endTime: '05:00', power: '600' },
    { startTime: '11:00', endTime: '15:00', power: '1200' },
  ],
  disChargeList: [
    { startTime: '06:00', endTime: '09:00', power: '800' },
    { startTime: '18:00', endTime: '22:00', power: '800' },
  ],
  staticList: [
    { startTime: '00:00', endTime: '02:00' },
    { startTime: '05:00', endTime: '06:00' },
    { startTime: '09:00', endTime: '11:00' },
    { startTime: '15:00', endTime: '18:00' },
    { startTime: '22:00', endTime: '24:00' },
  ],
};

export const Devices = () => (
  <>
    <Part title="Device heads">
      <DeviceHead
        device={{ ...INVERTER, deviceStatus: 1 }}
        onAlarmPress={() => HudUtil.showToast('Alarms')}
      />
      <DeviceHead
        device={{ deviceName: 'Balcony battery behind the winter garden', deviceType: 48, deviceStatus: 2 }}
      />
      <DeviceHead device={{ deviceType: 5, deviceSn: '1', deviceStatus: 3 }} />
    </Part>
    <Part title="Day plans">
      <HourBar {...PLAN} now={13.4} />
      <HourBar {...PLAN} isLarge />
      <HourBar />
    </Part>
  </>
);

export const Health = () => (
  <Part title="Health of a device">
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Health} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} />
    <DeviceHomeHealthView />
  </Part>
);
