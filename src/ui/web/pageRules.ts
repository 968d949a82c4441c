import { isPageAddress, isPhoneAddress } from '../../core/links';

export type WebSource =
  | { uri: string }
  /** A page of our own making; `baseUrl` gives it a site's rights, such as cookies, which some scripts need. */
  | { html: string; baseUrl?: string };

/** Scheme, host and port; "null" for what has none, as pages say it of themselves. */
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
 * A script that acts on the page it was written for and on no other: the view may have moved on since, so
 * the page itself is asked. Where an error page has come in its place, the functions are missing that the
 * script calls; that is the page's trouble and must not become the app's.
 */
export const onlyAt = (origin: string, script: string): string =>
  `if (location.origin === ${JSON.stringify(origin)}) try {\n${script}\n} catch (error) { console.error(error); }\ntrue;`;

/** Calls a function of the page. Values go in as JSON, so that none of them can be read as code. */
export const toCall = (functionName: string, values: unknown[]): string =>
  `${functionName}(${values.map((value) => JSON.stringify(value) ?? 'undefined').join(', ')});`;

/**
 * Where an address goes that the page leads to: on in the view, out to the phone (mail, calls, payment apps),
 * or nowhere.
 */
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
