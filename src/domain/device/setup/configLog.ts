import { EffectActions } from '../../../config/EffectActions';
import { getWifiLogModule } from '../../../core/native/deviceHandOffs';
import { request } from '../../../store/hooks';
import type { AppDispatch } from '../../../store/state';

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
