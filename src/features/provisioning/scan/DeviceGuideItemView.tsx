import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { space } from '@/core/theme/layout';
import { Card } from '@/ui/page/Card';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

interface DeviceGuideItemViewProps {
  name: string;
  imageSource: ImageSourcePropType;
  onPress?(): void;
}

/** A kind of device, shown in two columns. */
export const DeviceGuideItemView = ({ name, imageSource, onPress }: DeviceGuideItemViewProps) => (
  <Card onPress={onPress} style={styles.tile}>
    <SubImage source={imageSource} style={styles.picture} resizeMode="contain" />
    <SubText preset="note" style={styles.name}>
      {name}
    </SubText>
  </Card>
);

const styles = StyleSheet.create({
  tile: { flexBasis: '45%', flexGrow: 1, alignItems: 'center', gap: space.s },
  picture: { width: 64, height: 64 },
  name: { textAlign: 'center' },
});
