/** Template tag: encodes the values, so that none of them can change the path. */
export const path = (parts: TemplateStringsArray, ...values: (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

/**
 * Finds "." and "..", which change the path even when encoded. Gateways may decode what ends a part of it: slashes,
 * backslashes and semicolons. Each one on the way undoes another encoding.
 */
export const hasDots = (url: string): boolean =>
  /(?:\/|%2F|%5C)(?:\.|%2E){1,2}(?:[/?#]|%2F|%5C|%3B|$)/i.test(url.replace(/%(?:25)+/g, '%'));
