import { setTimeout } from 'node:timers/promises';
import { DateTime } from 'luxon';
import { now } from '../clock';
import { areasAt } from '../places/areas';
import { refuse } from '../route';
import { state } from '../state';
import type { Device } from './devices';
import { createHistory, type Equipment, type History } from './history';
import { lindenweg } from './homes/lindenweg';
import { millHouse } from './homes/millHouse';
import { teaCabin } from './homes/teaCabin';
import { wattleCreek } from './homes/wattleCreek';

export interface Region {
  nationId: string;
  level1: string | null;
  level2: string | null;
  level3: string | null;
  level4: string | null;
  level5: string | null;
  timezone: string;
}

export interface House {
  id: string;
  name: string;
  type: string;
  address: string;
  latitude: number;
  longitude: number;
  /** True if nobody has set the position yet. Sun and weather are then those of the region's centre. */
  isUnplaced?: boolean;
  region: Region;
  powerMode: string;
  pvSystemGenerationType: string;
  hasBattery: string | null;
  gridInterconnectionType: string;
  /** kWp. */
  installedCapacity: string;
  nmi: string;
  /** Revenue of one kWh. */
  mergeElectricPrice: string | null;
  currency: string;
  createdBy: string;
  /** Epoch seconds. */
  createdDate: number;
  lastModifiedDate: number;
  startOperatingTime: number;
  /** Whether businesses without a relation are kept out. */
  authOpen: boolean;
  devices: Device[];
  /** Undefined until something in the house has reported. */
  history?: History;
}

const seconds = () => Math.floor(now() / 1000);

function regionAt(latitude: number, longitude: number, timezone: string): Region {
  const [nation, ...levels] = areasAt(latitude, longitude).reverse();
  const id = (level: number) => levels[level]?.id ?? null;
  return {
    nationId: nation!.id,
    level1: id(0),
    level2: id(1),
    level3: id(2),
    level4: id(3),
    level5: id(4),
    timezone,
  };
}

type Home = Pick<
  House,
  | 'id'
  | 'name'
  | 'address'
  | 'latitude'
  | 'longitude'
  | 'powerMode'
  | 'pvSystemGenerationType'
  | 'hasBattery'
  | 'gridInterconnectionType'
  | 'installedCapacity'
  | 'mergeElectricPrice'
  | 'currency'
  | 'devices'
  | 'history'
> & { timezone: string; nmi?: string };

function build({ timezone, ...home }: Home): House {
  home.history?.restart();
  const since = home.history?.calendar.at(0).start ?? seconds() - 8 * 86400;
  return {
    nmi: '',
    ...home,
    type: 'HOUSE_ROOF',
    region: regionAt(home.latitude, home.longitude, timezone),
    createdBy: '20001',
    createdDate: since,
    lastModifiedDate: since,
    startOperatingTime: since,
    authOpen: true,
  };
}

export const houses = state((): House[] => [lindenweg(), wattleCreek(), teaCabin(), millHouse()].map(build));

/** Calculates the past in small steps while there are no requests, so that totals are ready when needed. */
export async function prepareHistories() {
  while (houses.current.some(({ history }) => history?.prepare(seconds())))
    await setTimeout(5, undefined, { ref: false });
}

export const findHouse = (id: string) => houses.current.find((house) => house.id === id);

/** Refuses an id that no device of any house has. */
export function findDevice(id: string, refusal = 'DEVICE_NOT_FOUND'): { house: House; device: Device } {
  for (const house of houses.current) {
    const device = house.devices.find((each) => String(each.id) === id);
    if (device) return { house, device };
  }
  return refuse(412, refusal);
}

const shown = ({ devices }: House) => devices.filter(({ isHidden }) => !isHidden);

export function networkStatus(house: House) {
  const devices = shown(house);
  const silent = devices.filter(({ state: each }) => each === 3);
  if (!devices.length) return 'NO_DEVICE';
  if (!silent.length) return 'NORMAL';
  return silent.length === devices.length ? 'ALL_OFFLINE' : 'PARTIAL_OFFLINE';
}

/** Days since the house was commissioned, including today. */
export function runningDays({ startOperatingTime, region: { timezone: zone } }: House): number {
  const [first, today] = [startOperatingTime, seconds()].map((time) =>
    DateTime.fromSeconds(time, { zone }).startOf('day'),
  );
  return Math.max(0, Math.round(today!.diff(first!, 'days').days) + 1);
}

type NewHouse = Omit<
  House,
  'id' | 'createdBy' | 'createdDate' | 'lastModifiedDate' | 'authOpen' | 'devices' | 'history'
>;

export function createHouse(createdBy: string, values: NewHouse): House {
  const house: House = {
    ...values,
    id: String(1 + Math.max(...houses.current.map(({ id }) => Number(id)))),
    createdBy,
    createdDate: seconds(),
    lastModifiedDate: seconds(),
    authOpen: false,
    devices: [],
  };
  houses.current.push(house);
  return house;
}

export function changeHouse(house: House, values: Partial<House>) {
  const zone = values.region?.timezone;
  if (house.history && zone && zone !== house.region.timezone) {
    const { year, month, day } = house.history.calendar.at(0);
    const since = new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 10);
    house.history = createHistory(house.history.plant, zone, since);
  }
  Object.assign(house, values, { lastModifiedDate: seconds() });
}

/** A house starts to have a history with its first device. */
function startHistory({ latitude, longitude, powerMode, region }: House) {
  const today = DateTime.fromSeconds(seconds(), { zone: region.timezone }).toISODate()!;
  const plant = {
    place: { latitude, longitude },
    hasGrid: powerMode === 'GRID',
    panels: [],
    consumers: [],
    batteries: [],
  };
  return createHistory(plant, region.timezone, today);
}

const lastDevice = state(() => 900_000);

type NewDevice = Omit<Device, 'id' | 'state'>;

/** Adds a new device to the house and returns its record. It does not report yet. */
export function place(house: House, device: NewDevice): Device {
  lastDevice.current += 1;
  const placed: Device = { ...device, id: lastDevice.current, state: 0, isNew: true };
  house.devices.push(placed);
  return placed;
}

/** The device starts to report, and its equipment takes part in the house's energy. */
export function wake(house: House, device: Device, equipment?: Equipment): Device {
  house.history ??= startHistory(house);
  if (equipment) {
    const { panels, consumer, battery } = house.history.install(equipment, seconds());
    const own = equipment.panels ? { panels } : { consumer };
    device.source ??= equipment.battery ? { battery, inputs: equipment.panels && [panels] } : own;
  }
  device.state = 1;
  device.firstHeard = seconds();
  return device;
}

/** Adds a device that reports at once. */
export const connect = (house: House, device: NewDevice, equipment?: Equipment): Device =>
  wake(house, place(house, device), equipment);

/** The parts of the plant that belong to a device. */
export function plantParts({ history }: House, { source }: Device) {
  if (!history || !source) return [];
  const { panels, consumers, batteries } = history.plant;
  if ('battery' in source)
    return [batteries[source.battery], ...(source.inputs ?? []).map((each) => panels[each])];
  if ('panels' in source) return source.share ? [] : [source.panels].flat().map((each) => panels[each]);
  if ('consumer' in source) return [consumers[source.consumer]];
  return [];
}

/** Removes devices from the house. Their energy stays in its history. */
export function disconnect(house: House, isGone: (device: Device) => boolean) {
  for (const device of house.devices.filter(isGone)) {
    for (const part of plantParts(house, device)) if (part) house.history?.turn(part, false, seconds());
  }
  house.devices = house.devices.filter((device) => !isGone(device));
}
