import { PlantBatteryStatusType, PlantGridStatusType } from '../../../config/enums';
import { FlowItem, FlowLineType } from '../model/energyFlow';
import type { HouseKind } from '../model/kinds';
import type { HouseFlowItem, HouseRealtimeInfo } from '../model/live';

export type FlowKey = keyof typeof FlowItem;

/** What the diagram says of one item. */
export interface FlowValue {
  item: FlowKey;
  line: FlowLineType;
  /** Watts, never below 0: the line shows the direction. */
  power: number | null;
  /** Of a battery, in percent. */
  charge?: number | null;
}
type Reading = Omit<FlowValue, 'item'>;

const { NO_DATA, STATIC, TO_INVERTER, FROM_INVERTER } = FlowLineType;

const read = (power: number | null | undefined, flowing: FlowLineType): Reading =>
  power == null
    ? { power: null, line: NO_DATA }
    : { power: Math.abs(power), line: power > 0 ? flowing : STATIC };

/** Where a state tells the direction, the sign of the power does not. */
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

/** What the live record of a house tells; the other items come one by one. */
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

/** From left to right. What gives stands above the inverter, what takes below it. */
const TOP: FlowKey[] = ['SOLAR', 'MICRO_INVERTER', 'GENERATION', 'GRID'];
const BOTTOM: FlowKey[] = ['BATTERY', 'CONSUMPTION', 'UPS', 'SMARTLOAD'];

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
  /** Until it is known, the record itself tells what the house has. */
  kind?: HouseKind;
  live: HouseRealtimeInfo;
  /** Off for a record so old that its powers say nothing: the items stay, without values. */
  isCurrent?: boolean;
  /** Items that the house shows besides the usual ones; the last of a type counts. */
  extras?: HouseFlowItem[];
}

/** Above and below the inverter. */
export function getFlowRows({ kind, live, isCurrent = true, extras = [] }: FlowSource): FlowValue[][] {
  const readItem = (item: FlowKey): FlowValue[] => {
    const extra = extras.findLast(({ displayType }) => displayType === FlowItem[item].key);
    const reading = extra ? read(extra.displayVal, EXTRA_LINES[item] ?? STATIC) : READERS[item]?.(live);
    if (!reading) return [];
    const isMeasured = reading.power !== null || reading.charge != null;
    const isOfKind = kind !== undefined && KIND_ITEMS[kind].includes(item);
    // No answer tells of a generator: whoever has one measures it.
    const isFound = isMeasured && (!kind || item === 'GENERATION');
    if (extra ? extra.displayFlg !== 1 : !isOfKind && !isFound) return [];
    return [{ item, ...(isCurrent ? reading : { power: null, charge: null, line: NO_DATA }) }];
  };
  const top = TOP.flatMap(readItem);
  const bottom = BOTTOM.flatMap(readItem);
  // A house that only sells has nothing below: its grid takes that place.
  return bottom.length || top.length < 2 ? [top, bottom] : [top.slice(0, -1), top.slice(-1)];
}
