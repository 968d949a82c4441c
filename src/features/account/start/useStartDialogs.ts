import { BackHandler, Platform } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { isPhoneAddress } from '@/core/links';
import { navigateByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { restartApp } from '@/core/phone/restart';
import { getWholeToken } from '@/core/tokens';
import { logoutClearInfo } from '@/domain/account/session/signOut';
import { DialogConfigStep, updateDialogConfig } from '@/domain/account/start-dialogs/slice';
import {
  saveAgreedProtocolInfo,
  saveIsNeedCanBindEmail4Local,
  saveShownNoticesIds,
  saveShownUpgradeIds,
} from '@/domain/account/start-dialogs/startDialogMarks';
import { useAppDispatch, useAppSelector, useRequest } from '@/store/hooks';
import { openLink } from '@/ui/web/openLink';

// Actions of the start dialogs: remember the answer, close the dialog, continue with the next one.

function useNextDialog() {
  const request = useRequest();
  return (next: keyof typeof DialogConfigStep) =>
    request(EffectActions.REQUEST_DIALOG_CONFIG, { step: DialogConfigStep[next].priority });
}

export function usePrivacyDialogHooks() {
  const dispatch = useAppDispatch();
  const request = useRequest();
  const goOn = useNextDialog();

  return {
    /** `hasChain`: further start dialogs may follow on this screen. */
    async handleAgreeProtocolButtonPress(hasChain = true) {
      if (hasChain && (await getWholeToken())) request(EffectActions.REQUEST_UPDATE_AGREED_PROTOCOL, {});
      else await saveAgreedProtocolInfo();
      if (hasChain) goOn('ANNOUNCEMENT');
    },
    /** Only Android apps can close themselves. Elsewhere the app restarts and asks again. */
    async handleExitAppButtonPress(hasChain = true) {
      await logoutClearInfo(dispatch);
      if (Platform.OS !== 'android') return restartApp();
      // Android keeps the closed app, and would show the pages of the former session again.
      if (hasChain) popToAndPushActionByRoot('Root', 'LoginPage');
      BackHandler.exitApp();
    },
  };
}

/** The service sends addresses without a scheme, too. */
function openNoticeLink(link = '') {
  const address = link.trim();
  if (address) void openLink({ url: isPhoneAddress(address) ? address : `https://${address}` });
}

export function useAnnouncementDialogHooks() {
  const announcement = useAppSelector(({ dialogConfig }) => dialogConfig.announcement);
  const goOn = useNextDialog();

  const handleAnnouncementCancel = async () => {
    await saveShownNoticesIds(announcement?.announcementId);
    goOn('VERSION_UPDATE');
  };
  const openThenClose = (link?: string) => () => {
    openNoticeLink(link);
    return handleAnnouncementCancel();
  };
  return {
    handleAnnouncementPress: openThenClose(announcement?.buttonLink),
    handleAnnouncementSubPress: openThenClose(announcement?.subButtonLink),
    handleAnnouncementCancel,
  };
}

export function useVersionUpgradeDialogHooks() {
  const version = useAppSelector(({ dialogConfig }) => dialogConfig.newVersionInfo);
  const goOn = useNextDialog();

  const handleVersionUpgradeCancel = async () => {
    await saveShownUpgradeIds(version?.id);
    goOn('BIND_EMAIL');
  };
  return {
    handleVersionUpgradeCancel,
    /** A forced update stays open until the new version runs. */
    handleVersionUpdateClick() {
      openNoticeLink(version?.downloadURL);
      if (!version?.isForce) void handleVersionUpgradeCancel();
    },
  };
}

export function useBindEmailDialogHooks() {
  const dispatch = useAppDispatch();
  const id = useAppSelector(({ user }) => user.id);

  const handleBindEmailCancelClick = () => {
    dispatch(updateDialogConfig({ isOver: true }));
    void saveIsNeedCanBindEmail4Local(id);
  };
  return {
    handleBindEmailCancelClick,
    handleBindEmailConfirmClick() {
      handleBindEmailCancelClick();
      navigateByRoot('ChangeEmailPage');
    },
  };
}
