import { buildSettings } from '@/config/buildSettings';
import { ownHost } from '@/config/demoCloud';
import { getGlobalApi } from './settings';

const parse = (address: string): URL | null => {
  try {
    return new URL(address.trim());
  } catch {
    return null;
  }
};

const listOf = (setting: string | undefined) => (setting ?? '').split(/[\s,]+/).filter(Boolean);

/** Hosts of external documentation. Their pages always open in the phone's browser. */
const documentationHosts = listOf(buildSettings.documentationHosts);

/** Schemes that other apps may open: pages, mail, calls, app stores and payment apps. */
const PHONE_SCHEMES = new Set(
  [
    ...['http', 'https', 'mailto', 'tel'],
    ...['itms-apps', 'itms-appss', 'market', 'alipay', 'alipays', 'weixin'],
  ].map((scheme) => `${scheme}:`),
);

/** Whether a page may open inside the app: over https, or over http from hosts named in the build settings. */
export function isPageAddress(address: string): boolean {
  const url = parse(address);
  if (url?.protocol === 'https:') return true;
  const ownHosts = [ownHost, ...Object.values(getGlobalApi() ?? {})].map((own) => parse(own)?.host);
  return url?.protocol === 'http:' && ownHosts.includes(url.host);
}

export const isPhoneAddress = (address: string): boolean => PHONE_SCHEMES.has(parse(address)?.protocol ?? '');

export function isDocumentationAddress(address: string): boolean {
  const host = parse(address)?.hostname;
  return documentationHosts.some((own) => host === own || host?.endsWith(`.${own}`));
}
