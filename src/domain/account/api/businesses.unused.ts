// Businesses that belong to the user.

import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { get, post } from '@/net/client';
import type { FailureHooks, ReadHooks } from '@/store/effects';

const { NGINX, SYSTEM } = ApiConfig;
const BUSINESS = `${NGINX.USER}/acc/org`;

export const getUserOrgList = (hooks: ReadHooks = {}) =>
  get({ url: `${BUSINESS}/my`, params: { language: getLanguageCode4API() }, ...hooks });

/** The same request under the name that the registration uses. */
export const requestOrgList = getUserOrgList;

export const registerOrg = ({
  nameList,
  businessType = 1,
  areaId,
  timezone,
  businessCategory,
  ...hooks
}: {
  nameList: unknown[];
  businessType?: number;
  areaId: string | number;
  timezone: string;
  /** The key of a `BusinessCategoryType`. */
  businessCategory: number;
} & FailureHooks) =>
  post({
    url: `${BUSINESS}/register`,
    body: {
      nameList,
      org: { type: businessType, areaId, timezone, category: businessCategory, system: SYSTEM.SYSTEM_NAME },
    },
    ...hooks,
  });
