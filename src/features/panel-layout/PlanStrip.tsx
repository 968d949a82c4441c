import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { RoundButton } from '../../ui/controls/RoundButton';
import { Icon } from '../../ui/icons/Icon';
import { CanvasStrip } from '../../ui/page/CanvasStrip';

interface PlanStripProps {
  legend?: ReactNode;
  isUpright?: boolean;
  onShowWhole(): void;
}

/** Where north is on a plan, and the way back to the whole of it. */
export function PlanStrip({ onShowWhole, ...strip }: PlanStripProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <CanvasStrip {...strip}>
      <Icon name="zhinanzhen" size={24} color={appColor.text_body} />
      <RoundButton name="dingwei1" label={i18nt('own_layout_whole')} onPress={onShowWhole} />
    </CanvasStrip>
  );
}

/** A plan with its strip: above it, or beside it where there is more width than height. */
export function PlanFrame({ children, ...strip }: PlanStripProps & { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  // The same views either way: a phone that is turned must not lose what has been drawn.
  return (
    <View style={[styles.frame, isWide && styles.wide]}>
      <View style={[styles.strip, isWide && styles.side]}>
        <PlanStrip {...strip} isUpright={isWide} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  wide: { flexDirection: 'row-reverse' },
  strip: { paddingHorizontal: space.l, paddingVertical: space.s },
  side: { maxWidth: 200 },
});
