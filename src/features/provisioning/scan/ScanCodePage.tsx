import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { formatScanPageTitle } from '@/core/values/texts';
import { LiveCamera } from '@/ui/camera/LiveCamera';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { ScreenStatusBar } from '@/ui/page/ScreenStatusBar';
import { SafeAreaBottomView, SafeAreaTopView } from '@/ui/page/safeArea';
import { SubText } from '@/ui/text/SubText';
import { LocalModeUpdateTipsView } from './LocalModeUpdateTipsView';
import { ScanFrame } from './ScanFrame';
import { useScanCodePage } from './useScanCodePage';

const WHITE = '#FFFFFF';

/** Scans the label of a device, with the camera or from a photo. */
export function ScanCodePage() {
  const page = useScanCodePage();
  const { width, height } = useWindowDimensions();
  const isPassword = page.purpose === AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD;
  return (
    <View style={styles.page}>
      <ScreenStatusBar style="light" />
      {page.isFilming && (
        <LiveCamera
          isTorchOn={page.isTorchOn}
          onTorchFailed={page.missTorch}
          onCode={page.read}
          onFailed={page.missCamera}
        />
      )}
      <SafeAreaTopView />
      <View style={styles.over}>
        <ScanFrame side={Math.min(width - 124, height * 0.4)}>
          {page.isCameraMissing && (
            <SubText style={[styles.white, styles.missing]} role="alert">
              {i18nt('no_camera_permission')}
            </SubText>
          )}
        </ScanFrame>
        <SubTouchableOpacity onPress={page.help} style={styles.help}>
          <SubText style={styles.white}>{i18nt('scan_qr_code_2')}</SubText>
        </SubTouchableOpacity>
        <View style={styles.room} />
        <View style={styles.actions}>
          <Action
            icon="dianlaing"
            text={i18nt('scan_qr_code_3')}
            isOn={page.isTorchOn}
            onPress={page.toggleTorch}
          />
          {page.type && (
            <Action
              icon="shuruSN1"
              text={i18nt(isPassword ? 'device_check_password_8' : 'scan_qr_code_4')}
              onPress={page.type}
            />
          )}
          <Action icon="saomatupian" text={i18nt('scan_qr_code_5')} onPress={page.openPhotos} />
        </View>
        <View style={styles.header}>
          <NavigationBack backButtonColor={WHITE} />
          <SubText preset="headline" role="heading" style={[styles.white, styles.title]}>
            {formatScanPageTitle(page.purpose)}
          </SubText>
          <View style={styles.side} />
        </View>
      </View>
      <SafeAreaBottomView />
      {page.news.isShown && <LocalModeUpdateTipsView onClose={page.news.close} />}
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  text: string;
  isOn?: boolean;
  onPress?(): void;
}
const Action = ({ icon, text, isOn, onPress }: ActionProps) => (
  <SubTouchableOpacity
    disabled={!onPress}
    onPress={onPress}
    aria-pressed={isOn}
    style={[styles.action, !onPress && styles.missingAction]}
  >
    <View style={[styles.disc, isOn && styles.discOn]}>
      <Icon name={icon} color={isOn ? '#1F252C' : WHITE} />
    </View>
    <SubText preset="note" style={[styles.white, styles.caption]}>
      {text}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#1F252C', overflow: 'hidden' },
  over: { flex: 1, alignItems: 'center', paddingTop: TOUCH_SIZE + space.xl },
  header: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  side: { width: TOUCH_SIZE },
  white: { color: WHITE },
  missing: { textAlign: 'center' },
  help: {
    marginTop: space.l,
    marginHorizontal: space.l,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: '#00000080',
  },
  room: { flex: 1 },
  actions: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    paddingHorizontal: space.l,
    paddingBottom: space.xl,
    gap: space.s,
  },
  action: { flex: 1, alignItems: 'center', gap: space.s },
  missingAction: { opacity: 0.3 },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF33',
  },
  discOn: { backgroundColor: WHITE },
  caption: { textAlign: 'center' },
});
