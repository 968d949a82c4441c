import { i18nt } from '@/core/i18n';
import { unitConvert, type ValueBean } from '@/core/values/units';
import type { PeriodKey } from '@/domain/charts/api';
import { type HouseStatistics, PERIOD_SUM_TITLES } from '@/domain/charts/houseChartTransforms';
import {
  type HousePowerAnalysisRecord,
  HousePowerAnalysisType,
  type PowerPart,
  type PowerPartKey,
  transformHousePowerAnalysisData,
} from '@/domain/charts/powerAnalysis';
import type { IconName } from '@/ui/icons/icons';

export interface PowerAnalysisCard {
  icon: IconName;
  title: string;
  value: ValueBean;
  /** The values are not known yet. */
  isComing?: boolean;
  /** Empty if there is only the total. */
  parts: PowerPart[];
}

const NONE = unitConvert({ value: null });

type Sides = { production: PowerPartKey[] | null; consumption: PowerPartKey[] | null };
const BRAND_SIDES: Sides = {
  production: ['HOUSEHOLD_CONSUMED', 'TO_GRID'],
  consumption: ['SELF_SUFFICIENT', 'FROM_BUY'],
};
const SALE: Sides = { production: [], consumption: null };
const OFF_GRID: Sides = { production: [], consumption: [] };
/** Parts that are known for each type of grid connection. Null hides the card. */
const COMMON_SIDES: Record<string, Sides> = {
  // The service may not name it.
  '': SALE,
  CENTRALIZED_FULLY: SALE,
  GROUND_FULLY: SALE,
  DISTRIBUTED_FULLY: SALE,
  EXCESS: { production: ['TO_CONSUMPTION', 'TO_GRID'], consumption: ['FROM_SOLAR', 'FROM_BUY'] },
  GRID_USE_BTR: { production: null, consumption: ['FROM_BUY', 'FROM_DISCHARGE'] },
  OFF_GRID,
  PV_BTR_USE: OFF_GRID,
  BATTERY_BACKUP: {
    production: ['TO_CONSUMPTION', 'TO_GRID', 'TO_CHARGE'],
    consumption: ['FROM_SOLAR', 'FROM_BUY', 'FROM_DISCHARGE'],
  },
};

/** Returns where the energy of a period came from and where it went. Missing totals are taken from the chart. */
export function getPowerCards(
  analysis: HousePowerAnalysisRecord | null,
  statistics: HouseStatistics | null | undefined,
  connection: string | null | undefined,
): PowerAnalysisCard[] {
  if (!analysis) return [];
  const common = connection == null ? null : COMMON_SIDES[connection];
  const sides = analysis.type.key === HousePowerAnalysisType.COMMON.key ? common : BRAND_SIDES;
  const produced =
    analysis.production ?? (statistics?.isNoSolarValue === false ? statistics.SOLAR_VALUE : null);
  const used =
    analysis.consumption ??
    (statistics?.isNoConsumptionValue === false ? statistics.CONSUMPTION_VALUE : null);
  const toCard = (
    icon: IconName,
    total: typeof produced,
    keys?: PowerPartKey[] | null,
  ): PowerAnalysisCard[] => {
    if (!total || !keys) return [];
    const parts = keys.flatMap((key) => analysis.parts[key] ?? []);
    return [{ icon, ...total, parts: parts.length === keys.length ? parts : [] }];
  };
  return [
    ...toCard('today_gen', produced, sides?.production),
    ...toCard('today_con', used, sides?.consumption),
  ];
}

const AMOUNTS = ['gvForUse', 'gvForGrid', 'gvForCharge', 'uvFromGen', 'uvFromBuy', 'uvFromDischarge'];
const ANY_DAY = Object.fromEntries(
  ['analysisResult', 'genValue', 'useValue', ...AMOUNTS].map((key) => [key, 1]),
);

/** Returns cards without values, for loading and failure, so that the layout does not change. */
export function getEmptyPowerCards(
  last: HousePowerAnalysisRecord | undefined,
  connection: string | null | undefined,
  periodKey: PeriodKey,
): PowerAnalysisCard[] {
  const record = last ?? transformHousePowerAnalysisData(ANY_DAY, HousePowerAnalysisType.COMMON, periodKey);
  const [production, consumption] = PERIOD_SUM_TITLES[periodKey];
  return getPowerCards(record, null, connection).map((card) => ({
    ...card,
    isComing: true,
    title: i18nt(card.icon === 'today_gen' ? production : consumption),
    value: NONE,
    parts: card.parts.map((part) => ({ ...part, value: NONE, percent: null })),
  }));
}
