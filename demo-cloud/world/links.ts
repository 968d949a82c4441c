import { add } from './arrivals';
import { findProduct, stock } from './catalogue';
import { type Device, isLinkable } from './devices';
import type { House } from './houses';

/** A device without a unit names itself as its gateway. */
export const gatewayIdOf = (device: Device) =>
  device.gatewayId ?? (isLinkable(device) ? device.id : undefined);

export const unitOf = (house: House, device: Device) =>
  device.type === 'MICRO_STORAGE_IN_ONE'
    ? device
    : house.devices.find(({ id, type }) => id === device.parentId && type === 'MICRO_STORAGE_IN_ONE');

export const linkedTo = (house: House, unit: Device) =>
  house.devices.filter((device) => isLinkable(device) && device.parentId === unit.id);

/** Devices that a unit can find: those in the house, and new ones next to it. */
export const nearby = (house: House) =>
  [...house.devices, ...stock]
    .filter(isLinkable)
    .filter(({ sn }, i, all) => all.findIndex((each) => each.sn === sn) === i)
    .map(({ sn, productId }) => ({ sn, product: productId }));

/** Links exactly these devices to the unit. New ones join the house. */
export function link(house: House, unit: Device, serials: string[]) {
  for (const device of linkedTo(house, unit))
    if (!serials.includes(device.sn)) Object.assign(device, { parentId: undefined, gatewayId: undefined });
  for (const sn of serials) {
    const known = house.devices.find((device) => device.sn === sn);
    const product = findProduct(sn);
    const links = { parentId: unit.id, gatewayId: unit.gatewayId ?? unit.id };
    if (known) Object.assign(known, links);
    else if (product && isLinkable(product)) add(house, product, links);
  }
}
