/** A path whose values are encoded, so that none of them changes where it leads. */
export const path = (parts: TemplateStringsArray, ...values: (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

/** "." and ".." lead elsewhere even when they are encoded. */
export const hasDots = (url: string): boolean => /\/\.{1,2}(?:[/?#]|$)/.test(url);
