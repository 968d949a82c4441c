import { AppConfig } from '@/config/AppConfig';
import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { i18nt, type TextKey } from '@/core/i18n';
import type { DecimalPoint, TemperatureUnit } from '@/core/settings';
import type { ColorName } from '@/core/theme/palettes';
import { isSame, parseJson, toNumber, toRecord, toText } from '@/core/values/json';
import { normalizeNumberSeparator2Comma } from '@/core/values/numbers';
import { convert2F, type UnitLadder, UnitType, unitConvert } from '@/core/values/units';
import { DeviceType, parseDeviceType } from '../model/deviceTypes';
import { findFieldValue } from '../model/fields';
import type { DeviceDetailInfo, ParamCategory, ParamField } from '../model/records';

/** A section of the page with all values of a device. */
export interface DeviceDetailSection {
  categoryName: string;
  viewType: 'common' | 'electric';
  /** Whether the section is open at first. */
  isExpand: boolean;
  entitys: DeviceDetailEntity[];
  /** Tables of inputs, battery packs and phases, with four columns. */
  electricEntitys: ElectricTableCell[][];
}
export interface DeviceDetailEntity {
  title: string;
  value: string | null;
  unit: string;
  /** Formatted with the user's decimal separator. */
  showValue: string | null;
}
export interface ElectricTableCell {
  value: string | null;
  showValue: string | null;
  unit: string;
  style: 'tagItem' | 'xTitleItem' | 'yTitleItem' | 'contentItem';
  /** Colour of a table's name. */
  color?: ColorName;
}

// ---- Units and numbers in the user's format ----

type ShownField = ParamField & { showValue: string | null };

/** Units that are scaled as on all other screens. */
const ladders = new Map<string, UnitLadder>([
  ['kWh', UnitType.ENERGY],
  ['W', UnitType.POWER],
]);

function convertField({ value, unit }: ParamField, isFahrenheit: boolean) {
  const type = ladders.get(unit);
  if (value && type) {
    const shown = unitConvert({ value, type });
    if (shown.isValid) return { value: toText(shown.value), unit: shown.unit };
    if (value === AppConfig.NO_DATA_SHOW) return { value: '', unit: '' };
  }
  return isFahrenheit && unit === '℃' && toNumber(value) !== null
    ? { value: convert2F(toNumber(value), AppConfig.DECIMAL_PLACES.TEMP), unit: '℉' }
    : { value, unit };
}

const NUMBER = /^[+-]?\d+\.?\d*$/;

function handleUnit({ fieldList, ...category }: ParamCategory, isFahrenheit: boolean, isComma: boolean) {
  // The points in a version number are not decimal separators.
  const isNumber = (value: string | null) => value && category.tag !== 'version' && NUMBER.test(value);
  return {
    ...category,
    fieldList: fieldList.map((field): ShownField => {
      const { value, unit } = convertField(field, isFahrenheit);
      const showValue = isComma && isNumber(value) ? normalizeNumberSeparator2Comma(value!) : value;
      return { ...field, value, unit, showValue };
    }),
  };
}

const toEntity = ({ key, value, unit, showValue }: ShownField): DeviceDetailEntity => ({
  title: key,
  value,
  unit,
  showValue,
});

// ---- Tables ----

/** More inputs than any device has. Higher numbers are other fields. */
const ROWS_MAX = 100;

/** Returns the fields whose code is the prefix plus a number, by that number. */
function gather(fields: ShownField[], prefix: string): Map<number, ShownField> {
  const found = fields.flatMap((field) => {
    const digits = field.storageName.startsWith(prefix) ? field.storageName.slice(prefix.length) : '';
    return /^[1-9]\d*$/.test(digits) && Number(digits) <= ROWS_MAX ? [[Number(digits), field] as const] : [];
  });
  return new Map(found);
}

const toCell = (field: ShownField | undefined): ElectricTableCell => ({
  value: field?.value || null,
  showValue: field?.showValue || null,
  unit: field?.value ? field.unit : '',
  style: 'contentItem',
});
const toHeading = (
  text: string,
  style: ElectricTableCell['style'],
  color?: ColorName,
): ElectricTableCell => ({
  value: text,
  showValue: text,
  unit: '',
  style,
  color,
});

interface Table {
  name: TextKey;
  color: ColorName;
  columns: [TextKey, TextKey, TextKey];
  /** Code prefix of each column. */
  prefixes: [string, string, string];
  rowName(row: number): string;
  rows?: number;
  /** Decides by its first two columns whether a row is shown. */
  keep?(value: string | null | undefined): boolean;
}

const PHASES = ['R', 'S', 'T'];
const dcTable: Table = {
  name: 'device_electric_label_1',
  color: 'chart048FFF',
  columns: ['device_electric_label_2', 'device_electric_label_3', 'device_electric_label_4'],
  prefixes: ['DV', 'DC', 'DP'],
  rowName: (row) => `PV${row}`,
};
const batteryTable: Table = {
  name: 'device_type_4',
  color: 'chart27C54F',
  columns: ['device_electric_label_6', 'device_electric_label_7', 'device_electric_label_4'],
  prefixes: ['BV', 'BC', 'B_P'],
  rowName: (row) => `BAT${row}`,
  keep: (value) => Boolean(value) && Number(value) !== 0,
};
const acTable: Table = {
  name: 'device_electric_label_5',
  color: 'chartFF6C6B',
  columns: ['device_electric_label_6', 'device_electric_label_7', 'device_electric_label_8'],
  prefixes: ['AV', 'AC', 'A_Fo'],
  rowName: (row) => PHASES[row - 1]!,
  rows: PHASES.length,
};

