import { id, maybe, number, oneOf, record, text, truth } from '../check';
import { type DataCenter, refuse, route } from '../route';
import { state } from '../state';
import { type Account, findAccountByName } from './accounts';
import { checkCode } from './codes';
import { humanFields, isHuman } from './humanCheck';
import { issueGuestToken, issueToken, revokeToken } from './tokens';

/** Accounts of the demo exist in every data centre. */
const dataCenterKey = (dataCenter: DataCenter) => (dataCenter === 'china' ? 'CHINA' : 'FOREIGN_1');

/** After three wrong passwords in a row the next try needs a human check. */
const FREE_TRIES = 3;
const wrongTries = state(() => new Map<string, number>());

const tokenAnswer = (token: string, dataCenter: DataCenter) => ({
  access_token: token,
  token_type: 'bearer',
  refresh_token: '',
  expires_in: 2_591_999,
  scope: 'all',
  jti: token.split('.')[1] ?? token,
  mdc: dataCenterKey(dataCenter),
});

function signIn(name: string, digest: string, isPassed: () => boolean): Account {
  const tries = wrongTries.current.get(name) ?? 0;
  if (tries >= FREE_TRIES && !isPassed()) refuse(412, 'AUTH_SLIDE_ERROR');
  const account = findAccountByName(name);
  if (account?.passwordDigest !== digest) {
    wrongTries.current.set(name, tries + 1);
    return refuse(412, 'AUTH_INVALID_USERNAME_OR_PASSWORD');
  }
  wrongTries.current.delete(name);
  return account;
}

/** Trades a code for the token of the next step in a registration or recovery. */
function confirm(contact: string, code: string) {
  checkCode(contact, code, ['reg', 'reset_pwd']);
  const account = findAccountByName(contact);
  return account ? issueToken(account) : issueGuestToken(contact);
}

export const sessions = [
  route(
    'POST',
    '/oauth2-s/oauth/token',
    {
      isOpen: true,
      body: record({
        grant_type: oneOf('mdc_password', 'password'),
        username: text,
        password: text,
        clear_text_pwd: maybe(text),
        client_id: text,
        identity_type: oneOf(0, 1, 2, 3),
        org_id: maybe(id),
        password_type: maybe(oneOf('captcha')),
        record_flag: maybe(number),
        ignore_login_type: maybe(truth),
        country_code: maybe(text),
        system: oneOf('QUORVEL'),
        businessArea: maybe(text),
        businessSubArea: maybe(text),
        area: maybe(text),
        ...humanFields,
      }),
    },
    ({ body, dataCenter }) => {
      const { username, password } = body;
      const token = body.password_type
        ? confirm(username, password)
        : issueToken(signIn(username, password, () => isHuman(body)));
      return tokenAnswer(token, dataCenter);
    },
  ),
  route('POST', '/oauth2-s/oauth/logout', {}, ({ token }) => revokeToken(token)),
  route(
    'POST',
    '/user-s/acc/mdc/account-mdc-exist',
    { isOpen: true, body: record({ system: oneOf('QUORVEL'), identityType: oneOf(1, 2), identifier: text }) },
    ({ body, dataCenter }) =>
      findAccountByName(body.identifier) ? dataCenterKey(dataCenter) : refuse(412, 'ACCOUNT_NOT_EXIST'),
  ),
];
