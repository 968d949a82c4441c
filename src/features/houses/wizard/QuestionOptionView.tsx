import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { RadioMark } from '@/ui/controls/RadioMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

/** Letters that fit beside the mark. Longer answers have a row of their own. */
const LONGEST_WORD = 11;

export interface QuestionOptionViewProps {
  image: ImageSourcePropType;
  type: string;
  isSelected: boolean;
  onPress(): void;
}

/** An answer with its picture. */
export function QuestionOptionView({ image, type, isSelected, onPress }: QuestionOptionViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const accent = toInk(appColor.mainTheme, appColor);
  const color = isSelected ? accent : appColor.text_body;
  return (
    <SubTouchableOpacity
      role="radio"
      aria-checked={isSelected}
      activeOpacity={1}
      onPress={onPress}
      style={[
        styles.option,
        { minWidth: LONGEST_WORD * setFontSize(14) },
        { backgroundColor: appColor.card_bg_1, borderColor: isSelected ? accent : appColor.transparent },
      ]}
    >
      <SubImage source={image} resizeMode="contain" style={styles.picture} />
      <View style={styles.answer}>
        <RadioMark isOn={isSelected} />
        <SubText preset="note" color={color} style={styles.text}>
          {type}
        </SubText>
      </View>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  option: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderWidth: 2,
    borderRadius: radius.card,
  },
  picture: { width: '100%', height: 104 },
  answer: { alignSelf: 'stretch', flexDirection: 'row', gap: space.s },
  text: { flexShrink: 1, minWidth: 0 },
});
