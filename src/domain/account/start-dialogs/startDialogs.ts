import type { Store } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { StorageKeys } from '@/config/StorageKeys';
import { getCurrentLanguage, i18nt } from '@/core/i18n';
import { nativeApp } from '@/core/native/nativeApp';
import { checkIsNeedAppUpgrade4Auto } from '@/core/phone/appInfo';
import { readStored } from '@/core/storage';
import { getWholeToken } from '@/core/tokens';
import { isYes } from '@/core/values/json';
import { checkAppVersionUpgrade, fetchAnnouncementTips } from '@/domain/cloud/appApi';
import type { LatestAppVersion } from '@/domain/cloud/model';
import { silent } from '@/net/client';
import { latest, type RequestsOf, success, watch } from '@/store/effects';
import type { RootState } from '@/store/state';
import { fetchPolicyAgreeState, fetchUserInfo } from '../api/profile';
import {
  type DialogConfigState,
  DialogConfigStep,
  resetDialogConfig,
  updateDialogConfig,
  type VersionUpgradeInfo,
} from './slice';
import {
  checkHasAgreedProtocol,
  checkIsNeedCanBindEmail4Local,
  checkIsNoticeShown,
  checkIsUpgradeShown,
  saveIsProtocolAgreed,
} from './startDialogMarks';

interface Run {
  isSignedIn: boolean;
  user: RootState['user'];
  signal?: AbortSignal;
}
/** Checks one dialog. Returns its state for the slice, or null if it is not due. */
type Step = (run: Run) => Promise<Partial<DialogConfigState> | null>;

const findPrivacyDialog: Step = async ({ isSignedIn, signal }) => {
  if (!isSignedIn) return (await checkHasAgreedProtocol()) ? null : { canShowPrivacyPolicy: true };
  const state = await fetchPolicyAgreeState({ signal, ...silent });
  if (state.isSuccess && state.data) await saveIsProtocolAgreed();
  return state.isSuccess && !state.data ? { canShowPrivacyPolicy: true } : null;
};

const findAnnouncementDialog: Step = async ({ isSignedIn, signal }) => {
  const answer = await fetchAnnouncementTips({ isToken: isSignedIn, signal, ...silent });
  if (!answer.isSuccess || !answer.data.announcementId) return null;
  const isShown = await checkIsNoticeShown(answer.data.announcementId);
  return isShown ? null : { canShowAnnouncement: true, announcement: answer.data };
};

/** Only versions marked like this are forced on people. */
const checkIsForced = ({ upgradeType }: LatestAppVersion) => upgradeType === 'FORCE_UPGRADE';

function findNotice({ appNoticeContentList = [] }: LatestAppVersion): string | undefined {
  const own = appNoticeContentList.find(({ language }) => language === getCurrentLanguage());
  return (own ?? appNoticeContentList.findLast(({ language }) => language === 'en'))?.content;
}

export function transformerVersionUpgrade(version: LatestAppVersion): VersionUpgradeInfo {
  const isForce = checkIsForced(version);
  return {
    id: version.id,
    title: i18nt(isForce ? 'update_app_3' : 'update_app_2'),
    content: findNotice(version) ?? i18nt('update_app_4'),
    clickStr: i18nt('update_app_1'),
    isForce,
    downloadURL: version.downloadLink,
    innerVersion: version.innerVersion,
    version: version.version,
  };
}

const findUpgradeDialog: Step = async ({ signal }) => {
  if (!(await checkIsNeedAppUpgrade4Auto())) return null;
  const answer = await checkAppVersionUpgrade({ signal, ...silent });
  const version = answer.isSuccess ? answer.data : null;
  if (!version?.id) return null;
  const isDue = checkIsForced(version) || !(await checkIsUpgradeShown(version.id));
  return isDue ? { canShowAppUpgrade: true, newVersionInfo: transformerVersionUpgrade(version) } : null;
};

/** Accounts with a foreign phone number should also have an e-mail address. */
const findBindEmailDialog: Step = async ({ isSignedIn, user, signal }) => {
  if (!isSignedIn) return null;
  // Right after the start the user may not be loaded yet.
  const known = user.id ? success(user) : await fetchUserInfo({ signal, ...silent });
  if (!known.isSuccess) return null;
  const { id, email, phone, phoneAreaCode } = known.data;
  const isWithoutMail = phone && !email && phoneAreaCode && phoneAreaCode !== '86';
  return isWithoutMail && (await checkIsNeedCanBindEmail4Local(id)) ? { canShowBindEmail: true } : null;
};

let hasStartedServices = false;
/** Starts the outside services of the native part: once per run of the app, and only after the user has agreed. */
async function startOutsideServices(): Promise<void> {
  if (hasStartedServices || !(await readStored(StorageKeys.IS_PROTOCOL_AGREED, isYes))) return;
  hasStartedServices = await nativeApp.initThirdSDK().catch(() => false);
}

const STEPS: [priority: number, step: Step][] = [
  [DialogConfigStep.USER_PRIVACY.priority, findPrivacyDialog],
  [DialogConfigStep.ANNOUNCEMENT.priority, findAnnouncementDialog],
  [DialogConfigStep.VERSION_UPDATE.priority, findUpgradeDialog],
  [DialogConfigStep.BIND_EMAIL.priority, findBindEmailDialog],
];

/** The sign-in page and the tabs both ask. A late answer to one must not close what the other has opened. */
let newestRun = new AbortController();

const createRequests = ({ dispatch, getState }: Pick<Store<RootState>, 'dispatch' | 'getState'>) => ({
  /** Shows the first dialog that is due, starting at `step`. */
  [EffectActions.REQUEST_DIALOG_CONFIG]: latest(async ({ step: from = 0 }: { step?: number }) => {
    newestRun.abort();
    newestRun = new AbortController();
    const { signal } = newestRun;
    // Closes the previous dialog at once, since its button started this request.
    if (from > 0) dispatch(resetDialogConfig());
    const isSignedIn = Boolean(await getWholeToken());
    for (const [priority, findDialog] of STEPS) {
      if (priority < from) continue;
      if (priority > DialogConfigStep.USER_PRIVACY.priority) await startOutsideServices();
      const dialog = await findDialog({ isSignedIn, user: getState().user, signal });
      if (signal.aborted) return success(null);
      dispatch(updateDialogConfig(dialog ?? {}));
      if (dialog) return success(null);
    }
    dispatch(updateDialogConfig({ isOver: isSignedIn }));
    return success(null);
  }),
});

declare module '@/store/effects' {
  interface Requests extends RequestsOf<ReturnType<typeof createRequests>> {}
}

export const watchDialogEffect = (store: Store<RootState>) => watch(createRequests(store));
