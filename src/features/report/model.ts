import type { PeriodType } from '@/config/enums';
import type { TextKey } from '@/core/i18n';
import type { PeriodKey } from '@/domain/charts/api';
import type { HouseParameter } from '@/domain/charts/houseParameters';
import type { HouseTraits } from '@/domain/house/model/kinds';
import type { HouseId } from '@/domain/house/model/records';
import type { IconName } from '@/ui/icons/icons';

export type ReportPeriod = Extract<PeriodType, { key: PeriodKey }>;

/**
 * Data about the house that the report needs before it can load anything. The traits decide which values it
 * offers.
 */
export interface ReportHouse extends HouseTraits {
  houseId: HouseId;
  timezone: string;
  /** Symbol shown beside sums of money. */
  currency: string;
}

export interface ReportParameterEntry extends HouseParameter {
  isSelected?: boolean;
  /** Selected until the user makes a choice. */
  isDefaultSelected?: boolean;
}
export type ReportParameterSets = Record<PeriodKey, ReportParameterEntry[]>;

/** Last selection of the user. Valid for one house, as long as its kind does not change. */
export interface SavedReportParameters extends HouseTraits {
  houseId: HouseId;
  dayParameterKeyList: string[];
  monthParameterKeyList: string[];
  yearParameterKeyList: string[];
  totalParameterKeyList: string[];
}

interface AccumulateRow {
  key: string;
  icon: IconName;
  title: TextKey;
}
/** Totals since the house was commissioned. */
export const ReportAccumulateType = {
  TOTAL_RUNNIND_DAY: { key: 'TOTAL_RUNNIND_DAY', icon: 'days_cumu', title: 'report_total_1' },
  TOTAL_BUY: { key: 'TOTAL_BUY', icon: 'buy_cumu', title: 'report_total_2' },
  TOTAL_GRID: { key: 'TOTAL_GRID', icon: 'grid_cumu', title: 'report_total_3' },
  TOTAL_GENERATION: { key: 'TOTAL_GENERATION', icon: 'gene_cumu', title: 'report_total_4' },
  PROJECTED_INCOME: { key: 'PROJECTED_INCOME', icon: 'proceed_cumu', title: 'report_total_6' },
  CO2_REDUCING: { key: 'CO2_REDUCING', icon: 'co2_cumu', title: 'report_co2' },
  TREE_PLANTING: { key: 'TREE_PLANTING', icon: 'tree_cumu', title: 'report_tree' },
  TOTAL_USE: { key: 'TOTAL_USE', icon: 'elec_cumu', title: 'report_total_5' },
} as const satisfies Record<string, AccumulateRow>;
export type AccumulateKey = keyof typeof ReportAccumulateType;
export interface AccumulateItem extends AccumulateRow {
  /** Undefined while it is not known. */
  value?: { value: string | null; unit: string; isValid: boolean };
}
