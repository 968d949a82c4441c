import { useCallback, useEffect } from 'react';
import { DataCenterType } from '@/config/ApiConfig';
import { EffectActions } from '@/config/EffectActions';
import { silent, withFailureTold } from '@/net/client';
import { useAppDispatch, useAppSelector, useRequest } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import type { PhoneArea } from './model';
import { updatePhoneAreas, updatePhoneAreasV2 } from './slice';

/** Returns the phone area of a country, or the first of the list. */
export const findPhoneAreaInfo = (list: PhoneArea[], areaCode = 'CN'): PhoneArea | null =>
  list.findLast((area) => area.areaCode === areaCode) ?? list[0] ?? null;

/**
 * Loads what forms with a phone number need: the phone prefixes of all countries, which all forms share, and on
 * request whether people may register with a phone number.
 */
export function useBaseConfig({ isNeedBaseConfig = false } = {}) {
  const dispatch = useAppDispatch();
  const request = useRequest();
  const dcKey = useAppSelector(({ dataCenter }) => dataCenter.key);
  const phoneAreaCodeList = useAppSelector(({ common }) => common.phoneAreaList);
  /** Countries whose phone numbers can register. */
  const phoneAreaCodeListV2 = useAppSelector(({ common }) => common.phoneAreaListV2);
  const config = useAnswer(
    isNeedBaseConfig ? dcKey : null,
    (ask) => ask(EffectActions.REQUEST_BASE_CONFIG_INFO, {}),
    { isKept: true },
  );
  const isPhoneRegister = config.data
    ? config.data.phone_registration?.toLowerCase() === 'on'
    : dcKey === DataCenterType.CHINA.key;

  const getPhoneAreaCodeList = useCallback(
    (isQuiet = false) => {
      const hooks = isQuiet ? silent : withFailureTold;
      request(EffectActions.REQUEST_PHONE_AREA_CODES, {
        ...hooks,
        callback: (answer) => answer.isSuccess && dispatch(updatePhoneAreas(answer.data)),
      });
      request(EffectActions.REQUEST_PHONE_AREA_CODES_V2, {
        ...hooks,
        callback: (answer) => answer.isSuccess && dispatch(updatePhoneAreasV2(answer.data)),
      });
    },
    [dispatch, request],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each data centre answers for itself
  useEffect(() => getPhoneAreaCodeList(true), [getPhoneAreaCodeList, dcKey]);

  return { isPhoneRegister, phoneAreaCodeList, phoneAreaCodeListV2, getPhoneAreaCodeList };
}
