import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { RoundButton } from '@/ui/controls/RoundButton';
import { Icon } from '@/ui/icons/Icon';
import { CanvasStrip } from '@/ui/page/CanvasStrip';

interface PlanStripProps {
  legend?: ReactNode;
  isUpright?: boolean;
  onShowWhole(): void;
}

/** A compass and the button that shows the whole plan, beside an optional legend. */
export function PlanStrip({ onShowWhole, ...strip }: PlanStripProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <CanvasStrip {...strip}>
      <Icon name="zhinanzhen" size={24} color={appColor.text_body} />
      <RoundButton name="dingwei1" label={i18nt('own_layout_whole')} onPress={onShowWhole} />
    </CanvasStrip>
  );
}

/** A plan with its strip above it, or beside it in landscape. */
export function PlanFrame({ children, ...strip }: PlanStripProps & { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  // The tree must stay the same when the phone is turned: a new canvas would lose unsaved edits.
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
