import type { TextKey } from '@/core/i18n';
import type { OrderInfo } from '../orders/model';

/** Direction in which a current transformer is clamped around its wire. */
export const MeterDirectionType = {
  FORWARD: { key: 'FORWARD', title: 'meter_direction_type_1' },
  BACKWARD: { key: 'BACKWARD', title: 'meter_direction_type_2' },
  NONE: { key: '', title: '' },
} as const;
type MeterDirection = (typeof MeterDirectionType)[keyof typeof MeterDirectionType];

/** Number of current transformers in a meter. */
export const MeterCtType = {
  CT0: { key: 'CT0', title: '', count: 0 },
  CT1: { key: 'CT1', title: 'CT1', count: 1 },
  CT3: { key: 'CT3', title: 'CT1 ｜ CT2 ｜ CT3', count: 3 },
  CT6: { key: 'CT6', title: 'CT1 ｜ CT2 ｜ CT3 ｜ CT4 ｜ CT5 ｜ CT6', count: 6 },
} as const;
export type MeterCt = (typeof MeterCtType)[keyof typeof MeterCtType];

export const MeterSystemType = {
  SINGLE_PHASE: { key: 'SINGLE_PHASE', title: 'meter_system_type_1' },
  THREE_PHASE: { key: 'THREE_PHASE', title: 'meter_system_type_2' },
} as const;
type MeterSystem = (typeof MeterSystemType)[keyof typeof MeterSystemType];

/** What a current transformer measures, and its usual direction there. */
export const MeterPositionType = {
  NONE: { key: '', title: 'meter_position_type_0', direction: MeterDirectionType.NONE },
  GENERATION: {
    key: 'GENERATION',
    title: 'meter_position_type_1',
    direction: MeterDirectionType.FORWARD,
  },
  CONSUMPTION: {
    key: 'CONSUMPTION',
    title: 'meter_position_type_2',
    direction: MeterDirectionType.FORWARD,
  },
  /** Grid connection. */
  UTILITY: { key: 'UTILITY', title: 'meter_position_type_3', direction: MeterDirectionType.BACKWARD },
  BATTERY: { key: 'BATTERY', title: 'meter_position_type_4', direction: MeterDirectionType.FORWARD },
} as const;
export type MeterPositionRow = (typeof MeterPositionType)[keyof typeof MeterPositionType];

export const MeterConfigStatusType = {
  CONFIGURED: { key: 1, title: 'meter_status_1', color: 'meterConfigedColor' },
  NONE: { key: 0, title: 'meter_status_2', color: 'meterConfigNoneColor' },
} as const;

/** Direction of the power at the meter. */
export const FLOW_DIRECTION = {
  UNKNOW: 'unknow',
  STATIC: 'static',
  /** Feeding in. */
  GRID: 'grid',
  /** Buying. */
  PURCHASING: 'purchasing',
} as const;
export type FlowDirection = (typeof FLOW_DIRECTION)[keyof typeof FLOW_DIRECTION];

/** Field codes of a meter. */
export const TABLE_KEY = {
  GRID_POWER: 'Pt1',
  FLOW_DIRECTION: '14609',
  DAY_ELEC_BUY_VALUE: 'Etdy_pos1',
  DAY_ELEC_SELL_VALUE: 'Etdy_neg1',
  SWITCH_QUICK_REFRESH: '7155',
  PHASE_A_STATUS: '14634',
  PHASE_A_GRID_POWER: '2089',
  PHASE_A_DAY_ELEC_BUY_VALUE: 'Etdy_pos_CT1',
  PHASE_A_DAY_ELEC_SELL_VALUE: 'Etdy_neg_CT1',
  PAHSE_A_ELEC_CURRENT: '2086',
  PHASE_A_VOLTAGE: '2083',
  PHASE_B_STATUS: '14635',
  PHASE_B_GRID_POWER: '2090',
  PHASE_B_DAY_ELEC_BUY_VALUE: 'Etdy_pos_CT2',
  PHASE_B_DAY_ELEC_SELL_VALUE: 'Etdy_neg_CT2',
  PAHSE_B_ELEC_CURRENT: '2087',
  PHASE_B_VOLTAGE: '2084',
  PHASE_C_STATUS: '14636',
  PHASE_C_GRID_POWER: '2091',
  PHASE_C_DAY_ELEC_BUY_VALUE: 'Etdy_pos_CT3',
  PHASE_C_DAY_ELEC_SELL_VALUE: 'Etdy_neg_CT3',
  PAHSE_C_ELEC_CURRENT: '2088',
  PHASE_C_VOLTAGE: '2085',
} as const;

type PhaseValues<Phase extends string> = Record<
  | `phase${Phase}GridPower`
  | `phase${Phase}DayElecBuyValue`
  | `phase${Phase}DayElecSellValue`
  | `phase${Phase}Current`
  | `phase${Phase}Voltage`,
  number | null
> &
  Record<`phase${Phase}FlowDirection`, FlowDirection | null>;

/** Values of a meter. Powers keep their sign; values that it did not report are null. */
export type MeterValues = {
  gridPower: number | null;
  flowDirection: FlowDirection | null;
  dayElecBuyValue: number | null;
  dayElecSellValue: number | null;
} & PhaseValues<'A' | 'B' | 'C'>;
/** Sums of the day. Pushed records lack them. */
export type DaySum = Extract<keyof MeterValues, `dayElec${string}` | `phase${string}DayElec${string}`>;
export type SmartMeterFormattedInfo = OrderInfo & MeterValues;

// ---- Configuration of the current transformers ----

export interface MeterPosition {
  key: string;
  title: TextKey;
  direction: MeterDirection;
}
/** One current transformer, or a three-phase group of them. */
export interface MeterCtData {
  name: string;
  position: MeterPosition;
  /** Only for three-phase groups. */
  currentRatio?: { in: string | number | null; out: string | number | null };
}

/** Configuration as the service stores it. */
export interface MeterConfig {
  type: string;
  ct1?: SavedCt;
  ct2?: SavedCt;
  ct3?: SavedCt;
  ct4?: SavedCt;
  ct5?: SavedCt;
  ct6?: SavedCt;
  currentRatioIn?: string | number | null;
  currentRatioOut?: string | number | null;
  currentRatioIn2?: string | number | null;
  currentRatioOut2?: string | number | null;
}
/** The same for any meter, even one that was never configured. */
export type MeterConfigState = Partial<MeterConfig> & { isConfiged: boolean };
export type SavedCt = { direction: string | null; purpose: string | null } | null;

/** Systems and transformers that the meter supports. */
export interface MeterSpecification {
  /** Key of a `MeterCtType`. */
  ctSpec: string;
  /** Keys of `MeterSystemType`. */
  meterType: string[];
  defaultType: string;
}

export interface MeterConfigPageData {
  supportedSystemType: MeterSystem[];
  ctType: MeterCt;
  /** Contains both lists, so that the page can switch between the systems. */
  configuration: {
    systemType: string;
    singlePhaseCtDataList: MeterCtData[];
    threePhaseCtDataList: MeterCtData[];
  };
}

/** The saved configuration, for display. */
export type MeterConfiguredInfo =
  | { isCofigured: false }
  | { isCofigured: boolean; systemType: string; maxCtCount: number; ctList: MeterCtData[] };
