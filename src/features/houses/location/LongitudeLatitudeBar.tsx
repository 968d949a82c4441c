import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { getDescriptionOfLatitude, getDescriptionOfLongitude } from '@/core/values/coordinates';
import type { Position } from '@/domain/places/model';
import { SubText } from '@/ui/text/SubText';

/** A position in degrees, side by side where there is room. */
export const LongitudeLatitudeBar = ({ position }: { position: Position | null }) => (
  <View style={styles.bar}>
    <View style={styles.fact}>
      <SubText preset="note">{i18nt('nmi_9')}</SubText>
      <SubText preset="figureSmall">{getDescriptionOfLatitude(position?.latitude)}</SubText>
    </View>
    <View style={styles.fact}>
      <SubText preset="note">{i18nt('nmi_10')}</SubText>
      <SubText preset="figureSmall">{getDescriptionOfLongitude(position?.longitude)}</SubText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: space.s },
  fact: { flexGrow: 1, flexBasis: '40%', gap: space.xs },
});
