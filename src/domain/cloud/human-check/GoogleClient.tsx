import { useEffect, useRef } from 'react';
import { DEMO_KEY } from '@/config/buildSettings';
import { executeGoogleCheck, startGoogleCheck } from '@/core/phone/googleCheck';
import { type GoogleClientProps, GooglePage, type GoogleStep } from './GooglePage';

/** Runs one check with Google's client for phones. It needs a key of Google's; the demo cloud has only the page. */
export const GoogleClient = (props: GoogleClientProps) =>
  props.options.siteKey === DEMO_KEY ? <GooglePage {...props} /> : <PhoneClient {...props} />;

function PhoneClient({ options: { siteKey, scene }, onStep }: GoogleClientProps) {
  const tell = useRef(onStep);
  tell.current = onStep;
  useEffect(() => {
    let isWanted = true;
    async function run(): Promise<GoogleStep> {
      try {
        await startGoogleCheck(siteKey);
      } catch (detail) {
        return { code: -1, detail };
      }
      // People may have given up while the client started, and may check again already.
      if (!isWanted) return {};
      tell.current({ isReady: true });
      try {
        return { response: await executeGoogleCheck(scene) };
      } catch (detail) {
        return { code: -2, detail };
      }
    }
    void run().then((step) => isWanted && tell.current(step));
    return () => {
      isWanted = false;
    };
  }, [siteKey, scene]);
  return null;
}
