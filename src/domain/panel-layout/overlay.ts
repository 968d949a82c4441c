import { AppConfig } from '@/config/AppConfig';
import { DecimalPointType, PeriodType } from '@/config/enums';
import { getDecimalPointType } from '@/core/settings';
import { LightAppColor } from '@/core/theme/palettes';
import { type JsonRecord, toNumber } from '@/core/values/json';
import { normalizeNumberSeparator2Comma } from '@/core/values/numbers';
import { convert, VarType } from '@/core/values/units';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import { layoutColors } from './assembly';
import {
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutElectricGroup,
  type SystemLayoutPanel,
} from './model';
import type { DeviceGenerationValue } from './readPlan';

/** Adds the values and colours of the devices to the plan. */

type Unit = 'W' | 'kWh';

/** Colours for the five shares of the highest value, from the lowest up. */
export const VALUE_BANDS = [
  LightAppColor.systemLayoutePercent0,
  LightAppColor.systemLayoutePercent20,
  LightAppColor.systemLayoutePercent40,
  LightAppColor.systemLayoutePercent60,
  LightAppColor.systemLayoutePercent80,
] as const;

const getBand = (value: number, maximum: number | null): string => {
  // Without anything to compare, dark modules would look broken.
  if (maximum === null) return layoutColors.UNBOUND;
  const share = value / (maximum || 1);
  return VALUE_BANDS[[0.2, 0.4, 0.6, 0.8].filter((limit) => share >= limit).length]!;
};

function showValue(value: number, unit: Unit): { value: string; unit: string } {
  // Shortcut for speed: hundreds of modules change with each move of the time slider, and nearly all are below
  // 1 kW.
  if (unit === 'W' && value < 1000) return { value: String(value), unit };
  const shown = convert(value, unit === 'W' ? VarType.POWER : VarType.ENERGY);
  return shown.isValid && shown.value
    ? { value: shown.value, unit: shown.unit }
    : { value: String(value), unit };
}

export function setValueParameterOfCell(
  cell: SystemLayoutCell,
  value: number | null,
  maximum: number | null,
  unit: Unit,
): SystemLayoutCell {
  if (cell.cellStatus !== SystemLayoutCellStatus.PLACED_DEVICE.key) {
    return { ...cell, value: null, unit: null, color: layoutColors.UNBOUND };
  }
  const isModule = cell.deviceType === DeviceType.PV_MODULE;
  if (value === null) {
    return {
      ...cell,
      value: AppConfig.NO_DATA_SHOW,
      unit,
      color: isModule ? getBand(0, maximum) : layoutColors.BOUND,
    };
  }
  const color = isModule ? getBand(value, maximum) : cell.deviceType ? layoutColors.BOUND : cell.color;
  return { ...cell, ...showValue(value, unit), color };
}

/** Returns the value of a device by its id as text, or undefined without a record. */
type FindValue = (id: string) => number | null | undefined;
type Found = number | null | undefined;

/** Reads the value of each place. A device with two places counts only in the first. */
function createReader(find: FindValue) {
  const seen = new Set<string>();
  return ({ deviceId }: SystemLayoutCell): Found => {
    const id = String(deviceId);
    if (deviceId === null || seen.has(id)) return undefined;
    seen.add(id);
    return find(id);
  };
}

/**
 * Returns the end of the scale: a fifth above the highest value, rounded up. Null if nothing was measured, or only 0, as
 * at night and in the last light of a day.
 */
function getTop(values: readonly Found[]): number | null {
  const highest = Math.max(0, ...values.map((value) => value ?? 0));
  if (highest === 0) return null;
  // In the morning all modules would look as dark as a broken one.
  if (highest < 0.5) return Math.ceil(highest * 10) / 10;
  return Math.ceil((highest * 6) / 5);
}

export interface LayoutOverlayResult {
  physicalPanelList: SystemLayoutPanel[];
  electricPanelList: SystemLayoutElectricGroup[];
  /** Scales start at 0. Both ends are null if there is nothing to compare. */
  physicalMaxValue: number | null;
  physicalMinValue: 0 | null;
  electricMaxValue: number | null;
  electricMinValue: 0 | null;
}

