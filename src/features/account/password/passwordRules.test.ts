import {
  checkChangedPassword,
  checkForgotPassword,
  checkRegisterPassword,
  passwordRule,
} from './passwordRules';

test.each([
  ['', 'NULL'],
  ['        ', 'NULL'],
  ['abcde', 'LESS_THEN_MIN_CHAR'],
  [' abcd ', 'ok'],
  ['123456', 'Consecutive_Arabic'],
  ['987654', 'Consecutive_Arabic'],
  ['567890', 'Consecutive_Arabic'],
  ['098765', 'Consecutive_Arabic'],
  ['890123', 'ok'],
  ['123456a', 'ok'],
  ['１２３４５６', 'ok'],
  ['aabbbbb!', 'Six_Consecutive'],
  ['111111', 'Six_Consecutive'],
  ['aabbbb!!', 'ok'],
])('"%s" is judged %s', (password, verdict) => {
  expect(passwordRule(password)).toBe(verdict);
});

test('says what is wrong with the password of a new account', () => {
  expect(['', 'abc', '123456', 'secret!'].map(checkRegisterPassword)).toEqual([
    'Password should be nonnull',
    'Password should be at least 6 characters.',
    'The password is too simple, please try another one.',
    null,
  ]);
});

test.each([
  ['secret!', '', 'repetition', 'Password cannot be empty'],
  ['123456', 'abc', 'repetition', 'Password must be at least 6 characters long'],
  ['123456', '123456', 'password', 'Password is too simple, please try again with a different one'],
  ['secret!', 'secret! ', 'repetition', 'Passwords do not match'],
])('"%s" repeated as "%s" is refused at the %s', (password, repetition, field, text) => {
  expect(checkForgotPassword(password, repetition)).toEqual({ field, text });
});

test.each([
  ['   ', 'secret!', 'old', 'Old password should be nonnull.'],
  ['short', '', 'old', 'Password must be at least 6 characters long'],
  ['123456', '123456', 'password', 'Password is too simple, please try again with a different one'],
  ['123456', 'secret!', 'repetition', 'Passwords do not match'],
])('from "%s" to "%s" is refused at the %s', (old, password, field, text) => {
  expect(checkChangedPassword(old, password, 'other secret')).toEqual({ field, text });
});

test('accepts good passwords', () => {
  expect(checkForgotPassword(' secret ', ' secret ')).toBeNull();
  expect(checkChangedPassword('123456', 'secret!', 'secret!')).toBeNull();
});
