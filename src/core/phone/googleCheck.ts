import { requireNativeModule } from 'expo';

interface GoogleCheck {
  start(siteKey: string): Promise<void>;
  execute(action: string): Promise<string>;
}
const getModule = () => requireNativeModule<GoogleCheck>('GoogleCheck');

let starting: Promise<void> | null = null;

/** Starts Google's reCAPTCHA client. It may start only once, but again if that failed. */
export async function startGoogleCheck(siteKey: string): Promise<void> {
  starting ??= getModule().start(siteKey);
  try {
    await starting;
  } catch (error) {
    starting = null;
    throw error;
  }
}

export const executeGoogleCheck = (action: string) => getModule().execute(action);
