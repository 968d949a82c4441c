import { Platform } from 'react-native';
import type { Flavor } from '../../config/apiEnvironments';
import { buildSettings } from '../../config/buildSettings';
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

/** The page that serves the browser build names its flavour, so that one build serves several. */
const servedFlavor = (globalThis as { APP_FLAVOR?: string }).APP_FLAVOR;

/** It never changes while the app runs. */
let flavor: Promise<string> | undefined;
const readFlavor = async () => app?.getFlavor?.() ?? (servedFlavor || buildSettings.flavor || '');

/** What the maker's native part tells of the app; each call has an answer where it is missing. */
export const nativeApp = {
  getFlavor(): Promise<string> {
    flavor ??= readFlavor();
    return flavor;
  },
  getChannelValue: async (): Promise<string> => app?.getChannelValue?.() ?? '',
  changeLanguage: async (code: string): Promise<void> => app?.changeLanguage?.(code),
  /** Starts the outside services of the native part; without one there is nothing to start. */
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
