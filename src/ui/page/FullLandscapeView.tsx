import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lockToLandscape, lockToPortrait } from '../../core/phone/orientation';

/** Rotates the phone's screen to landscape while mounted. */
export function FullLandscapeView({ children }: { children: ReactNode }) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  useEffect(() => {
    void lockToLandscape();
    return () => void lockToPortrait();
  }, []);
  return (
    <View
      style={[
        styles.page,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <StatusBar hidden />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
