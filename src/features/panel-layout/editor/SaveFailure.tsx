import { StyleSheet } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { SaveStep } from '@/domain/panel-layout/saving';
import { CancelButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { FloatingCard } from '@/ui/page/Card';
import { useAnnouncement } from '@/ui/text/announce';
import { SubText } from '@/ui/text/SubText';

const TEXTS: Record<SaveStep, TextKey> = {
  PLAN: 'own_layout_not_saved',
  WIRING: 'own_layout_wiring_not_saved',
  UNKNOWN: 'own_layout_maybe_saved',
};

/** Says what a failed save has stored, and offers to save the rest. */
export function SaveFailure({ failedStep, onRetry }: { failedStep: SaveStep; onRetry(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const text = i18nt(TEXTS[failedStep]);
  useAnnouncement(text);
  return (
    <FloatingCard isPadded={false} style={styles.card}>
      <Icon name="alert-caution" size={22} color={appColor.status_error} />
      <SubText preset="note" role="alert" style={styles.text}>
        {text}
      </SubText>
      <CancelButton title={i18nt('retry')} onPress={onRetry} />
    </FloatingCard>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: space.m,
    paddingLeft: space.l,
    paddingVertical: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  text: { flex: 1 },
});
