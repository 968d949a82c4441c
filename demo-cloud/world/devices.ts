import type { DeviceType } from './deviceTypes';
import type { Flows } from './plant';

/** 0 still connecting, 1 online, 2 online with a fault, 3 offline. */
export type DeviceState = 0 | 1 | 2 | 3;

/** Role of a device in the energy of its house. */
export type Source =
  | { panels: number | number[]; share?: number }
  | { consumer: number }
  | { part: 'grid' | 'house' }
  /** A battery, or a unit with its own panels. */
  | { battery: number; inputs?: number[] };

export interface Device {
  id: number;
  sn: string;
  type: DeviceType;
  name: string;
  model: string;
  productId: string;
  /** 1 own brand, 131 partner. */
  brand: 1 | 131;
  state: DeviceState;
  /** Epoch seconds of the first report, for devices that were added since the demo began. */
  firstHeard?: number;
  /** Epoch seconds of the last report, for offline devices. */
  silentSince?: number;
  isNew?: boolean;
  gatewayId?: number;
  parentId?: number;
  /** For gateways. 1: GPRS, 2: Wi-Fi, 3: Ethernet, 4: 4G. */
  communicationMode?: string;
  /** For gateways: the Wi-Fi to join, and whether mobile data are allowed. */
  network?: { wifi: string; isMobile: boolean };
  source?: Source;
  /** Built into another device. Can be reached, but is in no list. */
  isHidden?: boolean;
}

/** Returns the device's part of the flows. Charging a battery and feeding the grid are negative. */
export function partOf(flows: Flows, source: Source | undefined): number {
  if (!source) return 0;
  if ('battery' in source)
    return (flows.discharges[source.battery] ?? 0) - (flows.charges[source.battery] ?? 0);
  if ('panels' in source) {
    const { panels, share = 1 } = source;
    return [panels].flat().reduce((sum, each) => sum + (flows.panels[each] ?? 0), 0) * share;
  }
  if ('consumer' in source) return flows.consumers[source.consumer] ?? 0;
  return source.part === 'grid' ? flows.buy - flows.feed : flows.use;
}

/** A partner's meter or socket can be linked to a battery unit of the same brand. */
export const isLinkable = ({ type, brand }: Pick<Device, 'type' | 'brand'>) =>
  brand === 131 && (type === 'METER' || type === 'SOCKET');

/** Linked devices keep their own connection to the cloud. */
export const hasNetwork = (device: Device) =>
  !device.gatewayId || (isLinkable(device) && device.parentId !== undefined);

const CONTROLLED: DeviceType[] = ['INVERTER', 'MICRO_INVERTER', 'PCS', 'BATTERY'];

/** Whether devices of its kind can be set from afar at all. */
export const isControlled = ({ type }: Device) => CONTROLLED.includes(type);
/** Whether its settings can be changed from afar now. */
export const takesOrders = (device: Device) => isControlled(device) && device.state !== 3;
