import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

/** Version of the installed app. */
export const getVersionName = (): string => nativeApplicationVersion ?? '';
export const getVersionNumber = (): string => nativeBuildVersion ?? '1';
