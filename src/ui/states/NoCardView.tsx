import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '../../core/theme/layout';
import { SubmitButton } from '../controls/buttons';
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
  return (
    <View style={[styles.page, style]}>
      {isLoading ? (
        <CommonLoadingView size={32} />
      ) : (
        <SubImage source={image} style={styles.image} resizeMode="contain" />
      )}
      <SubText preset="note" tone="quiet" style={styles.tips}>
        {tips}
      </SubText>
      {!isLoading && buttonText ? (
        <SubmitButton title={buttonText} preset="secondary" onPress={onButtonPress} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  image: { width: 140, height: 126 },
  tips: { textAlign: 'center' },
});
