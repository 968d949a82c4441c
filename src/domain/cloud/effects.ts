import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { withoutAnyReaction } from '@/net/client';
import {
  every,
  type FailureHooks,
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  send,
  watch,
  withLoading,
} from '@/store/effects';
import {
  fetchAnnouncementTips,
  fetchBaseConfigInfo,
  fetchSendAppVersionInfo,
  getDocList,
  postLogPointInfo,
  requestSlideVerifyEnable,
  uploadWifiConfigLog,
} from './appApi';
import { getSimRechargeStatus, getSimStatus } from './simApi';
import { uploadImage } from './uploadApi';

async function saveWifiConfigLog({
  logs,
  isShowError = false,
  ...hooks
}: { logs: unknown[]; isShowError?: boolean } & FailureHooks): Promise<Result<unknown>> {
  return logs.length > 0 ? uploadWifiConfigLog(logs, isShowError ? hooks : withoutAnyReaction) : failure();
}

const requests = {
  // The app and its service
  [EffectActions.REQUEST_BASE_CONFIG_INFO]: latest(fetchBaseConfigInfo),
  [EffectActions.REQUEST_CHECK_SLIDE_VERIFY]: latest(requestSlideVerifyEnable),
  [EffectActions.REQUEST_SEND_APP_VERSION]: send(fetchSendAppVersionInfo),
  // No write: nobody finds a picture whose address got lost.
  [EffectActions.REQUEST_UPLOAD_IMAGE]: withLoading(latest(uploadImage)),
  [EffectActions.REQUEST_UPLOAD_DEVICE_CONFIG_LOG]: send(saveWifiConfigLog),
  [EffectActions.REQUEST_POST_LOG_POINT]: every(postLogPointInfo),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_ANNOUNCEMENT]: latest(fetchAnnouncementTips),
  [EffectActions.REQUEST_SYSTEM_DOCUMENT]: latest(
    ({
      scene = AppConfig.ONLINE_DOC_SCENE.WIFI_CONFIG,
      ...rest
    }: { scene?: string; version?: string } & ReadHooks) => getDocList({ scene, ...rest }),
  ),
  [EffectActions.REQUEST_DEVICE_SIM_STATUS]: latest(getSimStatus),
  [EffectActions.REQUEST_BATCH_DEVICE_RECHARGE_STATUS]: latest(getSimRechargeStatus),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchCloudEffect = () => watch(requests);
