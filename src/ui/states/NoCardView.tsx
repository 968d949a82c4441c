import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { Appear } from '../motion/Appear';
import { SubImage } from '../pictures/SubImage';
import { SubText } from '../text/SubText';
import { CommonLoadingView } from './loading';

export interface NoCardViewProps {
  image?: ImageSourcePropType;
  /** Says what is missing or loading. */
  tips?: string;
  isLoading?: boolean;
  /** Title of the button, such as "Try again". */
  buttonText?: string;
  onButtonPress?(): void;
  style?: StyleProp<ViewStyle>;
}

/** Fills a page or list that is loading, empty or failed. */
export function NoCardView({ image, tips, isLoading, buttonText, onButtonPress, style }: NoCardViewProps) {
  const text = (
    <SubText preset="note" tone="quiet" style={styles.tips}>
      {tips}
    </SubText>
  );
  return (
    <View style={[styles.page, style]}>
      {isLoading ? (
        // Most answers come earlier, and the page must not flash.
        <Appear delay={250} style={styles.content}>
          <CommonLoadingView size={32} />
          {text}
        </Appear>
      ) : (
        <View style={styles.content}>
          <SubImage source={image} style={styles.image} resizeMode="contain" />
          {text}
          {buttonText && <SubmitButton title={buttonText} preset="secondary" onPress={onButtonPress} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: space.xl },
  content: { alignItems: 'center', gap: space.l },
  image: { width: 140, height: 126 },
  tips: { textAlign: 'center' },
});
