import { useEffect } from 'react';
import { Platform } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { getWifiLogModule } from '@/core/native/deviceHandOffs';
import { nativeEvents } from '@/core/native/modules';
import { request, useAppDispatch } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';

const LOG_ENTRIES_MAX = 80;

/** Uploads the log of the Wi-Fi set-up. Entries stay on the phone until the service has received them. */
export async function updateDeviceConfigLog(dispatch: AppDispatch): Promise<void> {
  const log = getWifiLogModule();
  const entries = (await log?.readLog(LOG_ENTRIES_MAX)) ?? [];
  if (!entries.length) return;
  const logs = entries.map(({ id, ...entry }) => entry);
  const answer = await request(dispatch, EffectActions.REQUEST_UPLOAD_DEVICE_CONFIG_LOG, { logs });
  if (answer.isSuccess) await log?.removeLog(entries.map(({ id }) => id));
}

/** Milliseconds that the native part needs to write the last lines. */
const WRITTEN_AFTER = 3000;

/** Uploads the log that Android's native part writes while connecting devices. */
export function useConfigLogs(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const upload = () => void updateDeviceConfigLog(dispatch).catch(() => {});
    let timer: ReturnType<typeof setTimeout> | undefined;
    const written = nativeEvents.addListener('Quorvel_Config', (event?: { deviceConfig?: string }) => {
      if (event?.deviceConfig === 'uploadLog') timer = setTimeout(upload, WRITTEN_AFTER);
    });
    upload();
    return () => {
      written.remove();
      clearTimeout(timer);
    };
  }, [dispatch]);
}
