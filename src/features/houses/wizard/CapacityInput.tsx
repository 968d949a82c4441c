import { StyleSheet } from 'react-native';
import { space } from '@/core/theme/layout';
import { SectionTextInput, type SectionTextInputProps } from '@/ui/forms/SectionTextInput';
import { SubText } from '@/ui/text/SubText';

/** Peak power of all panels. */
export const CapacityInput = (props: SectionTextInputProps) => (
  <SectionTextInput
    inputMode="decimal"
    autoCorrect={false}
    {...props}
    RightComponent={
      <SubText preset="note" tone="quiet" style={styles.unit}>
        kWp
      </SubText>
    }
  />
);

const styles = StyleSheet.create({ unit: { paddingRight: space.s } });
