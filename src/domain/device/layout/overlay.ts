import { AppConfig } from '../../../config/AppConfig';
import { DecimalPointType, PeriodType } from '../../../config/enums';
import { getDecimalPointType } from '../../../core/settings';
import { LightAppColor } from '../../../core/theme/palettes';
import { type JsonRecord, toNumber } from '../../../core/values/json';
import { normalizeNumberSeparator2Comma } from '../../../core/values/numbers';
import { convert, VarType } from '../../../core/values/units';
import { DeviceType } from '../model/deviceTypes';
import type { DeviceGenerationValue } from './answers';
import { layoutColors } from './assembly';
import {
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutElectricGroup,
  type SystemLayoutPanel,
} from './model';

/** What the devices give, written into their places as value and colour. */

type Unit = 'W' | 'kWh';

/** The five shares of the best value, the smallest first. */
export const VALUE_BANDS = [
  LightAppColor.systemLayoutePercent0,
  LightAppColor.systemLayoutePercent20,
  LightAppColor.systemLayoutePercent40,
  LightAppColor.systemLayoutePercent60,
  LightAppColor.systemLayoutePercent80,
] as const;

const getBand = (value: number, maximum: number): string => {
  const share = value / (maximum || 1);
  return VALUE_BANDS[[0.2, 0.4, 0.6, 0.8].filter((limit) => share >= limit).length]!;
};

function showValue(value: number, unit: Unit): { value: string; unit: string } {
  // Hundreds of modules change with each move of the time slider, and nearly all give less than 1 kW.
  if (unit === 'W' && value < 1000) return { value: String(value), unit };
  const shown = convert(value, unit === 'W' ? VarType.POWER : VarType.ENERGY);
  return shown.isValid && shown.value
    ? { value: shown.value, unit: shown.unit }
    : { value: String(value), unit };
}

export function setValueParameterOfCell(
  cell: SystemLayoutCell,
  value: number | null,
  maximum: number,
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
      color: isModule ? VALUE_BANDS[0] : layoutColors.BOUND,
    };
  }
  const color = isModule ? getBand(value, maximum) : cell.deviceType ? layoutColors.BOUND : cell.color;
  return { ...cell, ...showValue(value, unit), color };
}

/** The value of each device by its id as text. */
type Values = ReadonlyMap<string, number | null>;

/** A device that stands in two places counts in the first alone. */
function pickValues(
  cells: readonly SystemLayoutCell[],
  values: Values,
): Map<SystemLayoutCell, number | null> {
  const left = new Map(values);
  const found = new Map<SystemLayoutCell, number | null>();
  for (const cell of cells) {
    const value = cell.deviceId === null ? undefined : left.get(String(cell.deviceId));
    if (value === undefined) continue;
    found.set(cell, value);
    left.delete(String(cell.deviceId));
  }
  return found;
}

/** The top of the scale: a fifth above the best value, as a whole number. None when nothing was measured. */
const getTop = (values: readonly (number | null)[]): number | null =>
  values.length > 0 ? Math.ceil((Math.max(0, ...values.map((value) => value ?? 0)) * 6) / 5) : null;

export interface LayoutOverlayResult {
  physicalPanelList: SystemLayoutPanel[];
  electricPanelList: SystemLayoutElectricGroup[];
  /** The scales begin at 0; both ends are null when no device has a value. */
  physicalMaxValue: number | null;
  physicalMinValue: 0 | null;
  electricMaxValue: number | null;
  electricMinValue: 0 | null;
}

function layOver(
  values: Values,
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
  unit: Unit,
): LayoutOverlayResult {
  const placed = pickValues(
    physicalList.flatMap(({ cellList }) => cellList),
    values,
  );
  const modules = [...placed].filter(([{ deviceType }]) => deviceType === DeviceType.PV_MODULE);
  const physicalMaxValue = getTop(modules.map(([, value]) => value));

  const getWired = ({ lineList }: SystemLayoutElectricGroup) => lineList.flatMap(({ cellList }) => cellList);
  const wired = pickValues(
    electricList.flatMap((group) => [...(group.root ? [group.root] : []), ...getWired(group)]),
    values,
  );
  const onStrings = electricList
    .flatMap(getWired)
    .flatMap((cell) => wired.get(cell) ?? (wired.has(cell) ? [null] : []));
  const electricMaxValue = getTop(onStrings);

  const onPlan = (cell: SystemLayoutCell) =>
    setValueParameterOfCell(cell, placed.get(cell) ?? null, physicalMaxValue ?? 0, unit);
  const onWire = (cell: SystemLayoutCell) =>
    setValueParameterOfCell(cell, wired.get(cell) ?? null, electricMaxValue ?? 0, unit);
  return {
    physicalPanelList: physicalList.map((panel) => ({ ...panel, cellList: panel.cellList.map(onPlan) })),
    electricPanelList: electricList.map(({ root, lineList }) => ({
      root: root && onWire(root),
      lineList: lineList.map((line) => ({ ...line, cellList: line.cellList.map(onWire) })),
    })),
    physicalMaxValue,
    physicalMinValue: physicalMaxValue === null ? null : 0,
    electricMaxValue,
    electricMinValue: electricMaxValue === null ? null : 0,
  };
}

/** A moment of a day, with what each device gave then, by its id. */
export interface DaySequence {
  seqId: string | number | null;
  powerMap: JsonRecord;
}

/** What the devices gave at one moment, in W; a moment that nobody recorded leaves all without a value. */
export function setValueForDeviceOfDayChart(
  sequenceDataList: readonly DaySequence[],
  seq: string | number | null,
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
): LayoutOverlayResult {
  const powers = sequenceDataList.find(({ seqId }) => seqId === seq)?.powerMap ?? {};
  const values = Object.entries(powers).map(([id, value]) => {
    const power = toNumber(value);
    return [id, power === null ? null : Math.round(power * 100) / 100] as const;
  });
  return layOver(new Map(values), physicalList, electricList, 'W');
}

/** What the devices gave in a period, in kWh. */
export function setValueForDeviceOfBarChart(
  generationList: readonly DeviceGenerationValue[],
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
): LayoutOverlayResult {
  const values = generationList.flatMap(({ id, genValue }) =>
    id === null || genValue === null ? [] : [[String(id), genValue] as const],
  );
  return layOver(new Map(values), physicalList, electricList, 'kWh');
}

/** Every device without a value. */
export function resetValueForDevice(
  physicalList: readonly SystemLayoutPanel[],
  electricList: readonly SystemLayoutElectricGroup[],
  periodType: PeriodType,
) {
  const unit = periodType.key === PeriodType.Day.key ? 'W' : 'kWh';
  const { physicalPanelList, electricPanelList } = layOver(new Map(), physicalList, electricList, unit);
  return { physicalPanelList, electricPanelList };
}

// ---- The decimal separator that the user chose ----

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
