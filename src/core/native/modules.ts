import { DeviceEventEmitter, NativeModules } from 'react-native';

/** A native module of the maker's component, or none where the build lacks it (and in a browser). */
export const nativeModule = <Module>(name: string): Module | undefined =>
  (NativeModules as Record<string, Module | undefined>)[name];

/** Events of the native part; the simulated component and tests emit them through the same emitter. */
export const nativeEvents = DeviceEventEmitter;
