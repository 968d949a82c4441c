import { StyleSheet, View } from 'react-native';
import { clearCachedDataCenterKey } from '@/core/dataCenter';
import { HudUtil } from '@/core/hud';
import { forgetSeen } from '@/core/localFlags';
import { navigateByRoot } from '@/core/navigation/navigation';
import { SubmitButton } from '@/ui/controls/buttons';

/** Makes the next start behave like the first one. */
async function forget() {
  await forgetSeen();
  await clearCachedDataCenterKey();
  HudUtil.showToast('清除成功');
}

/** For testers; not translated. */
export const DebugLinks = () => (
  <View style={styles.row}>
    <SubmitButton preset="textQuiet" title="API" onPress={() => navigateByRoot('ApiSelectPage')} />
    <SubmitButton preset="textQuiet" title="清除缓存" onPress={forget} />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
