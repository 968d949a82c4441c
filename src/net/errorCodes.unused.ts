const FORBIDDEN: (string | null | undefined)[] = [
  'AU_NO_OPERATION_PERMISSION',
  'AU_NO_READ_PERMISSION',
  'AU_NO_OUT_OPERATION_PERMISSION',
];
/** False if the request failed because the user lacks the right. */
export const checkIsHasOperationPermission = (status: number, code?: string | null): boolean =>
  status !== 403 && !((status === 412 || status === 500) && FORBIDDEN.includes(code));
