import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

export interface MicroStorageModeInfoModalViewProps {
  visible: boolean;
  title: string;
  content: string;
  imageKey?: AssetKey;
  onCancelPress(): void;
  onCofirmPress(): void;
}

/** Explains a mode of the battery unit with a text and a picture. On the kit's page only. */
export function MicroStorageModeInfoModalView({
  visible,
  title,
  content,
  imageKey,
  onCancelPress,
  onCofirmPress,
}: MicroStorageModeInfoModalViewProps) {
  const assets = useAssets();
  const width = useWindowDimensions().width - 2 * space.l;
  return (
    <CoverModalView visible={visible} onCancel={onCancelPress}>
      <SheetCard title={title}>
        <ScrollView style={styles.content}>
          <SubText>{content}</SubText>
        </ScrollView>
        {imageKey && (
          <SubImage source={assets[imageKey]} resizeMode="contain" style={{ width, height: width * 0.39 }} />
        )}
        <SubmitButton title={i18nt('confirm')} onPress={onCofirmPress} />
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({ content: { maxHeight: 300, flexGrow: 0 } });
