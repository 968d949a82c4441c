import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { SubText } from '../text/SubText';
import { HorizontalDivideLine } from './dividers';

export interface CardProps {
  /** Set it to false for rows and pictures that reach the edges. */
  isPadded?: boolean;
  onPress?(): void;
  /** Describes a press for screen readers, if the card's texts do not. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** Groups related content on the page's background. */
export function Card({ isPadded = true, onPress, label, style, testID, children }: CardProps) {
  const { appColor } = useUserInterfaceStyle();
  const look = [styles.card, { backgroundColor: appColor.card_bg_1 }, isPadded && styles.padded, style];
  return onPress ? (
    <SubTouchableOpacity onPress={onPress} aria-label={label} testID={testID} style={look}>
      {children}
    </SubTouchableOpacity>
  ) : (
    <View testID={testID} style={look}>
      {children}
    </View>
  );
}

/** A card over a canvas or map, which stays visible around it. */
export const FloatingCard = ({ style, ...card }: CardProps) => (
  <Card {...card} style={[styles.floating, style]} />
);

/** A card with rows, separated by thin lines. Empty rows are left out. */
export function RowsCard({ children, style }: { children: ReactNode[]; style?: StyleProp<ViewStyle> }) {
  const rows = children.flat().filter(Boolean);
  return (
    <Card isPadded={false} style={style}>
      {rows.map((row, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows bear keys of their own where they can move
        <View key={position}>
          {position > 0 && <HorizontalDivideLine style={styles.line} />}
          {row}
        </View>
      ))}
    </Card>
  );
}

export interface SectionTitleProps {
  children: ReactNode;
  /** Shown at the right end, such as a sum or a button. */
  right?: ReactNode;
}

/** Heading for the cards below. */
export const SectionTitle = ({ children, right }: SectionTitleProps) => (
  <View style={styles.section}>
    <SubText preset="headline" role="heading" style={styles.sectionTitle}>
      {children}
    </SubText>
    {right}
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden' },
  padded: { padding: space.l },
  floating: { overflow: 'visible', boxShadow: '0 4px 16px #1F252C1F' },
  line: { marginHorizontal: space.l },
  section: { marginTop: space.m, flexDirection: 'row', alignItems: 'center', gap: space.m },
  sectionTitle: { flex: 1, minWidth: 0 },
});
