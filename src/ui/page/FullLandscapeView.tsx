import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lockToLandscape, lockToPortrait } from '@/core/phone/orientation';
import { useIsScreenShown } from '../leaving/useIsScreenShown';
import { ScreenStatusBar } from './ScreenStatusBar';

/** Rotates the phone to landscape while its screen is in front. */
export function FullLandscapeView({ children }: { children: ReactNode }) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  const isShown = useIsScreenShown();
  useEffect(() => {
    if (!isShown) return;
    void lockToLandscape();
    return () => void lockToPortrait();
  }, [isShown]);
  return (
    <View
      style={[
        styles.page,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <ScreenStatusBar hidden />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
