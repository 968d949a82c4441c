import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList, isYes, toRecord } from '@/core/values/json';
import { post } from '@/net/client';
import { type FailureHooks, hooksOf, type ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { transformDeviceProtocolList } from './protocols';

/** Documents that a user accepts before a device is set up, or before the smart mode starts. */

const { MAINTAIN } = ApiConfig.NGINX;
const { PLATFORM_CODE } = ApiConfig.SYSTEM;

/** Subject of the consent: a device by type and serial number, or a person by user id. */
interface AgreementObject {
  sceneCode: string;
  deviceTypeKey: string;
  deviceSn?: string | number | null;
  deviceBrand?: string | number | null;
  deviceModel?: string | null;
  houseId?: DeviceId | null;
}
const toBody = (asked: AgreementObject) => ({
  sceneCode: asked.sceneCode,
  objectType: asked.deviceTypeKey,
  objectKey: asked.deviceSn,
  objectBrand: asked.deviceBrand,
  objectModel: asked.deviceModel,
  platformCode: PLATFORM_CODE,
  familyId: asked.houseId,
});

/** Whether the current documents are accepted. */
export const fetchProtocolAgreeResult = (asked: AgreementObject & ReadHooks) =>
  post({
    url: `${MAINTAIN}/agreement/auth-agreement`,
    body: toBody(asked),
    dataTransformer: (answer: unknown) => isYes(toRecord(answer)['result']),
    ...hooksOf(asked),
  });

/** `colorMode` is "1" for documents on light ground, "2" on dark. */
export const fetchProtocolList = (asked: AgreementObject & { colorMode: string } & ReadHooks) => {
  const { objectKey, ...body } = toBody(asked);
  return post({
    url: `${MAINTAIN}/agreement/list`,
    body: { ...body, lan: getLanguageCode4API(), mode: asked.colorMode },
    dataTransformer: fromList(transformDeviceProtocolList),
    ...hooksOf(asked),
  });
};

type Consent = AgreementObject & { protocolIdList: DeviceId[] };
const sendConsent = (path: string) => (asked: Consent & FailureHooks) =>
  post({
    url: `${MAINTAIN}/agreement/${path}`,
    body: { ...toBody(asked), agreementIds: asked.protocolIdList },
    ...hooksOf(asked),
  });
export const fetchAgreeProtocol = sendConsent('add-auth');
export const fetchRevokeProtocol = sendConsent('revoke-auth');
