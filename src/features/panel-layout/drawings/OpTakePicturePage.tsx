import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { LiveCamera, type LiveCameraHandle, type Photo } from '@/ui/camera/LiveCamera';
import { useTorch } from '@/ui/camera/useTorch';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { goBack } from '@/ui/page/NavigationBack';
import { ScreenStatusBar } from '@/ui/page/ScreenStatusBar';
import { SafeAreaBottomView, SafeAreaTopView } from '@/ui/page/safeArea';
import { SubText } from '@/ui/text/SubText';

declare module '@/core/navigation/params' {
  interface RouteParams {
    OpTakePicturePage: {
      /** Returned as the result's `type`. */
      actionType?: number;
      title?: string;
      backTo?: AnyRoute;
      isNeedBase64?: boolean;
      /** Returned with the photo, unchanged. */
      otherInfo?: object;
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    photo: { type: number; imageInfo?: Photo; otherInfo?: object };
  }
}

const WHITE = '#FFFFFF';
/** Height of a drawing by its width. */
const SHAPE = 0.71;

/** Takes one photo and returns it to the screen that asked for it. */
export function OpTakePicturePage() {
  const params = useParams('OpTakePicturePage');
  const {
    actionType = AppConfig.SCAN_CODE_ACTION.TAKE_PICTURE,
    title,
    backTo,
    isNeedBase64,
    otherInfo,
  } = params;
  const window = useWindowDimensions();
  const isWide = window.width > window.height;
  const isFocused = useIsFocused();
  const camera = useRef<LiveCameraHandle>(null);
  const [room, setRoom] = useState<{ width: number; height: number }>(window);
  const { isTorchOn, setTorchOn, missTorch } = useTorch();
  const [isMissing, setMissing] = useState(false);
  const [isTaking, setTaking] = useState(false);

  async function take(): Promise<void> {
    setTaking(true);
    // After a failure people can simply try again.
    const imageInfo = await camera.current?.takePhoto({ isBase64Needed: isNeedBase64 }).catch(() => null);
    setTaking(false);
    // Without the camera people have closed the page meanwhile.
    if (imageInfo && camera.current)
      returnResult('photo', { type: actionType, imageInfo, otherInfo }, backTo);
  }

  const frame = Math.min(504, room.width - 2 * 28, (room.height - 2 * space.l) / SHAPE);
  return (
    <View style={styles.page}>
      <ScreenStatusBar style="light" />
      <SafeAreaTopView />
      <View style={styles.header}>
        <TouchableIconFont name="close" label={i18nt('close')} color={WHITE} onPress={goBack} />
        <SubText preset="headline" role="heading" numberOfLines={1} style={[styles.white, styles.title]}>
          {title || i18nt('optimizer_layout_drawing_word_36')}
        </SubText>
        <View style={styles.side} />
      </View>
      <View style={[styles.body, isWide && styles.wide]}>
        <View style={styles.body}>
          <View style={styles.hint}>
            <Icon name="guanyu" size={16} color={WHITE} />
            <SubText preset="note" style={[styles.white, styles.text]}>
              {i18nt('optimizer_layout_drawing_word_9')}
            </SubText>
          </View>
          <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.view}>
            {isFocused && !isMissing && (
              <LiveCamera
                ref={camera}
                isTorchOn={isTorchOn}
                onTorchFailed={missTorch}
                onFailed={() => setMissing(true)}
              />
            )}
            <View pointerEvents="none" style={{ width: frame, height: SHAPE * frame }}>
              {CORNERS.map((corner, i) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: always the same four
                <View key={i} style={[styles.corner, corner]} />
              ))}
            </View>
            {isMissing && (
              <SubText role="alert" style={[styles.white, styles.missing]}>
                {i18nt('no_camera_permission')}
              </SubText>
            )}
          </View>
        </View>
        <View style={[styles.actions, isWide && styles.upright]}>
          <TouchableIconFont
            name={isTorchOn ? 'light-on' : 'light-off'}
            label={i18nt('scan_qr_code_3')}
            isOn={isTorchOn}
            size={32}
            color={WHITE}
            disabled={isMissing}
            onPress={() => setTorchOn(!isTorchOn)}
            style={styles.share}
          />
          <SubTouchableOpacity
            aria-label={i18nt('optimizer_layout_drawing_word_36')}
            disabled={isMissing || isTaking}
            onPress={take}
            style={[styles.shutter, (isMissing || isTaking) && styles.resting]}
          >
            <View style={styles.ring} />
          </SubTouchableOpacity>
          <View style={styles.share} />
        </View>
      </View>
      <SafeAreaBottomView />
    </View>
  );
}

const LINE = { top: { borderTopWidth: 3, top: 0 }, bottom: { borderBottomWidth: 3, bottom: 0 } };
const CORNERS = [LINE.top, LINE.bottom].flatMap((edge) => [
  { ...edge, left: 0, borderLeftWidth: 3 },
  { ...edge, right: 0, borderRightWidth: 3 },
]);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#1F252C' },
  body: { flex: 1 },
  wide: { flexDirection: 'row' },
  white: { color: WHITE },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  side: { width: TOUCH_SIZE },
  hint: {
    flexDirection: 'row',
    gap: space.s,
    marginHorizontal: space.xl,
    marginTop: space.s,
    marginBottom: space.m,
  },
  text: { flex: 1 },
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  corner: { position: 'absolute', width: 24, height: 24, borderColor: '#FF9F2E' },
  missing: { position: 'absolute', paddingHorizontal: space.xl, textAlign: 'center' },
  actions: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.xl },
  upright: { flexDirection: 'column', paddingHorizontal: space.xl },
  share: { flex: 1 },
  shutter: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
  },
  resting: { opacity: 0.4 },
  ring: { width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: '#1F252C' },
});
