import { createHmac, randomUUID } from 'node:crypto';
import { state } from '../state';
import { type Account, findAccount } from './accounts';

const revoked = state(() => new Set<string>());

/** E-mail address or phone of those who have confirmed it, but have no account yet. */
const guests = state(() => new Map<string, string>());

const sign = (account: Account, session: string) =>
  createHmac('sha256', account.passwordDigest).update(`${account.id}.${session}`).digest('hex').slice(0, 32);

/**
 * Signed with the digest of the password, so that it stays valid after a restart of the cloud, but not after a
 * change of the password.
 */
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

export function issueGuestToken(contact: string) {
  const token = randomUUID();
  guests.current.set(token, contact);
  return token;
}

export const guestOfToken = (token: string) => guests.current.get(token);
