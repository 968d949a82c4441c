import { verifyContact } from './verify';

const mail = (account: string) => ({ isEmailInput: true, account });
const phone = (account: string, phonePrefix?: string) => ({ isEmailInput: false, account, phonePrefix });

test.each([
  [mail(''), 'Email address should be nonnull'],
  [mail(' anna@example.org '), null],
  [mail('anna@example'), 'Email is in an incorrect format'],
  [mail('ännä@example.org'), 'Email is in an incorrect format'],
  [phone('  ', '49'), 'Phone number should be nonnull'],
  [phone('0151 234', '49'), 'Phone number is in an incorrect format'],
  [phone('0151234', '49'), null],
  [phone('0151234'), 'Incorrect country code for the phone number'],
])('%j: %s', (contact, fault) => {
  expect(verifyContact(contact)).toBe(fault);
});
