import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { DialogView } from '@/ui/overlays/DialogView';

/** Frame of a human check, with the only button that closes it without passing. */
export function CheckCard({ onClose, children }: { onClose(): void; children: ReactNode }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <DialogView
      label={i18nt('awsc_button_1')}
      style={[styles.card, { backgroundColor: appColor.card_bg_pop }]}
    >
      {children}
      <SubmitButton title={i18nt('cancel')} preset="textQuiet" onPress={onClose} />
    </DialogView>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.xl,
    padding: space.xl,
    paddingBottom: space.s,
    gap: space.s,
    borderRadius: radius.card,
  },
});