function layOver(
  find: FindValue,
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
  unit: Unit,
): LayoutOverlayResult {
  const readPlace = createReader(find);
  const places = physicalList.map(({ cellList }) => cellList.map(readPlace));
  const physicalMaxValue = getTop(
    physicalList.flatMap(({ cellList }, group) =>
      places[group]!.filter((_, index) => cellList[index]!.deviceType === DeviceType.PV_MODULE),
    ),
  );
  const readWired = createReader(find);
  const wired = electricList.map(({ root, lineList }) => ({
    root: root ? readWired(root) : undefined,
    lines: lineList.map(({ cellList }) => cellList.map(readWired)),
  }));
  const electricMaxValue = getTop(wired.flatMap(({ lines }) => lines.flat()));

  const write = (cell: SystemLayoutCell, value: Found, maximum: number | null) =>
    setValueParameterOfCell(cell, value ?? null, maximum, unit);
  return {
    physicalPanelList: physicalList.map((panel, group) => ({
      ...panel,
      cellList: panel.cellList.map((cell, index) => write(cell, places[group]![index], physicalMaxValue)),
    })),
    electricPanelList: electricList.map(({ root, lineList }, group) => ({
      root: root && write(root, wired[group]!.root, electricMaxValue),
      lineList: lineList.map((line, string) => ({
        ...line,
        cellList: line.cellList.map((cell, index) =>
          write(cell, wired[group]!.lines[string]![index], electricMaxValue),
        ),
      })),
    })),
    physicalMaxValue,
    physicalMinValue: physicalMaxValue === null ? null : 0,
    electricMaxValue,
    electricMinValue: electricMaxValue === null ? null : 0,
  };
}

/** Power of each device at one moment of a day, by id. */
export interface DaySequence {
  seqId: string | number | null;
  powerMap: JsonRecord;
}

/** Adds the power at one moment, in W. Without a record of that moment no device gets a value. */
export function setValueForDeviceOfDayChart(
  sequenceDataList: readonly DaySequence[],
  seq: string | number | null,
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
): LayoutOverlayResult {
  const powers = sequenceDataList.find(({ seqId }) => seqId === seq)?.powerMap ?? {};
  const find = (id: string) => {
    if (!Object.hasOwn(powers, id)) return undefined;
    const power = toNumber(powers[id]);
    return power === null ? null : Math.round(power * 100) / 100;
  };
  return layOver(find, physicalList, electricList, 'W');
}

/** Adds the yield of a period, in kWh. */
export function setValueForDeviceOfBarChart(
  generationList: readonly DeviceGenerationValue[],
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
): LayoutOverlayResult {
  const values = new Map(
    generationList.flatMap(({ id, genValue }) =>
      id === null || genValue === null ? [] : [[String(id), genValue] as const],
    ),
  );
  return layOver((id) => values.get(id), physicalList, electricList, 'kWh');
}

/** Removes all values. */
export function resetValueForDevice(
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
  periodType: PeriodType,
) {
  const unit = periodType.key === PeriodType.Day.key ? 'W' : 'kWh';
  const { physicalPanelList, electricPanelList } = layOver(() => undefined, physicalList, electricList, unit);
  return { physicalPanelList, electricPanelList };
}

// ---- Decimal separator ----

const withComma = (cell: SystemLayoutCell): SystemLayoutCell => ({
  ...cell,
  value: normalizeNumberSeparator2Comma(cell.value),
});
const isCommaChosen = () => getDecimalPointType() === DecimalPointType.COMMA;

export const parseSystemLayoutPhysicalDataList4Comma = (
  list: SystemLayoutPanel[] = [],
): SystemLayoutPanel[] =>
  isCommaChosen() ? list.map((panel) => ({ ...panel, cellList: panel.cellList.map(withComma) })) : list;

export const parseSystemLayoutElectricDataList4Comma = (
  list: SystemLayoutElectricGroup[] = [],
): SystemLayoutElectricGroup[] =>
  isCommaChosen()
    ? list.map(({ root, lineList }) => ({
        root: root && withComma(root),
        lineList: lineList.map((line) => ({ ...line, cellList: line.cellList.map(withComma) })),
      }))
    : list;
