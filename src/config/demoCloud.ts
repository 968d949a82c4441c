import { buildSettings } from './buildSettings';

/** Emulators run on the same machine as the demo cloud. Android's emulator has its own name for that machine. */
const BESIDE_EMULATOR = `http://${process.env.EXPO_OS === 'android' ? '10.0.2.2' : 'localhost'}:8400`;

/** Browsers use the server that the page came from. */
export const getDemoCloud = (): string =>
  buildSettings.demoCloud || (typeof location === 'object' && location.origin) || BESIDE_EMULATOR;

/** Default host for web pages without a setting. Releases have none. */
export const ownHost = /^(demo|test)/i.test(buildSettings.flavor ?? '') ? getDemoCloud() : '';
