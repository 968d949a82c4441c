import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingViewType } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { Spin } from '../motion/Spin';
import { Cover } from '../overlays/Cover';
import { SubText } from '../text/SubText';

export interface CommonLoadingViewProps {
  /** Width and height in design units. */
  size?: number;
  color?: string;
  iconName?: IconName;
}

/** Spinning loading indicator. */
export function CommonLoadingView({ size = 20, color, iconName = 'loading1' }: CommonLoadingViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View accessible role="progressbar" aria-label={i18nt('refresh_loading')} style={styles.mark}>
      <Spin turnMs={1000}>
        <Icon name={iconName} size={size} color={color ?? appColor.status_primary} />
      </Spin>
    </View>
  );
}

export interface LoadingViewProps {
  isLoading: boolean;
  /** `WHOLE` and `SETTING` cover the parent and block its touches. `CENTER` only shows the indicator. */
  type?: LoadingViewType;
  /** Called when people leave a long wait. Adds a text and a button for that. */
  onLeave?(): void;
}

/** Milliseconds before the screen dims. Most answers come earlier. */
const DIM_AFTER = 250;
function useDimmed(isLoading: boolean): boolean {
  const [isDimmed, setDimmed] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setDimmed(true), DIM_AFTER);
    return () => {
      clearTimeout(timer);
      setDimmed(false);
    };
  }, [isLoading]);
  return isLoading && isDimmed;
}

export function LoadingView({ isLoading, type = LoadingViewType.WHOLE, onLeave }: LoadingViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const isDimmed = useDimmed(isLoading);
  if (type === LoadingViewType.CENTER) {
    return isLoading ? (
      <View style={[StyleSheet.absoluteFill, styles.middle]} pointerEvents="none">
        <View style={[styles.box, { backgroundColor: appColor.card_bg_toast }]}>
          <CommonLoadingView size={32} color={appColor.basic_white} />
        </View>
      </View>
    ) : null;
  }
  return (
    <>
      {/* Blocks touches at once. */}
      {isLoading && <View style={StyleSheet.absoluteFill} testID="loading" />}
      {/* Brightens slowly, because a dialog often follows: the screen must not flash in between. */}
      <Cover visible={isDimmed} position="center">
        {!isDimmed ? null : type === LoadingViewType.WHOLE && !onLeave ? (
          <CommonLoadingView size={36} color={appColor.basic_white} />
        ) : (
          <View style={[styles.card, { backgroundColor: appColor.card_bg_pop }]}>
            <CommonLoadingView size={36} />
            <SubText style={styles.text}>{i18nt(onLeave ? 'own_still_waiting' : 'set_ing')}</SubText>
            {onLeave && (
              <SubmitButton preset="secondary" title={i18nt('own_stop_waiting')} onPress={onLeave} />
            )}
          </View>
        )}
      </Cover>
    </>
  );
}

const styles = StyleSheet.create({
  mark: { alignSelf: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  box: { padding: space.l, borderRadius: radius.card },
  card: {
    margin: space.xl,
    padding: space.xl,
    gap: space.l,
    borderRadius: radius.card,
    alignItems: 'center',
  },
  text: { textAlign: 'center' },
});
