import { StyleSheet } from 'react-native';
import { HudUtil } from '../../core/hud';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';

export interface ExplainButtonProps {
  /** What is explained: the label beside it. */
  title: string;
  text: string;
  /** For counting; the text shows by itself. */
  onPress?(): void;
}

/** Stands behind the label of a field that not everybody knows. As large as a finger, and no higher than the label. */
export function ExplainButton({ title, text, onPress }: ExplainButtonProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <TouchableIconFont
      name="Question"
      label={`${title}?`}
      size={16}
      color={appColor.text_supplementary}
      onPress={() => {
        onPress?.();
        void HudUtil.tell({ title, message: text });
      }}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { marginVertical: -space.m, marginLeft: -space.m } });
