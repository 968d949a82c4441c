import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { pause } from '@/core/session';
import { useAsk } from '@/store/hooks';

export const CheckCommStatus = { ING: 0, SUCCESS: 1, ERROR: 2, TIMEOUT: 3 } as const;
export type CheckCommStatus = (typeof CheckCommStatus)[keyof typeof CheckCommStatus];
const { ING, SUCCESS, ERROR, TIMEOUT } = CheckCommStatus;

const LOOKS = 6;
const EVERY_MS = 2000;

/** Waits for a new report of the device, for as long as devices may take. */
export function useDeviceReport(deviceSn: string): CheckCommStatus {
  const ask = useAsk(deviceSn);
  const [status, setStatus] = useState<CheckCommStatus>(ING);
  useEffect(() => {
    /** Returns null if the page was closed. */
    async function watch(): Promise<CheckCommStatus | null> {
      const start = await ask(EffectActions.REQUEST_DEVICE_SERVER_TIMESTAMP, {});
      if (!start) return null;
      const since = start.isSuccess ? start.data : null;
      if (!since) return ERROR;
      for (let look = 0; look < LOOKS; look += 1) {
        await pause(EVERY_MS);
        const frames = await ask(EffectActions.REQUEST_DEVICE_LAST_FRAME, { deviceSnList: [deviceSn] });
        if (!frames) return null;
        const frame = frames.isSuccess ? frames.data[0] : undefined;
        if (!frame) return ERROR;
        if (frame.deviceSn === deviceSn && (frame.timestamp ?? 0) >= since) return SUCCESS;
      }
      await pause(EVERY_MS);
      return TIMEOUT;
    }
    void watch().then((result) => result !== null && setStatus(result));
  }, [ask, deviceSn]);
  return status;
}
