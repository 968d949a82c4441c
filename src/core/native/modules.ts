import {
  DeviceEventEmitter,
  NativeEventEmitter,
  type NativeModule,
  NativeModules,
  Platform,
} from 'react-native';

/** A native module of the maker's component, or none where the build lacks it (and in a browser). */
export const nativeModule = <Module>(name: string): Module | undefined =>
  (NativeModules as Record<string, Module | undefined>)[name];

/** Modules on iOS send events only once somebody has asked them to. */
const source = Platform.OS === 'ios' ? nativeModule<NativeModule>('DeviceManager') : undefined;

/** Events of the native part; the simulated component and tests emit them through the same emitter. */
export const nativeEvents: Pick<NativeEventEmitter, 'addListener' | 'emit'> = source
  ? new NativeEventEmitter(source)
  : DeviceEventEmitter;
