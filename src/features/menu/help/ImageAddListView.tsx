import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubImage } from '@/ui/pictures/SubImage';

interface ImageAddListViewProps {
  /** Addresses of the pictures. */
  imageList: string[];
  /** Omit it if no more pictures can be added. */
  onAddImage?(): void;
  onDeleteImage(index: number): void;
}

/** Pictures of a report, each with a button that removes it. */
export function ImageAddListView({ imageList, onAddImage, onDeleteImage }: ImageAddListViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.list}>
      {imageList.map((url, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may be there twice
        <View key={`${index} ${url}`}>
          <SubImage source={{ uri: url }} alt={`${index + 1}`} style={styles.tile} />
          <View style={[styles.badge, { backgroundColor: appColor.card_bg_1 }]} />
          <TouchableIconFont
            name="img-del"
            label={i18nt('delete')}
            size={BADGE}
            color={appColor.text_body}
            onPress={() => onDeleteImage(index)}
            style={styles.delete}
          />
        </View>
      ))}
      {onAddImage && (
        <TouchableIconFont
          name="tianjiablack"
          label={i18nt('account_text17')}
          color={appColor.text_supplementary}
          onPress={onAddImage}
          style={[styles.tile, { backgroundColor: appColor.card_bg_1 }]}
        />
      )}
    </View>
  );
}

const SIDE = scaleSize(60);
const BADGE = 20;
/** Distance of the badge's centre from the picture's corner. */
const INSET = 4;
const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  tile: { width: SIDE, height: SIDE, borderRadius: radius.control },
  badge: {
    position: 'absolute',
    top: INSET - BADGE / 2,
    right: INSET - BADGE / 2,
    width: BADGE,
    height: BADGE,
    borderRadius: radius.round,
  },
  delete: { position: 'absolute', top: INSET - TOUCH_SIZE / 2, right: INSET - TOUCH_SIZE / 2 },
});
