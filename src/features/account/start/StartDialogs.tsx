import { useEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useAppSelector } from '@/store/hooks';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';
import { FirstTimeProtocolView } from './FirstTimeProtocolView';
import { NoticeHtml } from './NoticeHtml';
import { NoticeModalView } from './NoticeModalView';
import {
  useAnnouncementDialogHooks,
  useBindEmailDialogHooks,
  usePrivacyDialogHooks,
  useVersionUpgradeDialogHooks,
} from './useStartDialogs';

/** Shows the start dialog that is due. Used by the screens that start the chain. */
export const StartDialogs = ({ onAgree }: { onAgree?(): void }) => (
  <>
    <PrivacyDialog onAgree={onAgree} />
    <AnnouncementModalView />
    <VersionUpgradeModalView />
    <BindEmailReminder />
  </>
);

function PrivacyDialog({ onAgree }: { onAgree?(): void }) {
  const isVisible = useAppSelector(({ dialogConfig }) => dialogConfig.canShowPrivacyPolicy);
  const { handleAgreeProtocolButtonPress, handleExitAppButtonPress } = usePrivacyDialogHooks();
  return (
    <FirstTimeProtocolView
      isVisible={isVisible}
      onAgreePress={() => {
        onAgree?.();
        void handleAgreeProtocolButtonPress();
      }}
      onExitPress={handleExitAppButtonPress}
    />
  );
}

function AnnouncementModalView() {
  const { canShowAnnouncement, announcement } = useAppSelector(({ dialogConfig }) => dialogConfig);
  const actions = useAnnouncementDialogHooks();
  const { icon_notice_normal, icon_notice_om, icon_notice_upgrade } = useAssets();
  const { height } = useWindowDimensions();
  const images = { MAINTENANCE: icon_notice_om, UPGRADE: icon_notice_upgrade };
  const { type, title, content, richContent, buttonName, subButtonName } = useLast(announcement) ?? {};
  return (
    <NoticeModalView
      visible={canShowAnnouncement}
      image={images[type as keyof typeof images] ?? icon_notice_normal}
      title={title}
      buttons={[
        ...(subButtonName
          ? [
              {
                title: subButtonName,
                preset: 'secondary' as const,
                onPress: actions.handleAnnouncementSubPress,
              },
            ]
          : []),
        { title: buttonName || i18nt('i_know'), onPress: actions.handleAnnouncementPress },
      ]}
      onClose={actions.handleAnnouncementCancel}
    >
      {richContent ? (
        <NoticeHtml html={richContent} title={title} height={height * 0.3} />
      ) : (
        <Text>{content}</Text>
      )}
    </NoticeModalView>
  );
}

function VersionUpgradeModalView() {
  const { canShowAppUpgrade, newVersionInfo } = useAppSelector(({ dialogConfig }) => dialogConfig);
  const { handleVersionUpdateClick, handleVersionUpgradeCancel } = useVersionUpgradeDialogHooks();
  const { iconRocket } = useAssets();
  const version = useLast(newVersionInfo);
  return (
    <NoticeModalView
      visible={canShowAppUpgrade}
      image={iconRocket}
      title={version?.title}
      buttons={[{ title: version?.clickStr ?? '', onPress: handleVersionUpdateClick }]}
      onClose={version?.isForce ? undefined : handleVersionUpgradeCancel}
    >
      <Text>{version?.content}</Text>
    </NoticeModalView>
  );
}

function BindEmailReminder() {
  const isDue = useAppSelector(({ dialogConfig }) => dialogConfig.canShowBindEmail);
  const actions = useBindEmailDialogHooks();
  const latest = useRef(actions);
  latest.current = actions;
  useEffect(() => {
    if (!isDue) return;
    void HudUtil.ask({
      title: i18nt('binding_email_tips_1'),
      message: i18nt('binding_email_tips_2'),
      cancelText: i18nt('binding_email_tips_3'),
      confirmText: i18nt('binding_email_tips_4'),
    }).then((isAgreed) => {
      const { handleBindEmailConfirmClick, handleBindEmailCancelClick } = latest.current;
      if (isAgreed) handleBindEmailConfirmClick();
      else handleBindEmailCancelClick();
    });
  }, [isDue]);
  return null;
}

const Text = ({ children }: { children?: string }) => (
  <ScrollView style={{ flexGrow: 0 }}>
    <SubText tone="normal">{children}</SubText>
  </ScrollView>
);

/** Keeps the content of a dialog while it slides out. */
function useLast<Value>(value: Value | null): Value | null {
  const last = useRef(value);
  if (value) last.current = value;
  return last.current;
}
