import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  awscComponentRef,
  DialogHelper,
  devicePasswordDialogRef,
  googleVerifyComponentRef,
} from '@/core/dialogs';
import { AlertButtonBarStyleType, AlertButtonType, HudUtil, type Question } from '@/core/hud';
import { handlePhoneByLocal, handleSendEmail } from '@/core/phone/contact';
import { space } from '@/core/theme/layout';
import { handleOnlineCustomerService } from '@/domain/account/customerService';
import { startNavigateByLocal } from '@/domain/places/navigationApps';
import { SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { Part } from './Part';

// Components that open above the page.

const CANCEL = { title: 'Cancel', type: AlertButtonType.CANCEL };
const CONFIRM = { title: 'Confirm', type: AlertButtonType.CONFIRM };
const QUESTION = 'The device stops reporting, and its history is lost. This cannot be taken back.';

const tellAnswer = (question: Question) => async () =>
  HudUtil.showToast((await HudUtil.ask(question)) ? 'Yes' : 'No');

const FEEDBACK: Record<string, () => unknown> = {
  Question: tellAnswer({ title: 'Set up Wi-Fi now?', message: 'The device can also do it later.' }),
  'Dangerous question': tellAnswer({
    title: 'Delete this device?',
    message: QUESTION,
    confirmText: 'Delete',
    isDanger: true,
  }),
  'Plain alert': () =>
    HudUtil.showAlert({
      title: 'Leave without saving?',
      titleIcon: 'alert',
      message: QUESTION,
      buttonBarStyle: AlertButtonBarStyleType.SAMPLE,
      actionList: [CANCEL, CONFIRM],
    }),
  'Two alerts': () => {
    HudUtil.showAlert({ message: 'The first' });
    HudUtil.showAlert({ message: 'The second', actionList: [CONFIRM] });
  },
  'Network alert': () => HudUtil.showNetAlert(),
  'Customer service': () => handleOnlineCustomerService({ dcKey: null }),
  Toast: () => HudUtil.showToast('Saved'),
  Sheet: () =>
    HudUtil.updateSheet({
      list: ['Germany +49', 'Austria +43', 'Switzerland +41'].map((title, id) => ({ id, title })),
      selectedItem: { id: 0 },
      pickedCallback: ({ title }) => HudUtil.showToast(title),
    }),
  'Way to a house': () => startNavigateByLocal({ lat: 52.52, lon: 13.405, address: 'Berlin' }),
  Mail: () => handleSendEmail('someone@example.com'),
  Call: () => handlePhoneByLocal('+49 30 123456'),
  Loading: () => {
    HudUtil.startLoading();
    setTimeout(HudUtil.stopLoading, 3000);
  },
  'Setting under way': () => {
    DialogHelper.showSetLoading({ totalSecond: 3 });
    setTimeout(() => DialogHelper.showSetSuccess(), 6000);
  },
  'Setting failed': () => DialogHelper.showSetFailed(),
};

const CHECK = {
  scene: 'kit',
  foreign: true,
  onSuccess: () => HudUtil.showToast('Passed'),
  onError: () => HudUtil.showToast('Failed'),
  onCancel: () => HudUtil.showToast('Cancelled'),
};
const CHECKS: Record<string, () => void> = {
  'Slide captcha': () => awscComponentRef.current?.show({ ...CHECK, appKey: 'kit' }),
  reCAPTCHA: () => googleVerifyComponentRef.current?.show({ ...CHECK, siteKey: 'kit' }),
  'reCAPTCHA at once': () =>
    googleVerifyComponentRef.current?.show({ ...CHECK, siteKey: 'kit', isAtOnce: true }),
  'Device password': () =>
    devicePasswordDialogRef.current?.show({
      positiveClick: HudUtil.showToast,
      negativeClick: () => {},
      onScanClick: () => {},
    }),
};

export const Feedback = () => (
  <Part title="Feedback">
    <View style={styles.row}>
      {Object.entries({ ...FEEDBACK, ...CHECKS }).map(([title, onPress]) => (
        <SubmitButton key={title} title={title} preset="secondary" onPress={onPress} />
      ))}
    </View>
  </Part>
);

export function Frames() {
  const [position, setPosition] = useState<keyof typeof ModalViewPostion | null>(null);
  const [shown, setShown] = useState<keyof typeof ModalViewPostion>('Bottom');
  const content = (
    <>
      <SubText>A tap beside it closes it as well.</SubText>
      <SubmitButton title="Toast" preset="text" onPress={() => HudUtil.showToast('Above the frame')} />
    </>
  );
  const positions = Object.keys(ModalViewPostion) as (keyof typeof ModalViewPostion)[];
  return (
    <Part title="Frames">
      <View style={styles.row}>
        {positions.map((name) => (
          <SubmitButton
            key={name}
            title={name}
            preset="secondary"
            onPress={() => {
              setShown(name);
              setPosition(name);
            }}
          />
        ))}
      </View>
      <CoverModalView
        visible={position !== null}
        position={ModalViewPostion[shown]}
        onCancel={() => setPosition(null)}
      >
        {shown === 'Bottom' ? (
          <SheetCard title="A sheet" onClose={() => setPosition(null)}>
            {content}
          </SheetCard>
        ) : (
          <Card style={styles.framed}>{content}</Card>
        )}
      </CoverModalView>
    </Part>
  );
}

const styles = StyleSheet.create({
  framed: { margin: space.xl, gap: space.m },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
});
