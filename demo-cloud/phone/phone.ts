import { state } from '../state';
import { networkingOf } from '../world/catalogue';
import { houses } from '../world/houses';

/** Simulated radios of a phone, which browsers lack. Used by `npm start` and the tests. */
interface Phone {
  isWifiOn: boolean;
  /** Wi-Fi that the phone has joined, if Wi-Fi is on. */
  network: string;
  isBluetoothOn: boolean;
  isLocationOn: boolean;
  /** Result of the next set-up: a code, -1 for a device that never answers, 0 for the device's own result. */
  nextResult: number;
  /** Length of a device's second in milliseconds. Tests shorten it. */
  second: number;
}

export const HOME_NETWORK = 'Winter-Home';

export const phone = state(
  (): Phone => ({
    isWifiOn: true,
    network: HOME_NETWORK,
    isBluetoothOn: false,
    isLocationOn: true,
    nextResult: 0,
    second: 1000,
  }),
);

export const accessPointOf = (sn: string) => `AP_${sn}`;

/** The devices that were added last come first. */
const accessPoints = () =>
  houses.current
    .flatMap(({ devices }) => devices)
    .filter((device) => device.type === 'COLLECTOR' && networkingOf(device).networkingConfig === 1)
    .sort((a, b) => Number(b.id > 900_000) - Number(a.id > 900_000) || b.id - a.id)
    .map(({ sn }) => accessPointOf(sn));

/** Wi-Fi networks that the phone finds. */
export const networksAround = () => [HOME_NETWORK, 'Winter-Guests', ...accessPoints().slice(0, 4)];

/** Empty without Wi-Fi. */
export const joinedNetwork = () => (phone.current.isWifiOn ? phone.current.network : '');
