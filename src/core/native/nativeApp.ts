import { Platform } from 'react-native';
import type { Flavor } from '@/config/apiEnvironments';
import { buildSettings } from '@/config/buildSettings';
import { nativeModule } from './modules';

interface NativeNavigateModule {
  getFlavor(): Promise<string>;
  getChannelValue(): Promise<string>;
  changeLanguage(code: string): Promise<void>;
  initThirdSDK(): Promise<unknown>;
}
interface CrashModule {
  recordError(record: object): void;
  recordNonFatalException(type: string, subType: string, details: object): void;
}
interface AnalysisModule {
  addLogEventWithName(name: string, params?: object): void;
}

const app = nativeModule<Partial<NativeNavigateModule>>(
  Platform.OS === 'ios' ? 'DeviceManager' : 'NativeNavigateModule',
);

/** Build flavour set by the served page, so that one browser build can serve several flavours. */
const servedFlavor = (globalThis as { APP_FLAVOR?: string }).APP_FLAVOR;

/** Cached, because it never changes while the app runs. */
let flavor: Promise<string> | undefined;
const readFlavor = async () => app?.getFlavor?.() ?? (servedFlavor || buildSettings.flavor || '');

/** Facts about the app from the maker's native module, with defaults for builds without it. */
export const nativeApp = {
  getFlavor(): Promise<string> {
    flavor ??= readFlavor();
    return flavor;
  },
  getChannelValue: async (): Promise<string> => app?.getChannelValue?.() ?? '',
  changeLanguage: async (code: string): Promise<void> => app?.changeLanguage?.(code),
  /** Starts the external services of the native module. */
  initThirdSDK: async (): Promise<boolean> => (app?.initThirdSDK ? Boolean(await app.initThirdSDK()) : true),
};

export const AppCrash = nativeModule<CrashModule>('CrashModule');
export const AppAnalysis = nativeModule<AnalysisModule>('AnalysisModule');

/** A flavour that cannot be read counts as a release. */
export async function getAppFlavor(): Promise<Flavor> {
  const flavor = await nativeApp.getFlavor().catch(() => '');
  if (/^test/i.test(flavor)) return 'test';
  return flavor === 'demo' ? 'demo' : 'release';
}
