import type { ImageURISource } from 'react-native';
import type { AssetKey } from '@/ui/pictures/assets';
import {
  checkDeviceIsBrimwickMeter,
  checkDeviceIsBrimwickMicroStorage,
  checkDeviceIsBrimwickSocket,
  checkDeviceIsQuorvelMeter,
  checkDeviceIsQuorvelMeterReader,
  checkDeviceIsQuorvelMeterSingle,
  checkDeviceIsQuorvelSocket,
  type DeviceBrand,
} from '../model/brands';
import { checkDeviceIsLogger } from '../model/deviceTypes';
import type { AutoDiscoveryInfo } from '../products/model';

type Brand = DeviceBrand | null | undefined;
type Model = string | null | undefined;
type Suits = (type: unknown, brand: Brand, model: Model) => boolean;

const checkDeviceIsSinglePhaseMeter: Suits = (type, brand, model) =>
  checkDeviceIsQuorvelMeter(type, brand) && checkDeviceIsQuorvelMeterSingle({ model });

/**
 * Pictures by device; the first match counts. Rows hold the test, the set-up pictures and the picture of the
 * label.
 */
const rows = [
  [checkDeviceIsBrimwickMicroStorage, 'BrimwickMs', 'MicroStorage'],
  [checkDeviceIsBrimwickSocket, 'BrimwickSocket', 'BrimwickSocket'],
  [checkDeviceIsBrimwickMeter, 'BrimwickMeter', 'BrimwickMeter'],
  [checkDeviceIsQuorvelSocket, 'QuorvelSocket', 'QuorvelSocket'],
  [checkDeviceIsQuorvelMeterReader, 'QuorvelMeterReader', 'QuorvelMeterReader'],
  [checkDeviceIsSinglePhaseMeter, 'QuorvelMeter1', 'QuorvelMeter'],
  [checkDeviceIsQuorvelMeter, 'QuorvelMeter3', 'QuorvelMeter'],
  [checkDeviceIsLogger, 'Logger', 'Logger'],
  [() => true, 'OtherDevice', 'Logger'],
] as const satisfies [Suits, string, string][];

/** Returns the pictures for searching a device, for connecting it, and for finding its label. */
export function getSetUpPictures(type: unknown, brand: Brand, model?: Model) {
  const [, name, label] = rows.find(([suits]) => (suits as Suits)(type, brand, model)) ?? rows[8];
  return {
    nearby: `deviceNearby${name}`,
    connect: `deviceConnect${name}`,
    label: `deviceQr${label}`,
  } satisfies Record<string, AssetKey>;
}

const toPicture = (uri: string | null | undefined): ImageURISource | null => (uri ? { uri } : null);
/** Pictures that the service has for a product take precedence over the app's own. */
export const parseDeviceQrImageResByServer = (known?: AutoDiscoveryInfo) =>
  toPicture(known?.extend.safeCheckImg);
export const parseConfigIngImageResByServer = (known?: AutoDiscoveryInfo) =>
  toPicture(known?.extend.networkingImg2);
