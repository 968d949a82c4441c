import { useMemo } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { getDisplayDateFormatter } from '@/core/settings';
import { parseDateTime, parseDateTimeShownValue, type ZoneName } from '@/core/values/dates';
import { useWayToAlarms } from '@/domain/device/alarms/useWayToAlarms';
import { useDeviceFirmwareCheck } from '@/domain/device/firmware/useDeviceFirmwareCheck';
import type { DeviceEntry, DeviceHomeViewProps } from '@/domain/device/home/DeviceHomeView';
import { checkIsFresh } from '@/domain/device/home/freshness';
import {
  type DeviceHomeKind,
  getShownFigures,
  parseDeviceHomeChartDayParameterList,
} from '@/domain/device/home/homeKinds';
import { getWayToMoreInfo, useWayToControl } from '@/domain/device/home/homeLinks';
import { useDeviceHomeAnswer } from '@/domain/device/home/useDeviceHomeAnswer';
import { useHasNoNetwork } from '@/domain/device/list/useHasNoNetwork';
import type { DeviceHomeInfo, OpenedDevice } from '@/domain/device/model/records';
import { DeviceStatus, parseDeviceAndHealthStatus } from '@/domain/device/model/statuses';
import { isToday } from '@/domain/device/values/reports';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import type { PeriodChartProps } from '@/ui/charts';

const { Day } = PeriodType;

/** The chart of the day on which the device last reported. */
function useDayChart(
  device: Partial<OpenedDevice>,
  info: DeviceHomeInfo | null,
  timezone: ZoneName | undefined,
  isFresh: boolean,
): PeriodChartProps | null {
  const { deviceId, deviceType } = device;
  const parameters = useMemo(() => parseDeviceHomeChartDayParameterList(deviceType), [deviceType]);
  const time = info?.collectionTime;
  const date = useMemo(() => (time ? parseDateTime(time * 1000, timezone) : null), [time, timezone]);
  const day = date && [date.year, date.month, date.day].join('-');
  const chart = useAnswer(
    deviceId && day && parameters.length ? `${deviceId} ${day} ${timezone}` : null,
    (ask) =>
      ask(EffectActions.REQUEST_DEVICE_HOME_CHART, {
        deviceId: deviceId!,
        period: Day,
        ...date!,
        timezone,
        parameterList: parameters,
        parameterKeyList: parameters.map(({ key }) => key),
      }),
    { isKept: true, revision: info },
  );
  const { data, state } = chart;
  const shown = (data ? parameters.find(({ key }) => data[key]) : parameters[0]) ?? null;
  const list = useMemo(() => (shown ? [{ ...shown, title: i18nt(shown.title) }] : []), [shown]);
  if (!list.length || (info && !time)) return null;
  return {
    // Without its date the curve of an earlier day would pass for today's.
    title:
      time && !isToday(time, timezone)
        ? parseDateTimeShownValue(time, timezone, getDisplayDateFormatter().DATE)
        : undefined,
    period: Day,
    date,
    timezone,
    parameters: list,
    series: isFresh ? data : null,
    state: isFresh || !info ? state : 'ready',
    onRetry: chart.retry,
  };
}

/** Data and frame for home screens of devices that only report: figures and the curve of a day. */
export function useDeviceHome(kind: DeviceHomeKind) {
  // All these screens are opened with the same `DeviceHomeParams`.
  const { device: opened } = useParams('DeviceHomeInverterPage');
  const houseId = useAppSelector(({ house }) => house.houseId);
  const houseZone = useAppSelector(({ house }) => house.info.timezone);
  const { deviceId, deviceSn } = opened;
  const openedType = opened.deviceType || kind.type.key;

  const home = useDeviceHomeAnswer(houseId !== null && deviceId ? `${houseId} ${deviceId}` : null, (ask) =>
    ask(EffectActions.REQUEST_DEVICE_HOME_INFO, {
      houseId,
      deviceId: deviceId!,
      deviceSn,
      deviceType: openedType,
    }),
  );
  const info = home.data ?? null;
  const hasNoNetwork = useHasNoNetwork(opened);
  const device = useMemo((): Partial<OpenedDevice> => {
    if (!info) return { ...opened, deviceType: openedType, hasNoNetwork };
    return {
      ...opened,
      hasNoNetwork,
      deviceName: info.deviceName || opened.deviceName,
      deviceSn: info.deviceSn || opened.deviceSn,
      deviceType: info.deviceType || openedType,
      deviceStatus: info.deviceStatus,
    };
  }, [opened, openedType, hasNoNetwork, info]);

  const timezone = houseZone || info?.timeZone;
  const collectionTime = info?.[kind.timeOf ?? 'collectionTime'] ?? null;
  const isFresh = checkIsFresh({ collectionTime, serverTime: info?.serverTime }, kind);
  const chart = useDayChart(device, info, timezone, isFresh);

  const firmware = useDeviceFirmwareCheck(opened);
  const entries: DeviceEntry[] = [
    { icon: 'Group', title: 'device_remote_control', onPress: useWayToControl(opened) },
    {
      icon: 'firmware_upgrade',
      title: 'device_micro_storage_77',
      onPress: firmware.onFirmwareUpgradePress,
      hasNews: firmware.hasNewVersion,
    },
    { icon: 'shbeixiangqing', title: 'device_more_info', onPress: getWayToMoreInfo(device) },
  ];
  const frame: DeviceHomeViewProps = {
    device,
    picture: kind.type.icon,
    onAlarmPress: useWayToAlarms(device),
    entries,
    timezone,
    reportTime: isFresh ? collectionTime : null,
    lastReportTime: collectionTime,
    state: home.state,
    onRetry: home.retry,
  };

  const { commStatus } = parseDeviceAndHealthStatus(device.deviceStatus, device.hasNoNetwork);
  return {
    device,
    info,
    isFresh,
    isOffline: commStatus === DeviceStatus.OFFLINE,
    figures: getShownFigures(kind, info, timezone),
    chart,
    frame,
    revision: home.revision,
    isRefreshing: home.isRefreshing,
    refresh() {
      home.refresh();
      firmware.checkDeviceFirmwareVersion();
    },
    /** Without the spinner of a pull. */
    reload: home.retry,
  };
}
export type DeviceHome = ReturnType<typeof useDeviceHome>;
