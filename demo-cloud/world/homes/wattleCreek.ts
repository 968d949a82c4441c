import type { Device } from '../devices';
import { DEVICE_TYPES, type DeviceType } from '../deviceTypes';
import { createHistory } from '../history';
import { chance } from '../random';

const place = { latitude: -33.5538, longitude: 150.6689 };

/** The roofs of the winery, each with its inverter. */
export const roofs = [
  { name: 'Press house north', type: 'INVERTER', azimuth: 8, optimizers: 66 },
  { name: 'Barrel hall east', type: 'INVERTER', azimuth: 95, optimizers: 66 },
  { name: 'Barrel hall west', type: 'INVERTER', azimuth: 275, optimizers: 65 },
  { name: 'Machine shed', type: 'PCS', azimuth: 352, optimizers: 65 },
] as const;

/** A fig tree shades the last string of the barrel hall in the afternoon. */
const SHADED = { roof: 2, optimizers: 22 } as const;
export const TILT = 14;

const history = createHistory(
  {
    place,
    hasGrid: true,
    panels: [
      ...roofs.map(({ azimuth, optimizers }, roof) => ({
        kilowattPeak: (optimizers - (roof === SHADED.roof ? SHADED.optimizers : 0)) * 0.43,
        tilt: TILT,
        azimuth,
        limit: 25_000,
      })),
      {
        kilowattPeak: SHADED.optimizers * 0.43,
        tilt: TILT,
        azimuth: roofs[SHADED.roof].azimuth,
        limit: 25_000,
        tree: { from: 245, to: 318 },
      },
    ],
    batteries: [],
    consumers: [],
  },
  'Australia/Sydney',
  '2024-08-26',
);

const LOGGER = 200301;
const own = { brand: 1, state: 1, gatewayId: LOGGER } as const;

const inverters = roofs.map(({ name, type }, i): Device => {
  const isPcs = type === 'PCS';
  return {
    ...own,
    id: 200001 + i,
    sn: `24082600${11 + i}`,
    type,
    name,
    model: isPcs ? 'PCS-25' : 'S25-3P',
    productId: isPcs ? '0_5419_46' : '0_5425_1',
    source: { panels: i === SHADED.roof ? [i, roofs.length] : i },
  };
});

/** Modules differ slightly. */
const worth = (optimizer: number) => 0.975 + 0.05 * chance(41, optimizer);

/** Each optimizer's share of its string or roof. */
function sourceOf(roof: number, place: number) {
  const { optimizers: count } = roofs[roof]!;
  const shaded = roof === SHADED.roof ? count - SHADED.optimizers : count;
  const [first, end] = place < shaded ? [0, shaded] : [shaded, count];
  const together = Array.from({ length: end - first }, (_, i) => worth(roof * 100 + first + i));
  const sum = together.reduce((all, each) => all + each, 0);
  return { panels: first ? roofs.length : roof, share: worth(roof * 100 + place) / sum };
}

const optimizers = roofs.flatMap(({ name, optimizers: count }, roof) =>
  Array.from({ length: count }, (_, i): Device => {
    const place = String(i + 1).padStart(2, '0');
    return {
      ...own,
      id: 201000 + roof * 100 + i + 1,
      sn: `34${roof + 1}0${place}${String(7919 * (roof * 100 + i + 1)).slice(-5)}`,
      type: 'OPTIMIZER',
      name: `${name} ${place}`,
      model: 'OP-450',
      productId: '0_3401_34',
      parentId: 200001 + roof,
      source: sourceOf(roof, i),
      // One on each roof has an alarm.
      state: i === 11 ? 2 : 1,
    };
  }),
);

/** Other devices in the switch room, in the yard and on the roofs. */
const others: [DeviceType, string][] = [
  ['COLLECTOR', 'Switch room'],
  ['COLLECTOR', 'Barrel hall'],
  ['OPTIMIZER_CONCENTRATOR', 'Press house attic'],
  ['OPTIMIZER_CONCENTRATOR', 'Machine shed loft'],
  ['METER', 'Grid connection'],
  ['METER_READER', 'Meter panel'],
  ['WIRELESS_CT', 'Main feeder'],
  ['COMBINER_BOX', 'Press house strings'],
  ['WEATHER_STATION', 'Press house roof'],
  ['SMART_METER', 'Export meter'],
  ['SOLAR_TRACKING_CONTROLLER', 'Test row'],
  ['TYPE_RF_SUB_DEVICE', 'Gate sensor'],
  ['TYPE_OFF_GRID_INVERTER', 'Bore pump'],
  ['EPM', 'Export limiter'],
  ['DTU', 'Workshop'],
  ['REPEATER', 'Vineyard mast'],
  ['ELECTRIC_SOURCE', 'Control supply'],
  ['QUALITY_MONITOR', 'Feeder quality'],
  ['HARMONIC_METER', 'Feeder harmonics'],
  ['SMART_HOME', 'Tasting room'],
  ['FAN', 'Switch room fan'],
  ['WATER_PUMP', 'Dam pump'],
  ['HYBRID_POWER_SYSTEM_CABINET', 'Workshop cabinet'],
  ['GAS_METER', 'Kitchen gas'],
  ['BOX_TRANSFORMER', 'Road transformer'],
  ['SWITCHGEAR', 'Main switchgear'],
  ['OTHER_TYPE', 'Frost alarm'],
  ['DC_CONVERTER', 'Mast supply'],
  ['SURGE_PROTECTION', 'Press house surge'],
  ['MECD', 'Safety cut-off'],
  ['FLOW_METER_THERMOMETER', 'Cooling loop'],
  ['RELAY_BOX', 'Signal relay'],
  ['FEED_IN_LIMIT', 'Network operator'],
  ['SMART_TX', 'Yard transmitter'],
  // The module under the camera. All others are shown by their optimizers.
  ['PV_MODULE', 'Reference module'],
];

/** A winery in the hills that sells everything its roofs produce. */
export const wattleCreek = () => ({
  id: '1002',
  name: 'Wattle Creek',
  address: '48 Wattle Creek Road, Kurrajong NSW 2758',
  ...place,
  timezone: 'Australia/Sydney',
  powerMode: 'GRID',
  pvSystemGenerationType: 'ONLY_SALE',
  hasBattery: '0',
  gridInterconnectionType: 'DISTRIBUTED_FULLY',
  installedCapacity: '112.66',
  mergeElectricPrice: '0.085',
  currency: 'AUD',
  nmi: '4103862171',
  history,
  devices: [...inverters, ...optimizers, ...others.map(toDevice)].map((device) => ({ ...device })),
});

function toDevice([type, name]: [DeviceType, string], i: number): Device {
  const isGateway = type === 'COLLECTOR' || type === 'DTU';
  return {
    ...own,
    id: LOGGER + i,
    sn: `17${String(90211 + 613 * i).padStart(8, '0')}`,
    type,
    name,
    model: '',
    productId: `0_${String(9000 + i)}_${DEVICE_TYPES[type]}`,
    gatewayId: isGateway ? undefined : LOGGER,
    communicationMode: isGateway ? '3,4' : undefined,
    source: ['METER', 'SMART_METER'].includes(type) ? { part: 'grid' } : undefined,
  };
}
