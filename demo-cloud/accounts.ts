import { createHash, createHmac, randomUUID } from 'node:crypto';
import { state } from './state';

export interface Account {
  id: string;
  email: string;
  /** Without the country's prefix. */
  phoneNumber: string;
  /** Phone prefix, such as "86". */
  countryCode: string;
  username: string;
  name: string;
  photo: string;
  /** Code of the country chosen at registration. */
  regArea: string;
  passwordDigest: string;
}

export const digest = (password: string) => createHash('sha256').update(password).digest('hex');

export const accounts = state((): Account[] => {
  const passwordDigest = digest('Demo1234');
  const first = { photo: '', passwordDigest };
  return [
    {
      ...first,
      id: '20001',
      email: 'demo@example.com',
      phoneNumber: '13800000000',
      countryCode: '86',
      username: 'demo',
      name: 'Clara Winter',
      regArea: 'DE',
    },
    {
      ...first,
      id: '20002',
      email: 'new@example.com',
      phoneNumber: '',
      countryCode: '',
      username: 'jonas.berg',
      name: 'Jonas Berg',
      regArea: 'DE',
    },
    {
      ...first,
      id: '20003',
      email: 'family@example.com',
      phoneNumber: '',
      countryCode: '',
      username: 'emil.winter',
      name: 'Emil Winter',
      regArea: 'DE',
    },
  ];
});

export const findAccount = (id: string) => accounts.current.find((account) => account.id === id);

const revoked = state(() => new Set<string>());

const sign = (account: Account, session: string) =>
  createHmac('sha256', account.passwordDigest).update(`${account.id}.${session}`).digest('hex').slice(0, 32);

/** Signed with the password's digest: it outlives a restart of the cloud, but no change of the password. */
export function issueToken(account: Account) {
  const session = randomUUID();
  return `${account.id}.${session}.${sign(account, session)}`;
}

export function accountOfToken(token: string): Account | undefined {
  const [id = '', session = '', signature] = token.split('.');
  const account = findAccount(id);
  return account && signature === sign(account, session) && !revoked.current.has(token) ? account : undefined;
}

export const revokeToken = (token: string) => void revoked.current.add(token);
