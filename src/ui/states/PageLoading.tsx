import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { CommonLoadingView } from './loading';

/** Shown while the script of a page loads. */
export function PageLoading() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <CommonLoadingView size={32} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center' } });
