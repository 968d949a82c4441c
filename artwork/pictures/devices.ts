/*
 * Puts each device drawing in the middle of an 80 by 80 square, so that all of them line up in a
 * list. `type` takes a function from colours to a shape and calls it only when the picture is
 * drawn.
 */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import * as device from '../shapes/devices';
import { centre, type Shape } from '../svg';

/** Picture of a device type, for lists and for the head of its screen. */
const type = (draw: (c: Colours) => Shape) => ({
  size: [80, 80] as const,
  draw: (c: Colours) => centre(draw(c), 40, 40),
});

/**
 * `socket` is called here because it returns the drawing function, while the other entries pass
 * theirs directly.
 */
export const devices: Pictures = {
  device_inverter: type(device.inverter),
  device_mirco_inverter: type(device.microInverter),
  device_battery: type(device.battery),
  device_meter: type(device.meter),
  device_logger: type(device.logger),
  device_optimizer: type(device.optimizer),
  device_pv_module: type(device.panel),
  device_socket: type(device.socket()),
  device_charging_station: type(device.charger),
  device_meter_reader: type(device.meterReader),
  device_micro_storage: type(device.microStorage),
  device_optimizer_concentrator: type(device.concentrator),
  device_pcs: type(device.powerCabinet),
  device_other: type(device.anyDevice),
};
