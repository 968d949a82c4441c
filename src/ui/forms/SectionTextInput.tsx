import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { i18nt } from '../../core/i18n';
import { space } from '../../core/theme/layout';
import { SubText } from '../text/SubText';
import { SubTextInput, type SubTextInputProps } from './SubTextInput';

export interface SectionTextInputProps extends SubTextInputProps {
  title: string;
}

/** A named field of a form. */
export const SectionTextInput = ({ title, ...input }: SectionTextInputProps) => (
  <View style={styles.section}>
    <SubText preset="note" aria-hidden style={styles.title}>
      {title}
    </SubText>
    <SubTextInput
      aria-label={title}
      placeholder={i18nt('required')}
      maxLength={AppConfig.INPUT.TEXT_LENGTH_MAX}
      {...input}
    />
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.xs },
  title: { marginHorizontal: space.xs },
});
