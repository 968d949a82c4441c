import { useEffect } from 'react';
import { Platform } from 'react-native';
import { nativeEvents } from '../../core/native/modules';
import { useAppDispatch } from '../../store/hooks';

/** Milliseconds that the native part needs to write the last lines. */
const WRITTEN_AFTER = 3000;

/** Uploads the log that Android's native part writes while connecting devices. */
export function useConfigLogs(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const upload = async () => {
      const { updateDeviceConfigLog } = await import('../../domain/device/setup/configLog');
      await updateDeviceConfigLog(dispatch);
    };
    // Entries that could not be uploaded stay for the next time.
    const tryUpload = () => void upload().catch(() => {});
    let timer: ReturnType<typeof setTimeout> | undefined;
    const written = nativeEvents.addListener('Quorvel_Config', (event?: { deviceConfig?: string }) => {
      if (event?.deviceConfig === 'uploadLog') timer = setTimeout(tryUpload, WRITTEN_AFTER);
    });
    tryUpload();
    return () => {
      written.remove();
      clearTimeout(timer);
    };
  }, [dispatch]);
}
