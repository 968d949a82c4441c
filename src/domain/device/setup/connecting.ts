/** Devices that have been given a network since the app started. Until they report, they are on their way. */
const connecting = new Set<string | null>();

export const markConnecting = (deviceSn: string): void => void connecting.add(deviceSn);

/** A device that reports through a built-in gateway may have been set up under either serial number. */
export const checkIsConnecting = (device: { deviceSn: string | null; gatewaySn: string | null }): boolean =>
  connecting.has(device.deviceSn) || connecting.has(device.gatewaySn);
