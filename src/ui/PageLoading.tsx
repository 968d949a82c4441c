import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../core/theme';

/** Fills the page while its script is loaded. */
export function PageLoading() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <ActivityIndicator color={appColor.mainTheme} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center' } });
