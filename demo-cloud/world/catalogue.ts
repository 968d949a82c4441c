import type { Device } from './devices';
import type { Equipment } from './history';
import { houses } from './houses';
import { between, household } from './loads';

/** Data about a device before it is sold. */
export interface Product
  extends Pick<Device, 'sn' | 'type' | 'name' | 'model' | 'productId' | 'brand'>,
    Pick<Partial<Device>, 'communicationMode' | 'source' | 'isHidden'> {
  /** Needed to add it to a house. */
  password?: string;
  /** Built-in gateway through which the device reports. */
  gateway?: Product;
  /** Devices that it finds once it is added. */
  behind?: Product[];
  /** Energy equipment of the device. Created anew for each house. */
  equipment?: () => Equipment;
  /** Objection of the service when someone adds the device. */
  objection?: 'addedByOther' | 'wrongRegion' | 'humanCheck';
  /** Result of the first set-up. The next one succeeds. */
  fate?: Fate;
}

export type Fate =
  | 'outOfRange'
  | 'silent'
  | 'wrongWifiPassword'
  /** Joins the Wi-Fi but does not reach the cloud. */
  | 'failsAfterWifi'
  /** The set-up succeeds, but the phone stays on the device's own Wi-Fi. */
  | 'keepsPhone';

/** Does not report until it is connected to Wi-Fi. */
const WIFI_ONLY = '2';
export const waitsForWifi = ({ communicationMode }: Product) => communicationMode === WIFI_ONLY;

const logger = (sn: string, rest: Partial<Product> = {}): Product => ({
  sn,
  type: 'COLLECTOR',
  name: 'Logger',
  model: 'LSW-5',
  productId: '0_1805_18',
  brand: 1,
  communicationMode: WIFI_ONLY,
  ...rest,
});

const partner = (sn: string, type: Device['type'], model: string, productId: string): Product => ({
  sn,
  type,
  name: '',
  model,
  productId,
  brand: 131,
  communicationMode: WIFI_ONLY,
});

/** Devices that are not in a house yet: serial numbers to try when adding one. */
export const stock: Product[] = [
  logger('1790000101', {
    behind: [
      {
        sn: '2612000101',
        type: 'INVERTER',
        name: 'Roof',
        model: 'H6-1P',
        productId: '0_5406_1',
        brand: 1,
        equipment: () => ({ panels: { kilowattPeak: 6, tilt: 32, azimuth: 185, limit: 6000 } }),
      },
      {
        sn: '2612000102',
        type: 'METER',
        name: 'Meter',
        model: 'VL1-H7-Q',
        productId: '0_5001_5',
        brand: 1,
        source: { part: 'grid' },
        equipment: () => ({ consumer: { habit: household(41, 2) } }),
      },
    ],
  }),
  logger('1790000202', { model: 'LSW-5B', password: 'Sunny123' }),
  logger('1790000303', { objection: 'addedByOther' }),
  logger('1790000404', { model: 'QMT-Mini 2', objection: 'wrongRegion' }),
  logger('1790000505', { objection: 'humanCheck' }),
  logger('1790000606', { model: 'LSW-5C', fate: 'outOfRange' }),
  logger('1790000707', { model: 'LSW-5C', fate: 'wrongWifiPassword' }),
  logger('1790000808', { model: 'LSW-5C', fate: 'silent' }),
  logger('1790000909', { model: 'LSW-5C', fate: 'failsAfterWifi' }),
  logger('1790001010', { fate: 'failsAfterWifi' }),
  logger('1790001111', { fate: 'keepsPhone' }),
  logger('1790001212', { model: 'LSG-3' }),
  /** Has the form of common bar codes. */
  logger('2612000101014'),
  /** A spare optimizer that can replace one on the roof. */
  {
    sn: '34990000417',
    type: 'OPTIMIZER',
    name: 'Spare optimizer',
    model: 'OP-450',
    productId: '0_3401_34',
    brand: 1,
  },
  {
    ...partner('ZN4200099001', 'SOCKET', 'ZN42', '28_F00C4_52'),
    equipment: () => ({ consumer: { habit: between(42, 19, 22.5, 90) } }),
  },
  { ...partner('TRQ300099002', 'METER', 'TRQ3', '28_A0503_5'), source: { part: 'grid' } },
  {
    ...partner('GX4T28099003', 'MICRO_STORAGE_IN_ONE', 'GX-4T-ZA-2800', '28_4848_48'),
    password: 'Sunny123',
    gateway: { ...partner('2801909003', 'COLLECTOR', 'GX-LINK', '28_1801_18'), isHidden: true },
    equipment: () => ({
      panels: { kilowattPeak: 0.86, tilt: 70, azimuth: 180, limit: 800 },
      battery: { capacity: 2800, power: 1200, reserve: 0.05 },
    }),
  },
];

/** Returns the house that already has the device. */
export const findOwner = (sn: string) =>
  houses.current.find(({ devices }) => devices.some((device) => device.sn === sn));

/** Returns the serial number under which a device reports: that of its built-in gateway, or its own. */
export function reporterOf(sn: string): string {
  const devices = findOwner(sn)?.devices ?? [];
  const device = devices.find((each) => each.sn === sn);
  return devices.find(({ id, isHidden }) => isHidden && id === device?.parentId)?.sn ?? sn;
}

export const findProduct = (sn: string): Product | undefined =>
  houses.current.flatMap(({ devices }) => devices).find((device) => device.sn === sn) ??
  stock.flatMap((product) => [product, ...(product.behind ?? [])]).find((product) => product.sn === sn);

interface Networking {
  /** 1 over its own Wi-Fi, 3 on the native screen, 4 over Bluetooth, 5 as a Bluetooth mesh. */
  networkingConfig: number;
  /** 1 over Wi-Fi, 2 over Bluetooth. */
  localCommMode: number;
  /** 1 if the device has its own password. */
  extend1: number;
  /** 1: 2.4 GHz, 2: 5 GHz as well. */
  wifiFrequency: number;
}

const BY_WIFI: Networking = { networkingConfig: 1, localCommMode: 1, extend1: 0, wifiFrequency: 1 };
const BY_BLUETOOTH: Networking = { networkingConfig: 4, localCommMode: 2, extend1: 1, wifiFrequency: 2 };

const WITHOUT_PASSWORD = { ...BY_BLUETOOTH, extend1: 0 };

const networking: Record<string, Networking> = {
  'LSW-5': BY_WIFI,
  'QMT-Mini 2': BY_WIFI,
  'LSW-5B': BY_BLUETOOTH,
  'LSW-5C': WITHOUT_PASSWORD,
  'LSG-3': { ...BY_WIFI, networkingConfig: 3 },
  ZN42: WITHOUT_PASSWORD,
  TRQ1: WITHOUT_PASSWORD,
  TRQ3: WITHOUT_PASSWORD,
  'GX-LINK': BY_BLUETOOTH,
  'GX-4T-ZA-2800': BY_BLUETOOTH,
};

export const networkingOf = ({ model }: Product): Partial<Networking> => networking[model] ?? {};
