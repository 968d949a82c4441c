import { now } from '../clock';
import { state } from '../state';
import type { Device } from './devices';
import type { House } from './houses';
import { type Order, orderStatus, placeOrder } from './orders';
import type { HourPlan, WeekPlan } from './plant';
import { skyAround } from './sky';

/** Saved strategies of a battery unit: one for each type and mode. */
export interface Strategy {
  type: string;
  mode: string;
  strategy: Record<string, unknown>;
}
interface Period {
  type?: string;
  startTime?: string;
  endTime?: string;
  generationPower?: string | number;
  power?: string | number;
}
interface DayEntry {
  dayOfWeek: number;
  details?: Period[] | null;
}

const published = state(() => new Map<number, Strategy>());
const records = state((): { id: string; order: Order }[] => []);

const keyOf = ({ id }: Pick<Device, 'id'>, type: string, mode: string) => `${id} ${type} ${mode}`;

/** Demand of the cabin, as its owner has entered it: the factory setting. */
const cabinDemand: Strategy = {
  type: 'ELECTRICITY_DEMAND',
  mode: 'CUSTOM',
  strategy: {
    type: 'ELECTRICITY_DEMAND',
    details: [
      { type: 'HIGH', power: 300, periodList: [{ startTime: '17:00', endTime: '24:00' }] },
      { type: 'MIDDLE', power: 200, periodList: [{ startTime: '06:00', endTime: '17:00' }] },
      { type: 'LOW', power: 100, periodList: [{ startTime: '00:00', endTime: '06:00' }] },
    ],
  },
};
const saved = state(
  () =>
    new Map<string, Strategy & { at: number }>([
      [keyOf({ id: 300101 }, cabinDemand.type, cabinDemand.mode), { ...cabinDemand, at: 0 }],
    ]),
);

export const findStrategy = (device: Device, type: string, mode: string) =>
  saved.current.get(keyOf(device, type, mode));

/** Returns the strategy of this type that was saved last, in either mode. */
export const findLastStrategy = (device: Device, type: string) =>
  ['CUSTOM', 'INTELLIGENT']
    .flatMap((mode) => findStrategy(device, type, mode) ?? [])
    .sort((a, b) => b.at - a.at)[0];

export function saveStrategy(device: Device, strategy: Strategy): void {
  saved.current.set(keyOf(device, strategy.type, strategy.mode), { ...strategy, at: now() });
}

export const activeStrategy = (device: Device): Strategy =>
  published.current.get(device.id) ?? { type: 'PERSONAL_USE', mode: 'CUSTOM', strategy: {} };

export const orderOfRecord = (recordId: string) => {
  const order = records.current.find(({ id }) => id === recordId)?.order;
  const status = { 0: 'IN_PROGRESS', 100: 'IN_PROGRESS', 500: 'FAILED', 666: 'SUCCESS' } as const;
  return order && { id: recordId, status: status[orderStatus(order)] };
};

// ---- Plans ----

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const REST: HourPlan = { does: 'rest', power: 0 };
const DOES: Record<string, HourPlan['does']> = { CHARGING: 'charge', DISCHARGE: 'discharge' };

const toHour = (time = '') => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return hour + minute / 60;
};

/** Returns the task of the unit for each hour of a day: the one that fills most of the hour. */
function toHours(details: Period[]): HourPlan[] {
  return HOURS.map((hour) => {
    const period = details.find(
      ({ startTime, endTime }) => toHour(startTime) <= hour + 0.5 && hour + 0.5 < toHour(endTime),
    );
    const does = DOES[period?.type ?? ''];
    return does ? { does, power: Number(period?.generationPower ?? period?.power ?? 800) } : REST;
  });
}

/** Weekdays are 1 for Monday to 7 for Sunday here, but start with 0 for Sunday in the simulation. */
function toWeek(entries: DayEntry[], isEveryDay: boolean): WeekPlan {
  return HOURS.slice(0, 7).map((weekday) => {
    const entry =
      entries.find(({ dayOfWeek }) => dayOfWeek % 7 === weekday) ?? (isEveryDay ? entries[0] : undefined);
    return toHours(entry?.details ?? []);
  });
}

const batteryOf = (house: House, { source }: Device) =>
  source && 'battery' in source ? house.history?.plant.batteries[source.battery] : undefined;

/** Returns the hours of the plan that the unit follows on the day of a time. */
export function plannedHours(house: House, device: Device, time: number): HourPlan[] {
  const told = batteryOf(house, device)?.told?.findLast((each) => each.at <= time && each.plan !== undefined);
  const { calendar } = house.history!;
  return told?.plan?.[calendar.at(calendar.indexOf(time)).weekday] ?? HOURS.map(() => REST);
}

