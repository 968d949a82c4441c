import { filled, id, maybe, oneOf, record, text } from '../check';
import { type Call, refuse, route } from '../route';
import { accounts, createAccount, findAccountByName, phoneOf } from './accounts';
import { checkCode, countRecent, dropCodes, sendCode } from './codes';
import { humanFields, isHuman } from './humanCheck';
import { housesOf } from './relations';
import { guestOfToken } from './tokens';

/** Codes for one purpose within ten minutes that need no human check. */
const FREE_CODES = 3;

const isTaken = { mail: 'EMAIL_ALREADY_REGISTED', sms: 'PHONE_NUMBER_ALREADY_REGISTED' };
type Kind = keyof typeof isTaken;

const wanted = (type: Kind) => ({
  isOpen: true,
  query: record({
    type: oneOf(type),
    captchaPurpose: oneOf('reg', 'reset_pwd', 'bind', 'confirm_code'),
    language: maybe(text),
    system: oneOf('QUORVEL'),
    verificationType: maybe(oneOf('ali', 'google')),
  }),
  body: record(humanFields),
});

/** Test servers, and so this one, return the code itself. */
function answerWithCode(to: string, type: Kind, purpose: string, isPassed: () => boolean) {
  const account = findAccountByName(to);
  if (account && (purpose === 'reg' || purpose === 'bind')) refuse(412, isTaken[type]);
  if (!account && purpose === 'reset_pwd') refuse(412, 'ACCOUNT_NOT_EXIST');
  if (countRecent(to, purpose) >= FREE_CODES && !isPassed()) refuse(429, 'CAPTCHA_TOO_FREQUENTLY');
  const code = sendCode(to, purpose);
  if (process.env.NODE_ENV !== 'test') console.log(`Demo cloud: the code for ${to} is ${code}`);
  return code;
}

function ownAccount({ account, params }: Pick<Call<'userId'>, 'account' | 'params'>) {
  return account.id === params.userId ? account : refuse(403, 'AU_NO_OPERATION_PERMISSION');
}

/** An account without homes can be cancelled. The demo has no business accounts. */
const conditions = (accountId: string) => {
  const hasHomes = housesOf(accountId).length > 0;
  return {
    pass: !hasHomes,
    exisitStationOrgList: [],
    exisitDeviceOrgList: [],
    exisitGroupAndUserOrgList: [],
    exisitUserStationRel: hasHomes,
  };
};

export const registration = [
  route('POST', '/user-s/acc/user/email/:email/captcha', wanted('mail'), ({ params, query, body }) =>
    answerWithCode(params.email, query.type, query.captchaPurpose, () => isHuman(body)),
  ),
  route('POST', '/user-s/acc/user/phone-number/:phone/captcha', wanted('sms'), ({ params, query, body }) =>
    answerWithCode(params.phone, query.type, query.captchaPurpose, () => isHuman(body)),
  ),
  route(
    'POST',
    '/user-s/acc/register',
    {
      isOpen: true,
      body: record({
        credential: filled,
        userInfo: record({
          name: filled,
          regArea: filled,
          system: oneOf('QUORVEL'),
          email: maybe(text),
          phoneNumber: maybe(text),
          countryCode: maybe(text),
        }),
      }),
    },
    ({ body, token }) => {
      const { name, regArea, email = '', phoneNumber = '', countryCode = '' } = body.userInfo;
      const contact = email || countryCode + phoneNumber;
      if (guestOfToken(token) !== contact) refuse(401, 'quorvel_token_invalid');
      if (findAccountByName(contact)) refuse(412, 'ACCOUNT_ALREADY_REGISTED');
      const id = String(Math.max(...accounts.current.map((account) => Number(account.id))) + 1);
      accounts.current.push(
        createAccount({
          id,
          name,
          regArea,
          email,
          phoneNumber,
          countryCode,
          passwordDigest: body.credential,
        }),
      );
      dropCodes(contact);
      return { id };
    },
  ),
  route(
    'POST',
    '/user-s/acc/my/password/:digest',
    { query: record({ identifier: text, identityType: oneOf(1, 2), captcha: text }) },
    ({ account, params, query }) => {
      if (findAccountByName(query.identifier) !== account) refuse(412, 'ACCOUNT_NOT_EXIST');
      checkCode(query.identifier, query.captcha, ['reset_pwd']);
      if (params.digest === account.passwordDigest) refuse(412, 'PASSWORD_MATCH_IN_HISTORY');
      account.passwordDigest = params.digest;
      dropCodes(query.identifier);
    },
  ),
  route('GET', '/user-s/cancel/check/:userId', { query: record({ language: maybe(text) }) }, (call) =>
    conditions(ownAccount(call).id),
  ),
  route(
    'POST',
    '/user-s/cancel/:userId',
    { body: record({ captcha: text, identifier: text, identityType: oneOf(1, 2), userId: id }) },
    (call) => {
      const account = ownAccount(call);
      const { identifier, captcha } = call.body;
      if (![account.email, phoneOf(account)].includes(identifier)) refuse(412, 'ACCOUNT_NOT_EXIST');
      checkCode(identifier, captcha, ['confirm_code']);
      if (!conditions(account.id).pass) refuse(412, 'CANCEL_ACCOUNT_NOT_ALLOWED');
      accounts.current = accounts.current.filter((each) => each !== account);
      return { cancelSuccess: true };
    },
  ),
];
