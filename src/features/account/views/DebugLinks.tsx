import { StyleSheet, View } from 'react-native';
import { StorageKeys } from '../../../config/StorageKeys';
import { HudUtil } from '../../../core/hud';
import { canOpen, navigateByRoot } from '../../../core/navigation';
import { StorageUtil } from '../../../core/storage';
import { SubmitButton } from '../../../ui/buttons';

/** What the app has seen and shown: without it the next start is a first one. */
const SEEN = [
  StorageKeys.NOTICE_ID_TABLE,
  StorageKeys.AGREED_PROTOCOL,
  StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS,
  StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS_INSIDE,
  StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS,
  StorageKeys.IS_NEED_BIND_EMAIL,
  StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST,
  StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED,
  StorageKeys.DATA_CENTER_KEY,
];

async function forget() {
  await StorageUtil.removeRangeAsync(SEEN);
  HudUtil.showToast('清除成功');
}

/** For testers; not translated. */
export const DebugLinks = () => (
  <View style={styles.row}>
    {canOpen('ApiSelectPage') && (
      <SubmitButton preset="textQuiet" title="API" onPress={() => navigateByRoot('ApiSelectPage')} />
    )}
    <SubmitButton preset="textQuiet" title="清除缓存" onPress={forget} />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
