import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { DefaultPageLoading } from './PageScaffoldView';

/** Shown while something loads without which a page cannot be drawn. */
export function PageLoading() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <DefaultPageLoading />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
