import { now } from '../clock';
import { refuse } from '../route';
import { state } from '../state';
import type { Device, Source } from './devices';
import { roofs, TILT } from './homes/wattleCreek';
import { findHouse, type House } from './houses';

/** Devices on a roof plan: inverters, and modules that are known through optimizers and micro-inverters. */
export interface RoofDevice {
  id: number;
  sn: string;
  name: string;
  type: 'INVERTER' | 'MICRO_INVERTER' | 'PV_MODULE';
  source?: Source;
  productId: string;
  /** Inverter of a module. */
  parent?: Device;
  port?: number;
}

const KINDS: Partial<Record<Device['type'], RoofDevice['type']>> = {
  INVERTER: 'INVERTER',
  PCS: 'INVERTER',
  MICRO_INVERTER: 'MICRO_INVERTER',
};
const toModule = (id: number, sn: string, port: number, parent: Device, source?: Source): RoofDevice => ({
  id,
  sn,
  name: '',
  type: 'PV_MODULE',
  source,
  productId: '0_1600_16',
  parent,
  port,
});

const OPTIMIZED = 100_000;
/** The module below an optimizer. It has no serial number but that of the optimizer. */
export const moduleOf = ({ id, sn }: Device) => ({ id: id + OPTIMIZED, sn });

export const roofInverters = ({ devices }: House): RoofDevice[] =>
  devices.flatMap(({ type, ...device }) => (KINDS[type] ? [{ ...device, type: KINDS[type] }] : []));

export function modulesOf({ devices }: House, inverter: { id: number }): RoofDevice[] {
  const parent = devices.find(({ id }) => id === inverter.id)!;
  const { source, type, id, sn } = parent;
  if (type === 'MICRO_INVERTER' && source && 'panels' in source)
    return [source.panels]
      .flat()
      .map((panels, i) => toModule(id * 10 + i + 1, `${sn}${i + 1}`, i + 1, parent, { panels }));
  return devices
    .filter((device) => device.type === 'OPTIMIZER' && device.parentId === parent.id)
    .map((optimizer, i) => {
      const { id: moduleId, sn: moduleSn } = moduleOf(optimizer);
      return toModule(moduleId, moduleSn, i + 1, parent, optimizer.source);
    });
}

export const roofDevices = (house: House): RoofDevice[] => {
  const inverters = roofInverters(house);
  return [...inverters, ...inverters.flatMap((inverter) => modulesOf(house, inverter))];
};

// ---- Plans ----

export interface RoofItem {
  id: number;
  target: string;
  placeholderFlag: number;
  bindFlag: number;
  deviceId: number | null;
  deviceType: string | null;
  deviceIndex: number;
  xaxisIndex: number;
  yaxisIndex: number;
}
export interface RoofGroup {
  id: number;
  target: string;
  groupType: 'MODULE' | 'PARENT';
  xaxisIndex: number;
  yaxisIndex: number;
  rowNum: number;
  columnNum: number;
  installationAzimuthAngle: number;
  installationTiltAngle: number;
  installationDirection: string | null;
  items: RoofItem[];
}
export interface RoofPlan {
  id: number;
  lastModifiedDate: number;
  groups: RoofGroup[];
  /** Ids of places. */
  strings: { leader: number | null; items: number[] }[];
}

const lastId = state(() => 50_000);
export const giveId = () => {
  lastId.current += 1;
  return lastId.current;
};

const COLUMNS = 9;
const ROWS = 8;
const MODULE = { width: 48, height: 72 };
const STRING = 22;
/** Whether a place is taken by a skylight or vent. */
const isGap = (place: number, modules: number) => {
  const [column, row] = [place % COLUMNS, Math.floor(place / COLUMNS)];
  const isSkylight = (column === 3 || column === 4) && row > 1 && row < 5;
  return isSkylight || (modules < 66 && place === COLUMNS - 1);
};

function item(deviceIndex: number, place: number, device?: RoofDevice): RoofItem {
  const id = giveId();
  return {
    id,
    target: String(id),
    placeholderFlag: device ? 1 : 0,
    bindFlag: device ? 1 : 0,
    deviceId: device?.id ?? null,
    deviceType: device?.type ?? null,
    deviceIndex,
    xaxisIndex: (place % COLUMNS) + 1,
    yaxisIndex: Math.floor(place / COLUMNS) + 1,
  };
}

/** Strings run back and forth over the roof. */
function stringsOf(places: RoofItem[]): number[][] {
  const modules = places.filter(({ bindFlag }) => bindFlag);
  // The first and last strings have their full length. The one in the middle gets the rest.
  const last = modules.length - STRING;
  return [modules.slice(0, STRING), modules.slice(STRING, last), modules.slice(last)].map((string) =>
    string
      .map(({ id, xaxisIndex: x, yaxisIndex: y }) => ({ id, way: y * 100 + (y % 2 ? x : COLUMNS - x) }))
      .sort((a, b) => a.way - b.way)
      .map(({ id }) => id),
  );
}

/** The four roofs of the winery, each with its inverter below. */
function drawWinery(house: House): RoofPlan {
  const plan: RoofPlan = { id: 7001, lastModifiedDate: house.createdDate * 1000, groups: [], strings: [] };
  roofInverters(house).forEach((inverter, i) => {
    const x = (i % 2) * (COLUMNS * MODULE.width + 48);
    const y = Math.floor(i / 2) * (ROWS * MODULE.height + 140);
    const modules = modulesOf(house, inverter);
    const waiting = [...modules];
    const places = Array.from({ length: COLUMNS * ROWS }, (_, place) =>
      item(2 * i, place, isGap(place, modules.length) ? undefined : waiting.shift()),
    );
    const root = item(2 * i + 1, 0, inverter);
    const common = { target: '', installationDirection: 'VERTICAL' };
    const ids = [giveId(), giveId()] as const;
    plan.groups.push(
      {
        ...common,
        id: ids[0],
        groupType: 'MODULE',
        xaxisIndex: x,
        yaxisIndex: y,
        rowNum: ROWS,
        columnNum: COLUMNS,
        installationAzimuthAngle: roofs[i]!.azimuth,
        installationTiltAngle: TILT,
        items: places,
      },
      {
        ...common,
        id: ids[1],
        groupType: 'PARENT',
        xaxisIndex: x,
        yaxisIndex: y + ROWS * MODULE.height + 20,
        rowNum: 1,
        columnNum: 1,
        installationAzimuthAngle: 0,
        installationTiltAngle: 0,
        items: [root],
      },
    );
    plan.strings.push(...stringsOf(places).map((items) => ({ leader: root.id, items })));
  });
  return plan;
}

const plans = state(() => {
  const house = findHouse('1002');
  return new Map<string, RoofPlan>(house ? [[house.id, drawWinery(house)]] : []);
});

export const planOf = ({ id }: House): RoofPlan | undefined => plans.current.get(id);

/** Refuses to overwrite a plan that has been changed elsewhere meanwhile. */
export function checkVersion(house: House, lastModifiedDate: unknown): RoofPlan | undefined {
  const plan = planOf(house);
  if (plan && String(plan.lastModifiedDate) !== String(lastModifiedDate)) refuse(412, 'LAYOUT_HAS_CHANGED');
  return plan;
}

export function storePlan(house: House, plan: Omit<RoofPlan, 'lastModifiedDate'>): void {
  const before = planOf(house)?.lastModifiedDate ?? 0;
  plans.current.set(house.id, { ...plan, lastModifiedDate: Math.max(now(), before + 1) });
}
