import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { MenuCellView } from '@/ui/controls/cells';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';

export function PriceCard({ onPress }: { onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card isPadded={false}>
      <MenuCellView
        leftIcon="tariffs_auto"
        leftTitle={i18nt('electricity_price_1')}
        rightView={
          <View style={[styles.tag, { backgroundColor: appColor.themeColor_10 }]}>
            <SubText preset="caption" tone="accent">
              {i18nt('electricity_price_2')}
            </SubText>
          </View>
        }
        onPress={onPress}
      />
      <SubText preset="note" tone="quiet" style={styles.note}>
        {i18nt('electricity_price_3')}
      </SubText>
    </Card>
  );
}

const styles = StyleSheet.create({
  tag: { paddingHorizontal: space.s, paddingVertical: 2, borderRadius: radius.control },
  note: { paddingHorizontal: space.l, paddingBottom: space.m },
});
