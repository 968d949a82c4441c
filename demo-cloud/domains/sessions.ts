import { accounts, issueToken, revokeToken } from '../accounts';
import { maybe, oneOf, record, text } from '../check';
import { refuse, route } from '../route';

const human = {
  sessionId: maybe(text),
  token: maybe(text),
  sign: maybe(text),
  scene: maybe(text),
  appKey: maybe(text),
  googleResponse: maybe(text),
  googleSiteKey: maybe(text),
  googleExpectedAction: maybe(text),
};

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
        ignore_login_type: maybe(text),
        country_code: maybe(text),
        system: oneOf('QUORVEL'),
        businessArea: maybe(text),
        businessSubArea: maybe(text),
        ...human,
        area: maybe(text),
      }),
    },
    ({ body }) => {
      const account = accounts.current.find(
        (each) =>
          [each.email, each.username, each.phoneNumber && each.countryCode + each.phoneNumber].includes(
            body.username,
          ) && each.passwordDigest === body.password,
      );
      if (!account) return refuse(412, 'AUTH_INVALID_USERNAME_OR_PASSWORD');
      return { access_token: issueToken(account), token_type: 'bearer', expires_in: 2_591_999, scope: 'all' };
    },
  ),
  route('POST', '/oauth2-s/oauth/logout', {}, ({ token }) => revokeToken(token)),
  route(
    'GET',
    '/user-s/acc/org/login-user',
    { query: record({ language: maybe(text) }) },
    ({ account: { passwordDigest, ...userInfo } }) => ({ userInfo }),
  ),
];
