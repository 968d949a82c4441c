import { Platform } from 'react-native';
import { checkMultiple, PERMISSIONS, type Permission, RESULTS } from 'react-native-permissions';
import { checkIsAndroid12, checkIsAndroid13 } from './appInfo';

/** Permissions that people can see in the app, each with its purpose. */
export type GrantedPermission =
  | 'location'
  | 'camera'
  | 'readStorage'
  | 'writeStorage'
  | 'bluetooth'
  | 'phone'
  | 'bluetoothScan'
  | 'bluetoothConnect'
  | 'nearbyWifiDevices';
type Table = Partial<Record<GrantedPermission, Permission>>;

const { ANDROID, IOS } = PERMISSIONS;

const ios: Table = {
  location: IOS.LOCATION_WHEN_IN_USE,
  camera: IOS.CAMERA,
  readStorage: IOS.PHOTO_LIBRARY,
  writeStorage: IOS.PHOTO_LIBRARY_ADD_ONLY,
  bluetooth: IOS.BLUETOOTH,
};

/** The permissions depend on the Android version: new ones were added, and those for files were removed. */
const getAndroid = (): Table => ({
  // Android counts this one as granted also with the exact position.
  location: ANDROID.ACCESS_COARSE_LOCATION,
  camera: ANDROID.CAMERA,
  ...(!checkIsAndroid13() && {
    readStorage: ANDROID.READ_EXTERNAL_STORAGE,
    writeStorage: ANDROID.WRITE_EXTERNAL_STORAGE,
  }),
  ...(checkIsAndroid12() && {
    bluetoothScan: ANDROID.BLUETOOTH_SCAN,
    bluetoothConnect: ANDROID.BLUETOOTH_CONNECT,
  }),
  phone: ANDROID.CALL_PHONE,
  ...(checkIsAndroid13() && { nearbyWifiDevices: ANDROID.NEARBY_WIFI_DEVICES }),
});

/** Never asks the user. */
export async function getGrantedPermissions(): Promise<GrantedPermission[]> {
  const table = Platform.OS === 'ios' ? ios : getAndroid();
  const states = await checkMultiple(Object.values(table));
  return (Object.keys(table) as GrantedPermission[]).filter((name) => {
    const permission = table[name];
    return permission && states[permission] === RESULTS.GRANTED;
  });
}
