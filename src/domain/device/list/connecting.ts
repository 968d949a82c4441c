import { StorageKeys } from '@/config/StorageKeys';
import { getElapsed } from '@/core/clock';
import { readStored, StorageUtil } from '@/core/storage';
import { toNumber, toRecord } from '@/core/values/json';
import type { AppDispatch, RootState } from '@/store/state';
import { type BehindGateway, getSetUpSerials } from '../model/gateways';
import { endNoNetwork } from './slice';

/** A device that has not reported by then needs another set-up. */
const PATIENCE_MS = 60 * 60_000;

/** Serial numbers of devices that were given a network, with the time in ms. */
export type Connecting = Record<string, number>;

/** They are stored because devices may need some minutes for their first report, and the app may be restarted meanwhile. */
export const readConnecting = (): Promise<Connecting> =>
  readStored(StorageKeys.CONNECTING_DEVICES, (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored))
        .map(([deviceSn, time]) => [deviceSn, toNumber(time) ?? 0] as const)
        .filter(([, time]) => getElapsed(time) < PATIENCE_MS),
    ),
  );
const save = (connecting: Connecting) =>
  StorageUtil.saveDataAsync(StorageKeys.CONNECTING_DEVICES, connecting);

export const markConnecting =
  (deviceSn: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const connected = getState().device.deviceList.filter((device) =>
      getSetUpSerials(device).includes(deviceSn),
    );
    dispatch(endNoNetwork(connected.map(({ deviceId }) => deviceId)));
    await save({ ...(await readConnecting()), [deviceSn]: Date.now() });
  };

/** For devices that are gone or were added anew: nobody knows whether they still have their network. */
export async function forgetConnecting(serials: string[]): Promise<void> {
  const others = Object.entries(await readConnecting()).filter(([deviceSn]) => !serials.includes(deviceSn));
  await save(Object.fromEntries(others));
}

export const checkIsConnecting = (device: BehindGateway, connecting: Connecting): boolean =>
  getSetUpSerials(device).some((deviceSn) => Object.hasOwn(connecting, deviceSn));
