import { ApiConfig } from '@/config/ApiConfig';
import { EffectActions } from '@/config/EffectActions';
import { saveTokenTemp } from '@/core/tokens';
import type { HumanPass } from '@/domain/cloud/human-check/humanCheck';
import { fetchExistMemberList, fetchModifyRelationTargetPerson } from '@/domain/house/people/relations';
import { silent } from '@/net/client';
import {
  every,
  type FailureHooks,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  send,
  watch,
  withLoading,
} from '@/store/effects';
import { registerUser, resetPassword, sendVerificationCode } from './api/contact';
import {
  fetchAgreePrivacyPolicy,
  fetchNpsState,
  fetchPolicyAgreeState,
  fetchSetNpsState,
  fetchSetUserPreferences,
  fetchUpdateUserLanguage,
  fetchUserInfo,
  fetchUserPreferences,
  logoutConditionCheck,
  modifyUserEmail,
  modifyUserName,
  modifyUserPhone,
  modifyUserUserName,
  postFeedback,
  postNpsScore,
  sendPersonalInfoEmail,
  updateUserAvatar,
  updateUserPassword,
} from './api/profile';
import { checkAccountMdcExit, fetchLogout, fetchTokenForC, login4Captcha } from './api/session';
import type { Contact, LoginUser, TokenData } from './model';
import { renameLogin } from './session/loginMemory';
import { saveIsProtocolAgreed } from './start-dialogs/startDialogMarks';

const { CAPTCHA_PURPOSE_REG, CAPTCHA_PURPOSE_RESET } = ApiConfig.OAUTH;

type Checked = { awscInfo?: HumanPass | null } & FailureHooks;

/** Sends a verification code to someone who is not signed in. */
const sendCodeFor =
  (captchaPurpose: string) =>
  ({ isEmailInput, account, phonePrefix, ...rest }: Contact & Checked) =>
    sendVerificationCode({ contact: { isEmailInput, account, phonePrefix }, captchaPurpose, ...rest });

/** Trades a verification code for the token of the next step. Like a sign-in, it changes nothing for the account. */
async function tradeCode({
  isEmailInput,
  account,
  phonePrefix,
  verCode,
  ...hooks
}: Contact & { verCode: string } & ReadHooks): Promise<Result<TokenData>> {
  const answer = await login4Captcha({ isEmailInput, account, phonePrefix, verCode }, hooks);
  if (answer.isSuccess && !hooks.signal?.aborted) await saveTokenTemp(answer.data);
  return answer;
}

async function checkIsNamed(change: Partial<LoginUser>): Promise<boolean> {
  // People wait for it, also after a wrong code.
  const answer = await fetchUserInfo({ ...silent, timeout: 5000 });
  const fields = Object.keys(change) as (keyof LoginUser)[];
  return answer.isSuccess && fields.every((field) => answer.data[field] === change[field]);
}

/** The sign-in form follows a new name, also if nobody waits for the answer. */
const renaming =
  <Asked>(
    save: (asked: Asked & FailureHooks) => Promise<Result<unknown>>,
    read: (asked: Asked) => Partial<LoginUser>,
  ) =>
  async (asked: Asked): Promise<Result<unknown>> => {
    const change = read(asked);
    const answer = await save({ ...asked, checkIsDone: () => checkIsNamed(change) });
    if (answer.isSuccess) await renameLogin(change);
    return answer;
  };

/** Role id of ordinary members. */
const MEMBER_ROLE_ID = 3;
const modifyMemberRole = ({
  roleType,
  entityId,
  ...hooks
}: { roleType: { apiRoleId?: string | number | null }; entityId: string | number } & FailureHooks) =>
  fetchModifyRelationTargetPerson({
    relationId: entityId,
    roleId: roleType.apiRoleId ?? MEMBER_ROLE_ID,
    ...hooks,
  });

