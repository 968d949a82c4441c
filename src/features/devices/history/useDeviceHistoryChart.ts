import { useCallback, useEffect, useMemo, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import type { EventNameType } from '@/config/EventNameType';
import { PeriodType } from '@/config/enums';
import { addFirebaseLogEvent } from '@/core/analytics';
import { useParams } from '@/core/navigation/params';
import { getTodayComponent, parseDateTime } from '@/core/values/dates';
import { ParamsQueryType } from '@/domain/device/charts/api';
import type { DeviceChartParam } from '@/domain/device/charts/params';
import type { DeviceDetailInfo, DeviceId } from '@/domain/device/model/records';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { getYearsText } from '@/ui/charts/data/timeAxis';
import { useLastViewedMark } from '@/ui/charts/useLastViewedMark';
import { useDateBar } from '@/ui/dates/useDateBar';
import { getOfferedParameters, getSelectedParameters, toChartParameters, toShownChart } from './parameters';
import {
  loadSavedParameters,
  parseLocalDefaultParamKey,
  type SavedParameters,
  saveParameters,
} from './savedParameters';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceHistoryChartPage: {
      deviceInfo: Pick<DeviceDetailInfo, 'productId' | 'collectionTime' | 'timeZone'> & {
        deviceId: DeviceId;
        deviceName: string;
      };
    };
  }
}

const PERIODS = [PeriodType.Day, PeriodType.Month, PeriodType.Year, PeriodType.Total];
const EVENTS: Partial<Record<PeriodType['key'], EventNameType>> = {
  DAY: 'device_day_history',
  MONTH: 'device_month_history',
  YEAR: 'device_year_history',
  TOTAL: 'device_total_history',
};
const NONE: DeviceChartParam[] = [];

/** The parameters chosen for each period, remembered across restarts. */
function useSelection(
  deviceInfo: { productId: string | null },
  periodKey: string,
  offered: DeviceChartParam[],
) {
  const userId = useAppSelector(({ user }) => user.id);
  const key = parseLocalDefaultParamKey(userId, deviceInfo.productId);
  const [saved, setSaved] = useState<SavedParameters | null>(null);
  useEffect(() => {
    let isWanted = true;
    void loadSavedParameters(key).then((found) => isWanted && setSaved(found));
    return () => {
      isWanted = false;
    };
  }, [key]);

  /** In the order they were picked. */
  const [picked, setPicked] = useState<Partial<Record<string, DeviceChartParam[]>>>({});
  const selected = useMemo(
    () => (saved ? (picked[periodKey] ?? getSelectedParameters(offered, saved[periodKey])) : NONE),
    [saved, picked, periodKey, offered],
  );
  return {
    selected,
    isRemembered: !picked[periodKey] && selected.some((parameter) => parameter !== offered[0]),
    select(parameters: DeviceChartParam[]) {
      setPicked((known) => ({ ...known, [periodKey]: parameters }));
      const names = parameters.map(({ storageName }) => storageName);
      void saveParameters(key, periodKey, names);
    },
  };
}

/** The curves that the user has hidden. A new selection starts with all of them visible. */
function useSwitches(selection: string) {
  const [hidden, setHidden] = useState<{ of: string; keys: string[] }>({ of: selection, keys: [] });
  const off = useMemo(() => (hidden.of === selection ? hidden.keys : []), [hidden, selection]);
  const toggle = useCallback(
    (key: string) => {
      const keys = off.includes(key) ? off.filter((each) => each !== key) : [...off, key];
      setHidden({ of: selection, keys });
    },
    [off, selection],
  );
  return { off, toggle };
}

/** Charts up to ten parameters of a device, by day, month, year or in total. */
export function useDeviceHistoryChart() {
  const { deviceInfo } = useParams('DeviceHistoryChartPage');
  const { deviceId, productId, collectionTime } = deviceInfo;
  const houseZone = useAppSelector(({ house }) => house.info.timezone);
  const timezone = houseZone || deviceInfo.timeZone;

  // A device that has never reported starts at today.
  const newestDay = useMemo(
    () => (collectionTime ? parseDateTime(collectionTime * 1000, timezone) : null),
    [collectionTime, timezone],
  );
  const dates = useDateBar({ timezone, periodList: PERIODS, newestDay });
  const { period, date } = dates.shown;

  const queryType = ParamsQueryType[period.key];
  const parameters = useAnswer(
    `${deviceId} ${queryType}`,
    (ask) => ask(EffectActions.REQUEST_DEVICE_CHART_PARAM_LIST, { deviceId, productId, queryType }),
    { isKept: true },
  );
  const offered = useMemo(() => getOfferedParameters(parameters.data ?? NONE), [parameters.data]);
  const { selected, isRemembered, select } = useSelection(deviceInfo, period.key, offered);

  const names = selected.map(({ storageName }) => storageName);
  const chart = useAnswer(
    date && names.length ? `${deviceId} ${dates.question} ${names.join()}` : null,
    (ask) =>
      ask(EffectActions.REQUEST_DEVICE_CHART, {
        deviceId,
        period,
        ...date!,
        timezone,
        parameterKeyList: names,
      }),
  );

  const { off, toggle } = useSwitches(names.join());
  const shown = useMemo(() => toChartParameters(selected, off), [selected, off]);
  const series = useMemo(() => chart.data && toShownChart(chart.data, selected), [chart.data, selected]);
  const lastViewed = useLastViewedMark('device');

  // Without the list of parameters there is nothing to chart.
  const hasNoList = parameters.state === 'failed';
  const isEmpty = parameters.state === 'ready' && offered.length === 0;
  return {
    deviceName: deviceInfo.deviceName,
    offered,
    /** False until the list of parameters is loaded. */
    canPick: parameters.data !== undefined,
    selected,
    select,
    lastViewed: { isShown: lastViewed.isDue && isRemembered, close: lastViewed.close },
    dateBar: {
      ...dates.bar,
      totalDateText: getYearsText(chart.data, getTodayComponent(timezone).year),
      onPeriodChange(next: PeriodType) {
        const event = EVENTS[next.key];
        if (event) addFirebaseLogEvent(event);
        dates.bar.onPeriodChange(next);
      },
    },
    chart: {
      ...dates.shown,
      parameters: shown,
      series,
      state: hasNoList ? 'failed' : isEmpty ? 'ready' : chart.state,
      onRetry: hasNoList ? parameters.retry : chart.retry,
      onParameterPress: toggle,
    } as const,
  };
}
