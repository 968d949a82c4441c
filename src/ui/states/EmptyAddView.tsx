import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import type { IconName } from '../icons/icons';
import { Card } from '../page/Card';
import { SubText } from '../text/SubText';

interface EmptyAddViewProps {
  title: string;
  content: string;
  addText: string;
  addIcon?: IconName;
  onAdd?(): void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Placeholder for an empty list, with a button to add the first item. */
export const EmptyAddView = ({
  title,
  content,
  addText,
  addIcon = 'tianjiablack',
  onAdd,
  containerStyle,
}: EmptyAddViewProps) => (
  <Card style={[styles.card, containerStyle]}>
    <SubText preset="headline">{title}</SubText>
    <SubText preset="note" tone="quiet">
      {content}
    </SubText>
    <SubmitButton icon={addIcon} title={addText} onPress={onAdd} style={styles.button} />
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: space.s },
  button: { minWidth: 175, alignSelf: 'center', marginTop: space.s },
});
