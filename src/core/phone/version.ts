import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

/** Of the installed app. */
export const getVersionName = (): string => nativeApplicationVersion ?? '';
export const getVersionNumber = (): string => nativeBuildVersion ?? '1';
