import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { SubText } from '../text/SubText';
import { Switcher } from './Switcher';

export interface SwitchItemViewProps {
  title: string;
  /** Consequence of the setting. */
  desc: string;
  isSelected: boolean;
  onSwitchPress(): void;
}

/** A switch with a title and a description. */
export const SwitchItemView = ({ title, desc, isSelected, onSwitchPress }: SwitchItemViewProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <SubText>{title}</SubText>
      <SubText preset="note" tone="quiet">
        {desc}
      </SubText>
    </View>
    <Switcher label={title} on={isSelected} onPress={onSwitchPress} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: space.xs },
});
