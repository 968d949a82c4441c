import { StyleSheet } from 'react-native';
import { HudUtil } from '@/core/hud';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';

export interface ExplainButtonProps {
  /** Label of the field. */
  title: string;
  text: string;
  /** For usage logs. The explanation opens by itself. */
  onPress?(): void;
}

/** Button that explains a field, shown after its label. Its touch area is large, but no higher than the label. */
export function ExplainButton({ title, text, onPress }: ExplainButtonProps) {
  return (
    <TouchableIconFont
      name="Question"
      label={`${title}?`}
      size={16}
      onPress={() => {
        onPress?.();
        void HudUtil.tell({ title, message: text });
      }}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { marginVertical: -space.m, marginLeft: -space.m } });
