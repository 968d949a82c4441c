import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { scaleSize } from '@/core/metrics';
import { space } from '@/core/theme/layout';
import { SubText } from '../text/SubText';

export interface ResultHeadProps {
  picture: ImageSourcePropType;
  title: string;
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows a result or state at a glance: picture, title and text. */
export const ResultHead = ({ picture, title, text, style }: ResultHeadProps) => (
  <View style={[styles.head, style]}>
    <Image source={picture} style={styles.picture} />
    <SubText preset="title" role="heading" style={styles.text}>
      {title}
    </SubText>
    <SubText preset="note" style={styles.text}>
      {text}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.s, paddingVertical: space.s },
  picture: { width: scaleSize(80), height: scaleSize(80), marginBottom: space.s },
  text: { textAlign: 'center' },
});
