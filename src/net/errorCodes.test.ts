import { fetchTimeoutError, parseErrorCode } from './errorCodes';
import { checkIsHasOperationPermission } from './errorCodes.unused';
import { parserAllErrorCode } from './firmwareCodes';

const UNKNOWN = 'Unknown Exception';

test.each([
  ['PARAM_ERROR', 'Parameter error'],
  ['argument_validation_failed', 'Parameter error'],
  ['param_error', UNKNOWN],
  ['constructor', UNKNOWN],
  ['', UNKNOWN],
  [undefined, UNKNOWN],
  ['DEVICE_IS_NOT_EVER_ONLINE_OR_NOT_UNDER_THIS_STATION', ''],
])('%s tells the user "%s"', (code, text) => {
  expect(parseErrorCode(code)).toBe(text);
});

test.each([
  ['OR_PARAM_ERROR', 'Parameter is not valid'],
  ['OR_LUBO_IS_RUNNING', 'Fault recording has not been completed'],
  [
    'OR_NOT_SUPPORT_FNL_09',
    'Collector - does not support anti-reverse flow, needs to be upgraded to the latest version',
  ],
  ['NOBODY_KNOWS', ''],
  ['constructor', ''],
  [undefined, ''],
])('a failed command with %s tells the user "%s"', (code, text) => {
  expect(parserAllErrorCode(code)).toBe(text);
});

test.each([
  [403, 'ANY', false],
  [412, 'AU_NO_READ_PERMISSION', false],
  [500, 'AU_NO_OUT_OPERATION_PERMISSION', false],
  [412, '', true],
  [400, 'AU_NO_OPERATION_PERMISSION', true],
])('people had the right when %s %s was answered: %s', (status, code, hadRight) => {
  expect(checkIsHasOperationPermission(status, code)).toBe(hadRight);
});

test('distinguishes a time-out from other errors', () => {
  expect(new fetchTimeoutError('Request timed out')).toBeInstanceOf(fetchTimeoutError);
  expect(new Error('Request timed out')).not.toBeInstanceOf(fetchTimeoutError);
});