const requests = {
  // Sign-in and sign-out. A sign-in changes nothing for the account, so it is no write
  [EffectActions.REQUEST_TOKEN_FOR_C]: latest(fetchTokenForC),
  [EffectActions.REQUEST_TOKEN]: withLoading(latest(fetchTokenForC)),
  [EffectActions.REQUEST_LOGOUT]: withLoading(send(fetchLogout)),

  // Registration
  [EffectActions.REQUEST_VER_CODE_4_REGISTER]: withLoading(every(sendCodeFor(CAPTCHA_PURPOSE_REG))),
  [EffectActions.REQUEST_TOKEN_4_REGISTER]: withLoading(latest(tradeCode)),
  [EffectActions.REQUEST_REGISTER_USER]: withLoading(send(registerUser)),

  // Recovery of a lost password
  [EffectActions.REQUEST_VER_CODE_4_FORGOT]: withLoading(every(sendCodeFor(CAPTCHA_PURPOSE_RESET))),
  [EffectActions.REQUEST_TOKEN_4_FORGOT]: withLoading(latest(tradeCode)),
  [EffectActions.REQUEST_RESET_PASSWORD]: withLoading(send(resetPassword)),

  // The signed-in user
  [EffectActions.REQUEST_LOGIN_USER_INFO]: latest(fetchUserInfo),
  [EffectActions.REQUEST_EDIT_USER_NICK_NAME]: send(modifyUserName),
  [EffectActions.REQUEST_EDIT_USERNAME]: send(
    renaming(modifyUserUserName, ({ userName }) => ({ username: userName })),
  ),
  [EffectActions.REQUEST_EDIT_USER_AVATAR]: send(updateUserAvatar),
  [EffectActions.REQUEST_EDIT_USER_EMAIL]: withLoading(
    send(renaming(modifyUserEmail, ({ email }) => ({ email }))),
  ),
  [EffectActions.REQUEST_EDIT_USER_PHONE]: withLoading(
    send(renaming(modifyUserPhone, ({ phone, countryCode }) => ({ phone, phoneAreaCode: countryCode }))),
  ),
  [EffectActions.REQUEST_RESET_USER_PASSWORD]: send(updateUserPassword),
  [EffectActions.REQUEST_SEND_PERSONAL_INFO_EMAIL]: every(sendPersonalInfoEmail),
  [EffectActions.REQUEST_CHECK_LOGOUT_CONDITION]: latest(logoutConditionCheck),
  /** `phone` includes its prefix. */
  [EffectActions.REQUEST_SEND_PHONE_VERIFY_CODE]: withLoading(
    every(({ phone, ...rest }: { phone: string; captchaPurpose: string } & Checked) =>
      sendVerificationCode({ contact: { isEmailInput: false, account: phone }, ...rest }),
    ),
  ),
  [EffectActions.REQUEST_SEND_EMAIL_VERIFY_CODE]: every(
    ({ email, ...rest }: { email: string; captchaPurpose: string } & Checked) =>
      sendVerificationCode({ contact: { isEmailInput: true, account: email }, ...rest }),
  ),

  // Settings and consent
  [EffectActions.REQUEST_USER_SETTING]: latest(fetchUserPreferences),
  [EffectActions.REQUEST_SET_TEMP_UNIT]: send(fetchSetUserPreferences),
  [EffectActions.REQUEST_SEND_LANGUAGE]: send(fetchUpdateUserLanguage),
  // No write: if its answer gets lost, there is nothing to check. People are asked again.
  [EffectActions.REQUEST_UPDATE_AGREED_PROTOCOL]: latest(async (hooks: ReadHooks) => {
    await saveIsProtocolAgreed();
    return fetchAgreePrivacyPolicy(hooks);
  }),

  // Members
  [EffectActions.REQUEST_SEARCH_MEMBER]: latest(fetchExistMemberList),
  [EffectActions.REQUEST_MODIFY_MEMBER_ROLE]: send(modifyMemberRole),

  // Opinions
  [EffectActions.REQUEST_SEND_FEEDBACK]: withLoading(every(postFeedback)),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_CHECK_ACCOUNT_MDC_EXIT]: latest(checkAccountMdcExit),
  [EffectActions.REQUEST_PROTOCOL_STATE]: latest(fetchPolicyAgreeState),
  [EffectActions.REQUEST_NPS_STATE]: latest(fetchNpsState),
  [EffectActions.REQUEST_SET_NPS_STATE]: send(fetchSetNpsState),
  [EffectActions.REQUEST_SEND_NPS_SCORE]: send(postNpsScore),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchAccountEffect = () => watch(requests);
