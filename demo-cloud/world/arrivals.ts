import { findOwner, type Product, reporterOf, stock, waitsForWifi } from './catalogue';
import type { Device } from './devices';
import { connect, type House, place, wake } from './houses';

/** Returns the part of a product's data that the house knows. */
const unpack = ({ behind, gateway, equipment, password, objection, fate, ...device }: Product) => device;

/** Adds a new device to the house. It reports at once, or waits until it has a Wi-Fi. */
export function add(house: House, product: Product, links: Pick<Device, 'gatewayId' | 'parentId'> = {}) {
  const gateway = product.gateway && place(house, unpack(product.gateway));
  const ownLinks = gateway && { gatewayId: gateway.id, parentId: gateway.id };
  const device = { ...unpack(product), ...ownLinks, ...links };
  if (waitsForWifi(product) && !links.gatewayId) place(house, device);
  else addBehind(house, product, connect(house, device, product.equipment?.()));
}

function addBehind(house: House, { behind = [] }: Product, gateway: Device) {
  for (const each of behind) add(house, each, { gatewayId: gateway.id });
}

/** Connects a device to Wi-Fi: it starts to report, and finds the devices behind it. */
export function bringOnline(sn: string, network: Device['network']) {
  const house = findOwner(sn);
  if (!house) return;
  for (const device of house.devices.filter((each) => reporterOf(each.sn) === reporterOf(sn))) {
    device.network = network;
    if (device.state !== 0) continue;
    const product = stock.find((each) => each.sn === device.sn);
    wake(house, device, product?.equipment?.());
    if (product) addBehind(house, product, device);
  }
}
