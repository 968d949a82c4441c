import { PlantBatteryStatusType, PlantGridStatusType } from '@/config/enums';
import type { HouseFlowItem, HouseRealtimeInfo } from '../live/model';
import type { HouseKind } from '../model/kinds';
import { FlowItem, FlowLineType } from './energyFlow';

export type FlowKey = keyof typeof FlowItem;

/** Values of one item in the diagram. */
export interface FlowValue {
  item: FlowKey;
  line: FlowLineType;
  /** Watts, never negative. The line shows the direction. */
  power: number | null;
  /** Percent, for batteries only. */
  charge?: number | null;
  /** The value is outdated although the diagram is not. */
  isOld?: boolean;
}
type Reading = Omit<FlowValue, 'item'>;

const { NO_DATA, STATIC, TO_INVERTER, FROM_INVERTER } = FlowLineType;

const read = (power: number | null | undefined, flowing: FlowLineType): Reading =>
  power == null
    ? { power: null, line: NO_DATA }
    : { power: Math.abs(power), line: power > 0 ? flowing : STATIC };

/** Ignores the sign of the power, for items whose state tells the direction. */
const readSize = (power: number | undefined, flowing: FlowLineType): Reading =>
  read(power === undefined ? null : Math.abs(power), flowing);

function readGrid({ wireStatus, gridPower, buyPower, wirePower }: HouseRealtimeInfo): Reading {
  switch (wireStatus) {
    case PlantGridStatusType.GRID_CONNECTED.key:
      return readSize(gridPower, FROM_INVERTER);
    case PlantGridStatusType.PURCHASE.key:
      return readSize(buyPower, TO_INVERTER);
    case PlantGridStatusType.STATIC.key:
      return readSize(wirePower, STATIC);
    default:
      return buyPower ? read(buyPower, TO_INVERTER) : read(gridPower ?? buyPower, FROM_INVERTER);
  }
}

const BATTERY_LINES: Record<string, FlowLineType | undefined> = {
  [PlantBatteryStatusType.CHARGE.key]: FROM_INVERTER,
  [PlantBatteryStatusType.DISCHARGE.key]: TO_INVERTER,
  [PlantBatteryStatusType.STATIC.key]: STATIC,
};
function readBattery(live: HouseRealtimeInfo): Reading {
  const { batteryStatus = '', batteryPower, batterySoc, chargePower, dischargePower } = live;
  const line = BATTERY_LINES[batteryStatus] ?? (dischargePower ? TO_INVERTER : FROM_INVERTER);
  return { ...readSize(batteryPower ?? (chargePower || dischargePower), line), charge: batterySoc ?? null };
}

/** Items that are read from the live record. All others arrive separately, as `extras`. */
const READERS: Partial<Record<FlowKey, (live: HouseRealtimeInfo) => Reading>> = {
  SOLAR: (live) => read(live.generationPower, TO_INVERTER),
  GENERATION: (live) => read(live.dynamoGenPower, TO_INVERTER),
  GRID: readGrid,
  BATTERY: readBattery,
  CONSUMPTION: (live) => read(live.usePower, FROM_INVERTER),
};

const EXTRA_LINES: Partial<Record<FlowKey, FlowLineType>> = {
  GENERATION: TO_INVERTER,
  MICRO_INVERTER: TO_INVERTER,
  UPS: FROM_INVERTER,
  SMARTLOAD: FROM_INVERTER,
};

/** Order from left to right: sources above the inverter, consumers below. */
const ROWS: Record<FlowKey, 'above' | 'below'> = {
  SOLAR: 'above',
  MICRO_INVERTER: 'above',
  GENERATION: 'above',
  GRID: 'above',
  BATTERY: 'below',
  CONSUMPTION: 'below',
  UPS: 'below',
  SMARTLOAD: 'below',
};
const ITEMS = Object.keys(ROWS) as FlowKey[];

const KIND_ITEMS: Record<HouseKind, FlowKey[]> = {
  BATTERY: ['GRID', 'BATTERY', 'CONSUMPTION'],
  GRID_ONLY: ['GRID', 'CONSUMPTION'],
  SOLAR_BATTERY: ['SOLAR', 'GRID', 'BATTERY', 'CONSUMPTION'],
  SOLAR: ['SOLAR', 'GRID', 'CONSUMPTION'],
  SOLAR_SALE: ['SOLAR', 'GRID'],
  OWN_SOLAR_BATTERY: ['SOLAR', 'GRID', 'BATTERY', 'CONSUMPTION'],
  OWN_SOLAR: ['SOLAR', 'GRID', 'CONSUMPTION'],
  GENERATOR: ['GENERATION', 'CONSUMPTION'],
  OFF_GRID: ['SOLAR', 'BATTERY', 'CONSUMPTION'],
};

export interface FlowSource {
  /** Without a kind the items are derived from the live record. */
  kind?: HouseKind;
  live: HouseRealtimeInfo;
  /** False for an outdated record: its items stay, without values. */
  isCurrent?: boolean;
  /** Further items of the house. If a type comes twice, the last one counts. */
  extras?: HouseFlowItem[];
  /** True if they are older than the live record. */
  areExtrasOld?: boolean;
}

/** Returns the items above and below the inverter. */
export function getFlowRows({
  kind,
  live,
  isCurrent = true,
  extras = [],
  areExtrasOld = false,
}: FlowSource): FlowValue[][] {
  const readItem = (item: FlowKey): FlowValue[] => {
    const extra = extras.findLast(({ displayType }) => displayType === FlowItem[item].key);
    const reading = extra ? read(extra.displayVal, EXTRA_LINES[item] ?? STATIC) : READERS[item]?.(live);
    if (!reading) return [];
    const isMeasured = reading.power !== null || reading.charge != null;
    const isOfKind = kind !== undefined && KIND_ITEMS[kind].includes(item);
    // The user is never asked about a generator, so a measured value is the only sign of one.
    const isFound = isMeasured && (!kind || item === 'GENERATION');
    if (extra ? extra.displayFlg !== 1 : !isOfKind && !isFound) return [];
    const shown = isCurrent ? reading : { power: null, charge: null, line: NO_DATA };
    return [{ item, ...shown, ...(extra && areExtrasOld && { isOld: true }) }];
  };
  const top = ITEMS.filter((item) => ROWS[item] === 'above').flatMap(readItem);
  const bottom = ITEMS.filter((item) => ROWS[item] === 'below').flatMap(readItem);
  // A house that only sells has no consumers. Its grid then moves below the inverter.
  return bottom.length || top.length < 2 ? [top, bottom] : [top.slice(0, -1), top.slice(-1)];
}
