import { filled, id, maybe, number, oneOf, record, text } from '../check';
import { type Call, refuse, route } from '../route';
import { findAccountByName } from './accounts';
import { checkCode, dropCodes } from './codes';

const captcha = { query: record({ captcha: text }) };
const reader = {
  system: oneOf('QUORVEL'),
  clientType: oneOf('APP'),
  businessType: oneOf('QUORVEL_INTELLGENT'),
};

function changePassword({ account, params }: Call<'old' | 'fresh'>) {
  if (params.old !== account.passwordDigest) refuse(412, 'OLD_PASSWORD_WRONG');
  if (params.fresh === params.old) refuse(412, 'PASSWORD_MATCH_IN_HISTORY');
  account.passwordDigest = params.fresh;
}

export const profile = [
  route(
    'GET',
    '/user-s/acc/org/login-user',
    { query: record({ language: maybe(text) }) },
    ({ account: { passwordDigest, hasAgreed, preferences, ...userInfo } }) => ({ userInfo }),
  ),
  route('GET', '/user-s/acc/my/config', {}, ({ account }) => ({
    id: `3${account.id}`,
    userId: account.id,
    ...account.preferences,
  })),
  route(
    'POST',
    '/user-s/acc/my/config',
    {
      body: record({
        id,
        userId: id,
        tempUnit: oneOf(1, 2),
        dateType: oneOf(1, 2, 3, 4),
        decimalType: oneOf(1, 2),
        timeType: oneOf(1, 2),
        fontType: maybe(number),
      }),
    },
    ({ account, body: { id: _, userId, ...preferences } }) => {
      if (userId !== account.id) refuse(403, 'AU_NO_OPERATION_PERMISSION');
      account.preferences = preferences;
    },
  ),
  route('POST', '/group-s/acc/my/language/:language', {}, () => 'success'),
  route('GET', '/user-s/acc/user/privacy-policy-read-status', { query: record(reader) }, ({ account }) =>
    Boolean(account.hasAgreed),
  ),
  route(
    'POST',
    '/user-s/acc/user/privacy-policy-read-status/yes',
    { body: record({ ...reader, readStatus: oneOf(1) }) },
    ({ account }) => {
      account.hasAgreed = true;
      return 'success';
    },
  ),
  route('GET', '/user-s/acc/my/info', {}, () => ({ pwdExpired: false, shouldUpdatePwd: false })),
  route(
    'POST',
    '/user-s/acc/my/info',
    { body: record({ name: maybe(filled), orgPhoto: maybe(text), photo: maybe(text) }) },
    ({ account, body }) => {
      account.name = body.name ?? account.name;
      account.photo = body.photo ?? account.photo;
    },
  ),
  route('POST', '/user-s/acc/my/username', { body: text }, ({ account, body }) => {
    if (!/^[\u4E00-\u9FA5\w-]+$/.test(body)) refuse(412, 'USERNAME_FORMAT_ERROR');
    if ((findAccountByName(body) ?? account) !== account) refuse(412, 'USERNAME_ALREADY_REGISTED');
    account.username = body;
  }),
  route('POST', '/user-s/acc/my/email/:email', captcha, ({ account, params: { email }, query }) => {
    checkCode(email, query.captcha, ['bind']);
    if (findAccountByName(email)) refuse(412, 'EMAIL_ALREADY_REGISTED');
    account.email = email;
    dropCodes(email);
  }),
  route(
    'POST',
    '/user-s/acc/my/phone-number/:countryCode/:phone',
    captcha,
    ({ account, params: { countryCode, phone }, query }) => {
      checkCode(countryCode + phone, query.captcha, ['bind']);
      if (findAccountByName(countryCode + phone)) refuse(412, 'PHONE_NUMBER_ALREADY_REGISTED');
      Object.assign(account, { countryCode, phoneNumber: phone });
      dropCodes(countryCode + phone);
    },
  ),
  route('POST', '/user-s/acc/my/password/:old/:fresh', {}, changePassword),
  route('POST', '/user-s/acc/secu/my/password/:old/:fresh', {}, changePassword),
  route(
    'PUT',
    '/user-s/acc/password/check/:digest',
    {},
    ({ account, params }) => params.digest === account.passwordDigest,
  ),
  route('POST', '/user-s/acc/info/:userId/email/:email/message', {}, ({ account, params }) => {
    if (params.userId !== account.id) refuse(403, 'AU_NO_OPERATION_PERMISSION');
  }),
  route(
    'POST',
    '/user-s/acc/my/push-reg-info',
    {
      body: record({
        androidRegId: maybe(text),
        iosRegId: maybe(text),
        appKey: maybe(text),
        fcmToken: maybe(text),
        projectId: maybe(text),
      }),
    },
    () => undefined,
  ),
];
