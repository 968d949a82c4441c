import { AppConfig } from '../../../config/AppConfig';
import { checkCurrentLanguageIsChinese, i18nt } from '../../../core/i18n';
import { type JsonRecord, toNumber, toRecord } from '../../../core/values/json';
import { convert, UnitType, unitConvert, VarType } from '../../../core/values/units';
import type { HouseDetailInfo } from '../../../domain/house/model/records';
import { type AccumulateItem, type AccumulateKey, ReportAccumulateType } from '../model';

const { TOTAL_RUNNIND_DAY, TOTAL_BUY, TOTAL_GRID, TOTAL_GENERATION } = ReportAccumulateType;
const { PROJECTED_INCOME, CO2_REDUCING, TREE_PLANTING, TOTAL_USE } = ReportAccumulateType;
type Row = (typeof ReportAccumulateType)[AccumulateKey];

interface HouseRow {
  /** Power source, use of solar power, battery where it makes a difference. */
  answers: [string, string, string?];
  /** Stand for the answers when there are none. */
  gridKeys?: string[];
  items: Row[];
}
const HOUSES: HouseRow[] = [
  { answers: ['GRID', 'NO'], items: [TOTAL_BUY] },
  {
    answers: ['GRID', 'SELF_USE_AND_SALE'],
    gridKeys: ['BATTERY_BACKUP', 'EXCESS'],
    items: [TOTAL_GRID, TOTAL_GENERATION, PROJECTED_INCOME, CO2_REDUCING, TREE_PLANTING],
  },
  {
    answers: ['GRID', 'ONLY_SALE'],
    gridKeys: ['DISTRIBUTED_FULLY', 'CENTRALIZED_FULLY'],
    items: [TOTAL_GENERATION, PROJECTED_INCOME, CO2_REDUCING, TREE_PLANTING],
  },
  { answers: ['GRID', 'ONLY_SELF_USE'], items: [TOTAL_BUY, TOTAL_GENERATION, CO2_REDUCING, TREE_PLANTING] },
  { answers: ['OFF_GRID', 'NO'], items: [TOTAL_USE] },
  {
    answers: ['OFF_GRID', 'ONLY_SELF_USE', '1'],
    gridKeys: ['PV_BTR_USE'],
    items: [TOTAL_GENERATION, CO2_REDUCING, TREE_PLANTING],
  },
];

/** For answers that fit no house. */
const BY_GRID: Record<string, Row[]> = {
  BATTERY_BACKUP: [TOTAL_GRID, TOTAL_GENERATION, PROJECTED_INCOME],
  EXCESS: [TOTAL_GRID, TOTAL_GENERATION, PROJECTED_INCOME],
  DISTRIBUTED_FULLY: [TOTAL_GENERATION, PROJECTED_INCOME],
  CENTRALIZED_FULLY: [TOTAL_GENERATION, PROJECTED_INCOME],
  PV_BTR_USE: [TOTAL_GENERATION],
};

function getItems({ gridType, ...house }: HouseDetailInfo): Row[] {
  const { powerByGridAnswer, solarUsageAnswer, equippedWithBatteryAnswer } = house;
  const given = [powerByGridAnswer?.key, solarUsageAnswer?.key, equippedWithBatteryAnswer?.key];
  const found =
    given[0] || given[1]
      ? HOUSES.find(({ answers }) => answers.every((answer, index) => answer === given[index]))
      : HOUSES.find(({ gridKeys }) => gridKeys?.includes(gridType.key));
  return found?.items ?? BY_GRID[gridType.key] ?? [];
}

const FROM_DEVICE = 'TOTAL_FROM_DEVICE_UPLOAD';
const GRAMS = { key: 'GRAMS', unitList: ['g', 'kg'], scale: 1000 };
const CO2_PER_KWH = 0.000793;
const TREES_PER_KWH = 0.997 / 18.3;

const energy = (value: number | null) => unitConvert({ value, type: UnitType.ENERGY });

function showCo2(tons: number | null) {
  return tons !== null && tons < 1
    ? unitConvert({ value: tons * 1_000_000, type: GRAMS, decimal: 0 })
    : unitConvert({ value: tons, defaultUnit: i18nt('unit_ton') });
}

function showIncome(income: unknown, currency: string | null) {
  const isChinese = checkCurrentLanguageIsChinese();
  const { ZH } = AppConfig.CURRENCY;
  const name = isChinese && currency === ZH.code ? ZH.displayName : (currency ?? '');
  const sum = convert(toNumber(income), isChinese ? VarType.CURRENCY_ZH : VarType.CURRENCY_NOT_ZH);
  return { value: sum.value, isValid: sum.isValid, unit: sum.isValid ? `${sum.unit} ${name}`.trim() : '' };
}

interface Sources {
  houseInfo: HouseDetailInfo | null;
  /** The live record with its totals. */
  realData: JsonRecord | null;
  incomeInfoData: { incomeTotal?: unknown } | null;
}

/** What the house has done since it was built, as far as its kind can tell. */
export function getAccumulateShowInfo({ houseInfo, realData, incomeInfoData }: Sources): AccumulateItem[] {
  if (!houseInfo) return [];
  const metering = toRecord(houseInfo.originData['metering']);
  const isFromDevice = (field: string) => (metering[field] ?? FROM_DEVICE) === FROM_DEVICE;
  const total = (field: string) => toNumber(realData?.[field]);
  const isUploaded = isFromDevice('gridInterconnectionMethod');
  const produced = total(
    isFromDevice('cumulativeElectricMethod') ? 'generationUploadTotalOffset' : 'generationTotal',
  );
  const trees = produced === null ? null : produced * TREES_PER_KWH;
  const days = houseInfo.totalRunningDayCount;

  const values: Record<AccumulateKey, () => AccumulateItem['value']> = {
    TOTAL_RUNNIND_DAY: () =>
      unitConvert({ value: days, defaultUnit: i18nt(days === 1 ? 'home_day' : 'home_days') }),
    TOTAL_BUY: () => energy(total(isUploaded ? 'buyUploadTotal' : 'buyTotal')),
    TOTAL_GRID: () => energy(total(isUploaded ? 'gridUploadTotal' : 'gridTotal')),
    TOTAL_USE: () => energy(total(isUploaded ? 'useUploadTotalOffset' : 'useTotal')),
    TOTAL_GENERATION: () => energy(produced),
    PROJECTED_INCOME: () => showIncome(incomeInfoData?.incomeTotal, houseInfo.priceInfo.currency),
    CO2_REDUCING: () => showCo2(produced === null ? null : produced * CO2_PER_KWH),
    TREE_PLANTING: () =>
      unitConvert({ value: trees, defaultUnit: i18nt('unit_tree'), decimal: (trees ?? 0) < 1 ? 2 : 0 }),
  };
  return [TOTAL_RUNNIND_DAY, ...getItems(houseInfo)].map((row) => ({ ...row, value: values[row.key]() }));
}
