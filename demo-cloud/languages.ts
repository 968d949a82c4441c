/** The languages of the app. */
export const locales = 'zh en ja de pt es nl pl fr ko it cs sl sv vi uk ro ru'.split(' ');

/** The service's own code for Swedish is "sw". Unknown languages get English. */
export function localeOf(code: string | undefined) {
  const locale = code?.replace(/^sw/, 'sv').slice(0, 2).toLowerCase() ?? '';
  return locales.includes(locale) ? locale : 'en';
}
