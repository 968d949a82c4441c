import { DeviceHealthStatus } from '../../../domain/device/model/statuses';
import { DeviceHomeHealthView } from '../../../domain/device/views/DeviceHomeHealthView';
import { Part } from './Part';

// What says something about a device.

export const Health = () => (
  <Part title="Health of a device">
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Health} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} />
    <DeviceHomeHealthView />
  </Part>
);
