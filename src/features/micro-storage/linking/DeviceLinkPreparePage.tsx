import { useParams } from '../../../core/navigation/params';
import { DeviceSelection } from './DeviceSelection';
import { LinkPage } from './LinkPage';
import { UnitChoice } from './UnitChoice';

/** Says which meters and sockets a battery unit serves, from either side. */
export function DeviceLinkPreparePage() {
  const { childDeviceInfo, parentDeviceInfo } = useParams('DeviceLinkPreparePage');
  if (childDeviceInfo?.deviceSn) return <UnitChoice child={childDeviceInfo} />;
  if (parentDeviceInfo?.deviceId) return <DeviceSelection unit={parentDeviceInfo} />;
  return <LinkPage text="device_link_2" />;
}
