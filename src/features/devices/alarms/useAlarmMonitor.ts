import { useState } from 'react';
import { AlarmLevelType } from '@/config/enums';
import { addFirebaseLogEvent } from '@/core/analytics';
import { isSame } from '@/core/values/json';
import { getAlertStatusTabList } from '@/domain/device/alarms/levels';
import type { HouseId } from '@/domain/house/model/records';
import { useAppSelector } from '@/store/hooks';
import { ALL_DEVICES, type AlarmDevice, type AlarmFilter, type AlarmMonitorParams } from './filter';

const TAB_EVENTS = ['device_current_text', 'device_history_text', 'device_all_text'] as const;

/** The filter of the alarm monitor. */
export function useAlarmMonitor(houseId: HouseId, opened: AlarmMonitorParams) {
  const timeZone = useAppSelector(({ house }) => house.info.timezone) ?? null;
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const [chosen, setChosen] = useState<AlarmDevice>({ ...ALL_DEVICES, ...opened });
  // A push notification may be about a device in another house, and may lack some of its fields.
  const known = deviceList.find(({ deviceId }) => isSame(deviceId, chosen.deviceId));
  const [tab, setTab] = useState(0);
  const [level, setLevel] = useState<number>(AlarmLevelType.ALL.key);

  const status = (getAlertStatusTabList()[tab] ?? getAlertStatusTabList()[0])?.key ?? 1;
  const filter: AlarmFilter = { houseId, deviceId: chosen.deviceId ?? '', status, level, timeZone };
  return {
    filter,
    device: known ?? chosen,
    shownZone: known || !chosen.deviceId ? timeZone : null,
    deviceList,
    tab,
    changeTab(index: number) {
      setTab(index);
      addFirebaseLogEvent(TAB_EVENTS[index]);
    },
    changeDevice(next: AlarmDevice) {
      if (!next.deviceId) addFirebaseLogEvent('device_deall_text');
      setChosen(next);
    },
    changeLevel(next: AlarmLevelType) {
      if (next === AlarmLevelType.ALL) addFirebaseLogEvent('device_deall_text');
      setLevel(next.key);
    },
  };
}
