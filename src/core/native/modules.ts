import {
  DeviceEventEmitter,
  NativeEventEmitter,
  type NativeModule,
  NativeModules,
  Platform,
} from 'react-native';

/** Finds a module of the maker's native component. Undefined in browsers and in builds without it. */
export const nativeModule = <Module>(name: string): Module | undefined =>
  (NativeModules as Record<string, Module | undefined>)[name];

/** Modules on iOS send events only through an emitter created for them. */
const source = Platform.OS === 'ios' ? nativeModule<NativeModule>('DeviceManager') : undefined;

/** Events of the native component. The simulation and tests emit theirs here, too. */
export const nativeEvents: Pick<NativeEventEmitter, 'addListener' | 'emit'> = source
  ? new NativeEventEmitter(source)
  : DeviceEventEmitter;
