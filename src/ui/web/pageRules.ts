import { isPageAddress, isPhoneAddress } from '@/core/links';

export type WebSource =
  | { uri: string }
  /** HTML of our own. `baseUrl` gives it the rights of that site, such as cookies, which some scripts need. */
  | { html: string; baseUrl?: string };

/** Returns scheme, host and port. "null" for pages without them, as in `location.origin`. */
export function getOrigin(address: string | undefined): string {
  try {
    return new URL(address ?? '').origin;
  } catch {
    return 'null';
  }
}

export const getOwnOrigin = (source: WebSource): string =>
  getOrigin('uri' in source ? source.uri : source.baseUrl);

/**
 * Wraps a script so that it only runs on the given site: the view may have moved on meanwhile. Errors are
 * caught, because an error page in place of the right one lacks the functions that the script calls.
 */
export const onlyAt = (origin: string, script: string): string =>
  `if (location.origin === ${JSON.stringify(origin)}) try {\n${script}\n} catch (error) { console.error(error); }\ntrue;`;

/**
 * Returns a script that calls a function of the page. Values are encoded as JSON, so that they cannot be read
 * as code.
 */
export const toCall = (functionName: string, values: unknown[]): string =>
  `${functionName}(${values.map((value) => JSON.stringify(value) ?? 'undefined').join(', ')});`;

/** Decides where a link opens: in the view, in another app (mail, calls, payment), or not at all. */
export function decideLoad(
  address: string,
  ownOrigin: string,
  isOwnHostOnly = false,
): 'here' | 'phone' | 'nowhere' {
  const isOwn = getOrigin(address) === ownOrigin && ownOrigin !== 'null';
  if (isOwn || address === 'about:blank' || address === 'about:srcdoc') return 'here';
  if (isPageAddress(address) && !isOwnHostOnly) return 'here';
  return isPhoneAddress(address) ? 'phone' : 'nowhere';
}
