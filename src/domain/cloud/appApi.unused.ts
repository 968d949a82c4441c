import { ApiConfig } from '@/config/ApiConfig';
import { get } from '@/net/client';
import type { ReadHooks } from '@/store/effects';

const { NGINX } = ApiConfig;

/** Whether signing in requires a puzzle. */
export const fetchGeeTestEnable = (hooks: ReadHooks = {}) =>
  get({ url: `${NGINX.ANNOUNCEMENT}/config/gee-test/enable`, isToken: false, ...hooks });

/** Numbers of the app's advertising space. */
const AD_PLACE = {
  platform: 146,
  position: 13,
  runtype: 16,
  channel: 60,
  softversion: 'quorvelHomeV1.2.0',
  hardversion: 'Home_iOS_12',
};
export const requestAdList = (hooks: ReadHooks = {}) =>
  get({ hostName: 'adPort', url: '/advert/api/search', params: AD_PLACE, isToken: false, ...hooks });
