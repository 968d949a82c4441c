import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { DeviceBrandType } from '@/domain/device/model/brands';
import { getSetUpPictures } from '@/domain/device/nearby/pictures';
import { type ButtonPreset, SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { useAnnouncement } from '@/ui/text/announce';
import { SubText } from '@/ui/text/SubText';
import { type LinkStage, useDeviceLinkMainPage } from './useDeviceLinkMainPage';

type Page = ReturnType<typeof useDeviceLinkMainPage>;
interface StageLook {
  title: TextKey;
  text?: TextKey;
  icon?: IconName;
  color?: 'status_success' | 'status_warning' | 'status_error';
  buttons: { title: TextKey; preset?: ButtonPreset; press(page: Page): (() => unknown) | undefined }[];
}
const STAGES: Record<LinkStage, StageLook> = {
  linking: { title: 'device_link_9', buttons: [] },
  late: {
    title: 'device_link_9',
    text: 'own_no_answer_yet',
    buttons: [{ title: 'back', preset: 'secondary', press: ({ goBack }) => goBack }],
  },
  unknown: {
    title: 'notice_please',
    text: 'own_answer_lost',
    icon: 'tishi',
    color: 'status_warning',
    buttons: [{ title: 'back', press: ({ goBack }) => goBack }],
  },
  notFound: {
    title: 'device_link_10',
    text: 'device_link_11',
    icon: 'tishi',
    color: 'status_warning',
    buttons: [
      { title: 'retry', press: ({ retry }) => retry },
      { title: 'device_detail_list_10', preset: 'text', press: ({ openNetwork }) => openNetwork },
    ],
  },
  success: {
    title: 'device_link_14',
    text: 'device_link_15',
    icon: 'Subtract',
    color: 'status_success',
    buttons: [
      { title: 'device_link_20', press: ({ openOutput }) => openOutput },
      { title: 'device_link_27', preset: 'text', press: ({ finish }) => finish },
    ],
  },
  failed: {
    title: 'device_link_12',
    text: 'device_link_13',
    icon: 'img-del',
    color: 'status_error',
    buttons: [{ title: 'back', press: ({ goBack }) => goBack }],
  },
};

/** Sends a unit the list of its devices and shows the progress. */
export function DeviceLinkMainPage() {
  const { appColor } = useUserInterfaceStyle();
  const page = useDeviceLinkMainPage();
  const { title, text, icon, color, buttons } = STAGES[page.stage];
  useAnnouncement(i18nt(title));
  return (
    <PageView
      footer={buttons.map(({ title: name, preset, press }) => {
        const onPress = press(page);
        return onPress && <SubmitButton key={name} title={i18nt(name)} preset={preset} onPress={onPress} />;
      })}
    >
      <Card style={styles.stage}>
        {icon && color ? (
          <Icon name={icon} size={72} color={appColor[color]} />
        ) : (
          <Linking device={page.childDeviceInfo} />
        )}
        <SubText preset="title" role="status" style={styles.middle}>
          {i18nt(title)}
        </SubText>
        {page.stage === 'failed' && <SubText style={styles.middle}>{page.unitName}</SubText>}
        {text && (
          <SubText preset="note" tone="quiet" style={styles.middle}>
            {i18nt(text)}
          </SubText>
        )}
      </Card>
    </PageView>
  );
}

function Linking({ device }: { device: Page['childDeviceInfo'] }) {
  const assets = useAssets();
  const accessory = device
    ? getSetUpPictures(device.deviceType, DeviceBrandType.BRIMWICK).connect
    : 'deviceConnectBrimwickMsDevice';
  return (
    <View style={styles.linking}>
      <SubImage source={assets[accessory]} style={styles.picture} resizeMode="contain" />
      <SubImage source={assets.deviceConnectIng} style={styles.way} resizeMode="contain" />
      <SubImage source={assets.deviceConnectBrimwickMs} style={styles.picture} resizeMode="contain" />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  middle: { textAlign: 'center' },
  linking: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 72, height: 96 },
  way: { width: 72, height: 72 },
});