const STATES = { rest: '1000', charge: '1001', discharge: '1002' };
export const planSettings = (hours: HourPlan[]): Record<string, string> =>
  Object.fromEntries(
    hours.flatMap(({ does, power }, hour) => [
      [String(25500 + hour), STATES[does]],
      [String(25524 + hour), String(power)],
    ]),
  );

/**
 * Suggests a plan for a day by its weather: the battery is charged by solar power or during cheap hours at
 * night.
 */
export function proposeDay(house: House, date: string): Period[] {
  const noon = Date.parse(`${date}T12:00Z`) / 1000;
  const isBright = skyAround(house, noon).lightAt(noon).thickness < 0.55;
  const charging = isBright ? ['10:00', '15:00'] : ['02:00', '05:00'];
  const period = (type: string, startTime: string, endTime: string, power?: string) => ({
    type,
    startTime,
    endTime,
    ...(power && { generationPower: power }),
  });
  const [from = '', to = ''] = charging;
  return [
    ...(from > '00:00' ? [period('STATIC', '00:00', from)] : []),
    period('CHARGING', from, to, isBright ? '900' : '1200'),
    period('STATIC', to, '18:00'),
    period('DISCHARGE', '18:00', '23:00', '600'),
    period('STATIC', '23:00', '24:00'),
  ];
}

// ---- What a unit makes of it ----

interface Demand {
  power?: string | number;
  periodList?: Period[];
}
const demandSettings = (levels: Demand[]) =>
  Object.fromEntries(
    HOURS.map((hour) => {
      const level = levels.find(({ periodList = [] }) =>
        periodList.some(({ startTime, endTime }) => {
          const [from, to] = [toHour(startTime), toHour(endTime)];
          return from < to ? from <= hour && hour < to : hour >= from || hour < to;
        }),
      );
      return [String(26000 + 2 * hour), String(level?.power ?? 0)];
    }),
  );

const QUICK_REFRESH_MS = 2 * 60_000;
const ofPlan = (hours: HourPlan[]) => ({ 7106: '1001', ...planSettings(hours) });

/** Returns the device settings that a strategy changes. */
function toSettings({ type, strategy }: Strategy, today: HourPlan[]): Record<string, string> {
  switch (type) {
    case 'PERSONAL_USE':
      return { 7106: '1002', ...planSettings(HOURS.map(() => REST)) };
    case 'PORTABLE_OUTDOOR':
      return { 7101: '1001' };
    case 'EMERGENCY_POWER':
      return { 6105: String(strategy['reservePower']) };
    case 'QUICK_REFRESH':
      return { 7155: '1000' };
    case 'OUTPUT_SOURCE':
      return { 7154: String(1000 + Number(strategy['policyMode'])) };
    case 'ELECTRICITY_DEMAND':
      return demandSettings((strategy['details'] as Demand[]) ?? []);
    default:
      return ofPlan(today);
  }
}

const MODES = ['PERSONAL_USE', 'ELEC_COST', 'MIXED_OPTIMIZATION', 'PORTABLE_OUTDOOR'];

/** Sends a saved strategy to the unit, which carries it out later or refuses it. */
export function publishStrategy(house: House, device: Device, { type, mode, strategy }: Strategy): string {
  const entries = (strategy['cutTopStrategyList'] as DayEntry[] | undefined) ?? [];
  const isPlan = type === 'ELEC_COST' || type === 'MIXED_OPTIMIZATION';
  const week = isPlan ? toWeek(entries, mode === 'INTELLIGENT') : null;
  // A house without reports has no calendar yet.
  const calendar = house.history?.calendar;
  const today = calendar && week?.[calendar.at(calendar.indexOf(now() / 1000)).weekday];
  const settings = toSettings({ type, mode, strategy }, today ?? []);
  const lasts = type === 'QUICK_REFRESH' ? QUICK_REFRESH_MS : undefined;
  const order = placeOrder(house, device, type, settings, lasts);
  const battery = batteryOf(house, device);
  const isDone = !order.isRefused && Number.isFinite(order.ends);
  if (battery && isDone) {
    const reserve = type === 'EMERGENCY_POWER' ? Number(strategy['reservePower']) / 100 : undefined;
    const plan = MODES.includes(type) ? week : undefined;
    if (reserve !== undefined || plan !== undefined)
      house.history?.tell(battery, { reserve, plan }, order.ends / 1000);
  }
  if (isDone && MODES.includes(type)) published.current.set(device.id, { type, mode, strategy });
  const id = String(70_001 + records.current.length);
  records.current.push({ id, order });
  return id;
}
