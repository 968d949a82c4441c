import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { post } from '@/net/client';
import type { ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';

const { MAINTAIN } = ApiConfig.NGINX;
const { PLATFORM_CODE } = ApiConfig.SYSTEM;

export const fetchProtocolDetail = ({
  protocolId,
  sceneCode,
  ...hooks
}: { protocolId: DeviceId; sceneCode: string } & ReadHooks) =>
  post({
    url: `${MAINTAIN}/agreement/detail`,
    body: { lan: getLanguageCode4API(), agreementId: protocolId, sceneCode, platformCode: PLATFORM_CODE },
    ...hooks,
  });