function createTable({ keep, ...table }: Table, fields: ShownField[]): ElectricTableCell[] {
  const columns = table.prefixes.map((prefix) => gather(fields, prefix));
  const last = table.rows ?? Math.max(0, ...columns.flatMap((column) => [...column.keys()]));
  const rows = Array.from({ length: last }, (_, i) => i + 1).filter(
    (row) => !keep || columns.slice(0, 2).some((column) => keep(column.get(row)?.value)),
  );
  return [
    toHeading(i18nt(table.name), 'tagItem', table.color),
    ...table.columns.map((title) => toHeading(i18nt(title), 'xTitleItem')),
    ...rows.flatMap((row) => [
      toHeading(table.rowName(row), 'yTitleItem'),
      ...columns.map((column) => toCell(column.get(row))),
    ]),
  ];
}

// ---- The PCS, whose tables contain more than others ----

const PCS_PRODUCT = '0_5419_46';
const pcsTables = {
  dc: { ...dcTable, keep: Boolean },
  ac: {
    ...acTable,
    columns: [acTable.columns[0], acTable.columns[1], 'device_electric_label_4'],
    prefixes: ['AV', 'AC', 'AP'],
  } satisfies Table,
};

/** Codes that the tables show. They are not listed again below. */
const inTables = /(DC|DV|DP|AC|AV|A_Fo)\d/;
const inPcsTables = /(DC|DV|DP|AC|AV|AP|BC|BV|B_P)\d|^(BC|BV)$/;
const inBatteryTable = /(AP|BC|BV|B_P)\d|^(BC|BV)$/;

function createPcsTables(categories: ParamCategory[], shown: ShownField[]) {
  // The first battery pack may come without its number.
  const unnumbered = shown
    .filter(({ storageName }) => storageName === 'BC' || storageName === 'BV')
    .map((field) => ({ ...field, storageName: `${field.storageName}1` }));
  const fields = [...unnumbered, ...shown];
  const hasInputs = (toNumber(findFieldValue(categories, 'A_PPT')?.orgValue) ?? 0) > 0;
  const packs = createTable(batteryTable, fields);
  return [
    hasInputs ? createTable(pcsTables.dc, fields) : [],
    ...(packs.length > 4 ? [packs] : []),
    createTable(pcsTables.ac, fields),
  ];
}

/** Whether the device's configuration asks for tables. */
function hasTables(type: unknown, configModule: string | null): boolean {
  const { key } = parseDeviceType(type);
  const { INVERTER, MICRO_INVERTER } = DeviceType;
  if (!AppConfig.IS_USE_DEVICE_DETAIL_V3) return key === INVERTER.key;
  return (
    [INVERTER.key, MICRO_INVERTER.key].includes(key) &&
    isSame(toRecord(parseJson(configModule))['admc'], 1000)
  );
}

export function createDeviceRtViewConfig(
  { paramCategoryList, productId, configModule }: DeviceDetailInfo,
  temperatureUnit: TemperatureUnit,
  decimalPoint: DecimalPoint,
  deviceType: unknown,
): DeviceDetailSection[] {
  const isFahrenheit = temperatureUnit.key === TemperatureUnitType.F.key;
  const isComma = decimalPoint === DecimalPointType.COMMA;
  const categories = (paramCategoryList ?? []).map((each) => handleUnit(each, isFahrenheit, isComma));
  const isFirst = ({ tag }: { tag: string }) => tag === 'basic' || tag === 'version';
  const ordered = [...categories.filter(isFirst), ...categories.filter((each) => !isFirst(each))];

  const isPcs = productId === PCS_PRODUCT;
  const packs = (isPcs && ordered.find(({ tag }) => tag === 'battery')?.fieldList) || [];
  const isElectric = isPcs || hasTables(deviceType, configModule);

  return ordered.map((category) => {
    const { name, tag, fieldList } = category;
    const common = { categoryName: name, isExpand: isFirst(category) };
    if (isElectric && tag === 'electric') {
      const shownAbove = isPcs ? inPcsTables : inTables;
      return {
        ...common,
        viewType: 'electric',
        entitys: fieldList.filter(({ storageName }) => !shownAbove.test(storageName)).map(toEntity),
        electricEntitys: isPcs
          ? createPcsTables(ordered, [...fieldList, ...packs])
          : [createTable(dcTable, fieldList), createTable(acTable, fieldList)],
      };
    }
    const isInTable = ({ storageName }: ParamField) =>
      packs.length > 0 && tag === 'battery' && inBatteryTable.test(storageName);
    return {
      ...common,
      viewType: 'common',
      entitys: fieldList.filter((field) => !isInTable(field)).map(toEntity),
      electricEntitys: [],
    };
  });
}
