import { createHash } from 'node:crypto';
import { state } from '../state';

export interface Account {
  id: string;
  email: string;
  /** Phone number without the country's prefix. */
  phoneNumber: string;
  /** Phone prefix, such as "86". */
  countryCode: string;
  username: string;
  name: string;
  /** Address of the picture; the demo's own pictures are given by path. */
  photo: string;
  /** Code of the country chosen at registration. */
  regArea: string;
  passwordDigest: string;
  hasAgreed: boolean;
  preferences: Preferences;
}

export interface Preferences {
  /** 1 Celsius, 2 Fahrenheit. */
  tempUnit: number;
  /** 1 year first, 2 day first, 3 day first with dots, 4 month first. */
  dateType: number;
  /** 1 point, 2 comma. */
  decimalType: number;
  /** 1 twelve hours, 2 twenty-four. */
  timeType: number;
  fontType?: number;
}

export const digest = (password: string) => createHash('sha256').update(password).digest('hex');

type Given = Partial<Account> & Pick<Account, 'id' | 'name' | 'passwordDigest'>;

export const createAccount = (given: Given): Account => ({
  email: '',
  phoneNumber: '',
  countryCode: '',
  username: '',
  photo: '',
  regArea: '',
  hasAgreed: false,
  preferences: { tempUnit: 1, dateType: 1, decimalType: 1, timeType: 2 },
  ...given,
});

const people: Omit<Given, 'passwordDigest'>[] = [
  {
    id: '20001',
    email: 'demo@example.com',
    phoneNumber: '13800000000',
    countryCode: '86',
    username: 'demo',
    photo: '/pictures/clara.png',
    name: 'Clara Winter',
  },
  {
    id: '20002',
    email: 'new@example.com',
    username: 'jonasberg',
    photo: '/pictures/jonas.png',
    name: 'Jonas Berg',
  },
  {
    id: '20003',
    email: 'family@example.com',
    username: 'emilwinter',
    photo: '/pictures/emil.png',
    name: 'Emil Winter',
  },
  {
    id: '20004',
    email: 'lena.hoffmann@example.com',
    username: 'lenahoffmann',
    photo: '/pictures/lena.png',
    name: 'Lena Hoffmann',
  },
  {
    id: '20005',
    email: 'oliver.reed@example.com',
    username: 'oliverreed',
    photo: '/pictures/oliver.png',
    name: 'Oliver Reed',
    regArea: 'AU',
  },
  {
    id: '20006',
    phoneNumber: '13911112222',
    countryCode: '86',
    username: 'chensiyuan',
    photo: '/pictures/siyuan.png',
    name: '陈思远',
    regArea: 'CN',
  },
  { id: '20007', email: 'installer@example.com', username: 'petralindner', name: 'Petra Lindner' },
];

export const accounts = state((): Account[] => {
  const passwordDigest = digest('Demo1234');
  return people.map((person) => createAccount({ regArea: 'DE', hasAgreed: true, ...person, passwordDigest }));
});

export const findAccount = (id: string) => accounts.current.find((account) => account.id === id);

/** Prefix and number together, as the app identifies a phone. */
export const phoneOf = ({ countryCode, phoneNumber }: Account) => phoneNumber && countryCode + phoneNumber;

/** Finds an account by e-mail address, phone number with prefix, or user name. */
export function findAccountByName(name: string) {
  const wanted = name.trim().toLowerCase();
  return accounts.current.find(
    (account) =>
      wanted !== '' &&
      [account.email, phoneOf(account), account.username].some((each) => each.toLowerCase() === wanted),
  );
}
