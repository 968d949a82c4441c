import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { PeriodType } from '@/config/enums';
import { addFirebaseLogEvent } from '@/core/analytics';
import { useToday } from '@/core/useToday';
import { compareYearMonthDay, type ZoneName } from '@/core/values/dates';
import { isSame } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { selectNewestDay, updateHouseLastTimeInfo } from '@/domain/house/current/slice';
import type { HouseId } from '@/domain/house/model/records';
import {
  PlantGenerationType,
  PlantSystemLayoutType,
  type SystemLayoutElectricGroup,
  type SystemLayoutPanel,
} from '@/domain/panel-layout/model';
import {
  parseSystemLayoutElectricDataList4Comma,
  parseSystemLayoutPhysicalDataList4Comma,
  resetValueForDevice,
  setValueForDeviceOfBarChart,
  setValueForDeviceOfDayChart,
} from '@/domain/panel-layout/overlay';
import { success } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { useDateBar } from '@/ui/dates/useDateBar';
import { type LayoutValues, useLayoutValues } from './useLayoutValues';

const { Day, Month, Year, Total } = PeriodType;
/** Power is recorded through the day, energy by day, month and year. */
export const PERIODS = { power: [Day], value: [Month, Year, Total] } as const;

const EVENTS: Partial<Record<PeriodType['key'], (typeof EventNameType)[keyof typeof EventNameType]>> = {
  DAY: EventNameType.LAYOUT_DAY_BTN,
  MONTH: EventNameType.LAYOUT_MONTH_BTN,
  YEAR: EventNameType.LAYOUT_YEAR_BTN,
  TOTAL: EventNameType.LAYOUT_TOTAL_BTN,
};

/**
 * Returns the day of the house's last report. Home does not ask for it while the roof is shown, and not every network
 * lets pushed values through.
 */
function useNewestDay(houseId: HouseId, timezone: ZoneName) {
  const dispatch = useAppDispatch();
  const today = useToday(timezone);
  const reported = useAppSelector(selectNewestDay, shallowEqual);
  const isOld = reported !== null && compareYearMonthDay(reported, today) < 0;
  useAnswer(isOld ? String(houseId) : null, async (ask) => {
    const answer = await ask(EffectActions.REQUEST_HOUSE_REALTIME_DATE, { houseId });
    if (answer?.isSuccess && answer.data.lastUpdateTime)
      dispatch(updateHouseLastTimeInfo(answer.data.lastUpdateTime));
    return answer;
  });
  return isOld ? reported : today;
}

/** Loads the wiring while it is shown. */
function useWiring(houseId: HouseId, isShown: boolean) {
  const known = useRef<SystemLayoutElectricGroup[]>([]);
  const { data, state, retry } = useAnswer(isShown ? String(houseId) : null, async (ask) => {
    const answer = await ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_ELECTRIC, { plantId: houseId });
    if (!answer?.isSuccess) return answer;
    // The same wiring must not move the view.
    if (JSON.stringify(known.current) !== JSON.stringify(answer.data)) known.current = answer.data;
    return success(known.current);
  });
  return { wiring: data ?? (state === 'failed' ? state : 'loading'), reload: retry } as const;
}

function layOver(
  { values, isKnown }: { values: LayoutValues | null; isKnown: boolean },
  panels: SystemLayoutPanel[],
  wiring: SystemLayoutElectricGroup[],
  period: PeriodType,
) {
  // Devices with unknown values are grey: dark ones would look broken.
  if (!isKnown) return { physicalPanelList: panels, electricPanelList: wiring, maximum: null };
  if (!values) return { ...resetValueForDevice(panels, wiring, period), maximum: null };
  const result =
    'day' in values
      ? setValueForDeviceOfDayChart(values.day.sequenceDataList, values.seq, panels, wiring)
      : setValueForDeviceOfBarChart(values.generationList, panels, wiring);
  return { ...result, maximum: panels.length ? result.physicalMaxValue : result.electricMaxValue };
}

