import { Platform } from 'react-native';
import { findDemoCloud } from '@/core/environment';
import { nativeModule } from '../modules';
import { linkOnAndroid } from './android';
import type {
  BluetoothManager,
  DeviceManager,
  NativeBleConfigModule,
  NativeDeviceConfigModule,
  NativeNavigateModule,
} from './component';
import type { DeviceLink } from './DeviceLink';
import { linkOnIos } from './ios';

function findComponent(): DeviceLink | null {
  if (Platform.OS === 'ios') {
    const device = nativeModule<DeviceManager>('DeviceManager');
    const bluetooth = nativeModule<BluetoothManager>('BluetoothManager');
    return device && bluetooth ? linkOnIos(device, bluetooth) : null;
  }
  const config = nativeModule<NativeDeviceConfigModule>('NativeDeviceConfigModule');
  const navigate = nativeModule<NativeNavigateModule>('NativeNavigateModule');
  const scanner = nativeModule<NativeBleConfigModule>('NativeBleConfigModule');
  return config && navigate ? linkOnAndroid(config, navigate, scanner) : null;
}

/** Returns the simulated component if the app uses the demo cloud, else null. */
async function simulate(): Promise<DeviceLink | null> {
  const cloud = await findDemoCloud();
  if (!cloud) return null;
  const { createSimulation } = await import('./simulation');
  const { config, navigate, scanner } = createSimulation(cloud);
  return linkOnAndroid(config, navigate, scanner);
}

/** Finds the link to devices nearby; null if the build lacks the maker's component. */
export const findDeviceLink = async (): Promise<DeviceLink | null> => findComponent() ?? simulate();

/** Runs `use` with the link. Returns `otherwise` if there is none or the call fails. */
export async function withDeviceLink<Answer>(
  otherwise: Answer,
  use: (link: DeviceLink) => Promise<Answer>,
): Promise<Answer> {
  try {
    const link = await findDeviceLink();
    return link ? await use(link) : otherwise;
  } catch {
    return otherwise;
  }
}
