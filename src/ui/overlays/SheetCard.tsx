import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';
import { SafeAreaBottomView } from '../page/safeArea';
import { SubText } from '../text/SubText';
import { DialogView } from './DialogView';

interface SheetCardProps {
  title?: string;
  /** Name of the sheet for screen readers, if it has no title. */
  label?: string;
  /** Adds a close button. */
  onClose?(): void;
  /** True if it cannot be swiped down. */
  isFixed?: boolean;
  children?: ReactNode;
}

/** Content of a sheet at the bottom of the screen. Use it inside a `CoverModalView`. */
export function SheetCard({ title, label, onClose, isFixed, children }: SheetCardProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <DialogView label={title || label} style={[styles.sheet, { backgroundColor: appColor.card_bg_pop }]}>
      {onClose && !isFixed && <View style={[styles.grip, { backgroundColor: appColor.status_off }]} />}
      {(title || onClose) && (
        <View style={styles.head}>
          <SubText preset="headline" role={title ? 'heading' : undefined} style={styles.title}>
            {title}
          </SubText>
          {onClose && (
            <TouchableIconFont name="close1" label={i18nt('close')} onPress={onClose} style={styles.close} />
          )}
        </View>
      )}
      <View style={styles.content}>{children}</View>
      <SafeAreaBottomView />
    </DialogView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
    flexShrink: 1,
  },
  /** Handle that shows that the sheet can be swiped down. */
  grip: {
    position: 'absolute',
    top: 6,
    alignSelf: 'center',
    width: 36,
    height: 4,
    borderRadius: radius.round,
  },
  head: {
    minHeight: TOUCH_SIZE + space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1 },
  /** Puts the sign, which is smaller than its touch area, in line with the content. */
  close: { marginRight: -space.m },
  content: { padding: space.l, paddingTop: 0, gap: space.m, flexShrink: 1 },
});
