import type { AppDispatch } from '../../../store/state';
import { endNoNetwork } from '../slice';

/** Devices that were connected since the app started and have not reported yet. */
const connecting = new Set<string | null>();

export const markConnecting = (deviceSn: string) => (dispatch: AppDispatch) => {
  connecting.add(deviceSn);
  dispatch(endNoNetwork(deviceSn));
};

/** A device with a built-in gateway may have been set up under either serial number. */
export const checkIsConnecting = (device: { deviceSn: string | null; gatewaySn: string | null }): boolean =>
  connecting.has(device.deviceSn) || connecting.has(device.gatewaySn);
