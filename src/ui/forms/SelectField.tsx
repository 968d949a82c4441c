import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { isEmptyText, SubText } from '../text/SubText';
import { Field, FieldError, type FieldProps, fieldFrame } from './Field';

export interface SelectFieldProps extends Pick<FieldProps, 'title' | 'besideTitle' | 'style'> {
  value?: string | null;
  /** Shown while there is no value. Default: "Required". */
  placeholder?: string;
  /** Set it if a tap opens another screen instead of a list on top of this one. */
  isLeadingOn?: boolean;
  /** Reason why the value is invalid, shown under the field. */
  errorText?: string;
  onPress?(): void;
}

/** Labelled field whose value people choose. */
export function SelectField({
  title,
  besideTitle,
  value,
  placeholder = i18nt('required'),
  isLeadingOn,
  errorText,
  onPress,
  style,
}: SelectFieldProps) {
  const { appColor } = useUserInterfaceStyle();
  const isOpen = isEmptyText(value);
  return (
    <Field title={title} besideTitle={besideTitle} style={style}>
      <View>
        <SubTouchableOpacity
          aria-label={labelled(title, isOpen ? placeholder : value)}
          disabled={!onPress}
          onPress={onPress}
          style={[
            fieldFrame,
            styles.frame,
            {
              backgroundColor: appColor.input_fill,
              borderColor: errorText ? appColor.status_error : appColor.input_stroke,
            },
          ]}
        >
          <SubText tone={isOpen ? 'quiet' : 'strong'} style={styles.value}>
            {isOpen ? placeholder : value}
          </SubText>
          {onPress && (
            <Icon
              name={isLeadingOn ? 'huisejiantou1' : 'xialaijiantou'}
              size={18}
              color={appColor.text_supplementary}
            />
          )}
        </SubTouchableOpacity>
        <FieldError text={errorText} />
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingRight: space.m },
  value: { flex: 1, minWidth: 0, paddingVertical: space.s },
});
