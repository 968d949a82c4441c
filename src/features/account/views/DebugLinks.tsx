import { StyleSheet, View } from 'react-native';
import { StorageKeys } from '../../../config/StorageKeys';
import { HudUtil } from '../../../core/hud';
import { forgetSeen } from '../../../core/localFlags';
import { canOpen, navigateByRoot } from '../../../core/navigation';
import { StorageUtil } from '../../../core/storage';
import { SubmitButton } from '../../../ui/buttons';

/** The next start is a first one. */
async function forget() {
  await forgetSeen();
  await StorageUtil.removeDataAsync(StorageKeys.DATA_CENTER_KEY);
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
