import { useParams } from '@/core/navigation/params';
import { DeviceSelection } from './DeviceSelection';
import { LinkPage } from './LinkPage';
import { UnitChoice } from './UnitChoice';

/** Links meters and sockets to a battery unit, starting from either side. */
export function DeviceLinkPreparePage() {
  const { childDeviceInfo, parentDeviceInfo } = useParams('DeviceLinkPreparePage');
  if (childDeviceInfo?.deviceSn) return <UnitChoice child={childDeviceInfo} />;
  if (parentDeviceInfo?.deviceId) return <DeviceSelection unit={parentDeviceInfo} />;
  return <LinkPage text="device_link_2" />;
}
