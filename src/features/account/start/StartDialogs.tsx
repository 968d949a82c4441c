import { useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { useAppSelector } from '@/store/hooks';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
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
      onExitPress={() => void handleExitAppButtonPress()}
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
  const isVisible = useAppSelector(({ dialogConfig }) => dialogConfig.canShowBindEmail);
  const { handleBindEmailCancelClick, handleBindEmailConfirmClick } = useBindEmailDialogHooks();
  return (
    <CoverModalView
      visible={isVisible}
      position={ModalViewPostion.Center}
      onCancel={handleBindEmailCancelClick}
    >
      <View style={{ paddingHorizontal: space.xl }}>
        <DialogCard
          title={i18nt('binding_email_tips_1')}
          message={i18nt('binding_email_tips_2')}
          buttons={[
            {
              title: i18nt('binding_email_tips_3'),
              preset: 'secondary',
              onPress: handleBindEmailCancelClick,
            },
            { title: i18nt('binding_email_tips_4'), onPress: handleBindEmailConfirmClick },
          ]}
        />
      </View>
    </CoverModalView>
  );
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