const NO_PANELS: SystemLayoutPanel[] = [];
const NO_WIRING: SystemLayoutElectricGroup[] = [];

export function useSystemLayoutMainView(houseId: HouseId, panelList: SystemLayoutPanel[]) {
  const timezone = useAppSelector(({ house }) => house.info.timezone ?? null);
  const newestDay = useNewestDay(houseId, timezone);
  const [layoutType, setLayoutType] = useState<PlantSystemLayoutType>(PlantSystemLayoutType.PHYSICAL);
  const [generationType, setGenerationType] = useState<PlantGenerationType>(PlantGenerationType.POWER);
  const { shown, question, bar } = useDateBar({ timezone, periodList: [Day, Month, Year, Total], newestDay });
  const { period } = shown;
  const date = shown.date ?? newestDay;

  const isWiring = layoutType === PlantSystemLayoutType.ELECTRICAL;
  const { wiring, reload: reloadWiring } = useWiring(houseId, isWiring);
  const values = useLayoutValues({
    houseId,
    period,
    date,
    timezone,
    newestDay,
    question: `${houseId} ${question}`,
  });

  const { values: deviceValues, isKnown } = values;
  const groups = typeof wiring === 'string' ? NO_WIRING : wiring;
  const overlay = useMemo(
    () =>
      layOver(
        { values: deviceValues, isKnown },
        isWiring ? NO_PANELS : panelList,
        isWiring ? groups : NO_WIRING,
        period,
      ),
    [deviceValues, isKnown, isWiring, panelList, groups, period],
  );
  // New values alone must not move the view.
  const seen = useRef<unknown>(null);
  const structure = isWiring ? groups : panelList;
  const needReset = seen.current !== structure;
  useEffect(() => {
    seen.current = structure;
  }, [structure]);
  const physical = useMemo(
    () => ({ data: parseSystemLayoutPhysicalDataList4Comma(overlay.physicalPanelList), needReset }),
    [overlay, needReset],
  );
  const electric = useMemo(
    () => ({ data: parseSystemLayoutElectricDataList4Comma(overlay.electricPanelList), needReset }),
    [overlay, needReset],
  );

  const { onPeriodChange, onDateChange } = bar;
  const changeLayoutType = useCallback((next: PlantSystemLayoutType) => {
    const isPlan = next === PlantSystemLayoutType.PHYSICAL;
    addFirebaseLogEvent(isPlan ? EventNameType.LAYOUT_PHYLA_BTN : EventNameType.LAYOUT_ELELA_BTN);
    setLayoutType(next);
  }, []);
  const changeGenerationType = useCallback(
    (next: PlantGenerationType) => {
      const isPower = next === PlantGenerationType.POWER;
      addFirebaseLogEvent(isPower ? EventNameType.LAYOUT_POWER_BTN : EventNameType.LAYOUT_GENER_BTN);
      setGenerationType(next);
      onPeriodChange(PERIODS[next.key][0]);
    },
    [onPeriodChange],
  );
  const changePeriod = useCallback(
    (next: PeriodType) => {
      addFirebaseLogEvent(EVENTS[next.key]);
      onPeriodChange(next);
    },
    [onPeriodChange],
  );

  return {
    layoutType,
    generationType,
    period,
    /** For the chart and its dates. */
    shown: useMemo(() => ({ period, date, timezone, newestDay }), [period, date, timezone, newestDay]),
    wiring: isWiring ? wiring : null,
    reloadWiring,
    physical,
    electric,
    maximum: overlay.maximum,
    /** A device as it is shown, with its value. */
    findCell: (deviceId: DeviceId) =>
      (isWiring
        ? electric.data.flatMap(({ root, lineList }) => [
            ...(root ? [root] : []),
            ...lineList.flatMap((line) => line.cellList),
          ])
        : physical.data.flatMap(({ cellList }) => cellList)
      ).find((cell) => isSame(cell.deviceId, deviceId)),
    values,
    changeDate: onDateChange,
    changeLayoutType,
    changeGenerationType,
    changePeriod,
  };
}
