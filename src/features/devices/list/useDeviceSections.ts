import { useCallback, useMemo, useState } from 'react';
import type { DeviceListItem } from '@/domain/device/model/records';
import { type DeviceGroup, getDeviceGroups, keepOpenGroups, type OpenGroups } from './deviceGroups';

export interface DeviceSection {
  group: DeviceGroup;
  isOpen: boolean;
  /** Empty while the group is collapsed. */
  data: DeviceListItem[];
}

/** Groups the devices of a house by type, and remembers which groups are expanded. */
export function useDeviceSections(deviceList: DeviceListItem[], isAllOpen = false) {
  const groups = useMemo(() => getDeviceGroups(deviceList), [deviceList]);
  const [lastOpen, setOpen] = useState<OpenGroups>({});
  const open = keepOpenGroups(lastOpen, groups, isAllOpen);
  if (open !== lastOpen) setOpen(open);
  const sections = useMemo(
    (): DeviceSection[] =>
      groups.map((group) => ({
        group,
        isOpen: Boolean(open[group.type.key]),
        data: open[group.type.key] ? group.devices : [],
      })),
    [groups, open],
  );
  const toggle = useCallback(
    ({ type: { key } }: DeviceGroup) => setOpen((last) => ({ ...last, [key]: !last[key] })),
    [],
  );
  return { sections, toggle };
}
