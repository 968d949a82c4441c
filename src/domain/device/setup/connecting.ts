import { readStored, StorageUtil } from '../../../core/storage';
import { toNumber, toRecord } from '../../../core/values/json';
import type { AppDispatch, RootState } from '../../../store/state';
import { type BehindGateway, getSetUpSerials } from '../model/gateways';
import { endNoNetwork } from '../slice';

const KEY = 'connectingDevices';
/** A device that has not reported by then needs another set-up. */
const PATIENCE_MS = 60 * 60_000;

/** Serial numbers of devices that were given a network, with the time in ms. */
const connecting = new Map<string, number>();

async function recall(): Promise<void> {
  const stored = await readStored(KEY, toRecord);
  for (const [deviceSn, time] of Object.entries(stored)) connecting.set(deviceSn, toNumber(time) ?? 0);
}
let recalled: Promise<void> | undefined;
/** Devices may need some minutes for their first report, and the app may be restarted meanwhile. */
export const recallConnecting = (): Promise<void> => {
  recalled ??= recall();
  return recalled;
};

export const markConnecting = (deviceSn: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  connecting.set(deviceSn, Date.now());
  const recent = [...connecting].filter(([, time]) => Date.now() - time < PATIENCE_MS);
  void StorageUtil.saveDataAsync(KEY, Object.fromEntries(recent));
  const connected = getState().device.deviceList.filter((device) =>
    getSetUpSerials(device).includes(deviceSn),
  );
  dispatch(endNoNetwork(connected.map(({ deviceId }) => deviceId)));
};

export const checkIsConnecting = (device: BehindGateway): boolean =>
  getSetUpSerials(device).some((deviceSn) => Date.now() - (connecting.get(deviceSn) ?? 0) < PATIENCE_MS);
