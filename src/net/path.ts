/** Template tag: encodes the values, so that none of them can change the path. */
export const path = (parts: TemplateStringsArray, ...values: (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

/** Finds "." and "..", which change the path even when encoded. */
export const hasDots = (url: string): boolean => /\/\.{1,2}(?:[/?#]|$)/.test(url);
