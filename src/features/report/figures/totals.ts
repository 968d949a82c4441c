import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { type JsonRecord, toNumber, toRecord } from '@/core/values/json';
import { convert, UnitType, unitConvert, VarType } from '@/core/values/units';
import { showCo2, showTrees } from '@/domain/charts/savings';
import { getHouseKind, type HouseKind } from '@/domain/house/model/kinds';
import type { HouseDetailInfo } from '@/domain/house/model/records';
import { type AccumulateItem, type AccumulateKey, ReportAccumulateType, type ReportHouse } from '../model';

const { TOTAL_RUNNIND_DAY, TOTAL_BUY, TOTAL_GRID, TOTAL_GENERATION } = ReportAccumulateType;
const { PROJECTED_INCOME, CO2_REDUCING, TREE_PLANTING, TOTAL_USE } = ReportAccumulateType;
type Row = (typeof ReportAccumulateType)[AccumulateKey];

const SOLD = [TOTAL_GENERATION, PROJECTED_INCOME, CO2_REDUCING, TREE_PLANTING];
const OWN_USE = [TOTAL_BUY, TOTAL_GENERATION, CO2_REDUCING, TREE_PLANTING];
/** Totals for each kind of house, in addition to its running days. */
const ROWS: Record<HouseKind, Row[]> = {
  BATTERY: [TOTAL_BUY],
  GRID_ONLY: [TOTAL_BUY],
  SOLAR_BATTERY: [TOTAL_GRID, ...SOLD],
  SOLAR: [TOTAL_GRID, ...SOLD],
  SOLAR_SALE: SOLD,
  OWN_SOLAR_BATTERY: OWN_USE,
  OWN_SOLAR: OWN_USE,
  GENERATOR: [TOTAL_USE],
  OFF_GRID: [TOTAL_GENERATION, CO2_REDUCING, TREE_PLANTING],
};

const FROM_DEVICE = 'TOTAL_FROM_DEVICE_UPLOAD';
const CO2_PER_KWH = 0.000793;
const TREES_PER_KWH = 0.997 / 18.3;

const energy = (value: number | null) => unitConvert({ value, type: UnitType.ENERGY });

/** Shortens large sums to thousands, or in Chinese to ten thousands. */
function showIncome(income: unknown, currency: string) {
  const isChinese = checkCurrentLanguageIsChinese();
  const type = isChinese ? VarType.CURRENCY_ZH : VarType.CURRENCY_NOT_ZH;
  const { value, unit, isValid } = convert(toNumber(income), type);
  return { value, isValid, unit: isValid ? [unit, currency].join(isChinese ? '' : ' ').trim() : '' };
}

interface Sources {
  house: ReportHouse | null;
  detail?: HouseDetailInfo;
  /** Live record with the totals. Like the savings it is undefined until it has come. */
  realData?: JsonRecord;
  incomeInfoData?: { incomeTotal?: unknown };
}

/** Returns the totals since the house was commissioned, as far as its kind has them. */
export function getAccumulateShowInfo({
  house,
  detail,
  realData,
  incomeInfoData,
}: Sources): AccumulateItem[] {
  if (!house || !detail) return [];
  const metering = toRecord(detail.originData['metering']);
  const isFromDevice = (field: string) => (metering[field] ?? FROM_DEVICE) === FROM_DEVICE;
  const total = (field: string) => toNumber(realData?.[field]);
  const isUploaded = isFromDevice('gridInterconnectionMethod');
  const produced = total(
    isFromDevice('cumulativeElectricMethod') ? 'generationUploadTotalOffset' : 'generationTotal',
  );
  const days = detail.totalRunningDayCount;

  const values: Record<AccumulateKey, () => AccumulateItem['value']> = {
    TOTAL_RUNNIND_DAY: () =>
      unitConvert({ value: days, defaultUnit: i18nt(days === 1 ? 'home_day' : 'home_days') }),
    TOTAL_BUY: () => energy(total(isUploaded ? 'buyUploadTotal' : 'buyTotal')),
    TOTAL_GRID: () => energy(total(isUploaded ? 'gridUploadTotal' : 'gridTotal')),
    TOTAL_USE: () => energy(total(isUploaded ? 'useUploadTotalOffset' : 'useTotal')),
    TOTAL_GENERATION: () => energy(produced),
    PROJECTED_INCOME: () => showIncome(incomeInfoData?.incomeTotal, house.currency),
    CO2_REDUCING: () => showCo2(produced === null ? null : produced * CO2_PER_KWH),
    TREE_PLANTING: () => showTrees(produced === null ? null : produced * TREES_PER_KWH),
  };
  const isKnown = ({ key }: Row) => {
    if (key === 'TOTAL_RUNNIND_DAY') return true;
    return (key === 'PROJECTED_INCOME' ? incomeInfoData : realData) !== undefined;
  };
  return [TOTAL_RUNNIND_DAY, ...ROWS[getHouseKind(house)]].map((row) => ({
    ...row,
    value: isKnown(row) ? values[row.key]() : undefined,
  }));
}
