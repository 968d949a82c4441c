import { StyleSheet, View } from 'react-native';
import { FontStandardType, getAllFontStandardTypeList } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import type { FontStandard } from '@/core/settings';
import { space } from '@/core/theme/layout';
import { Slider } from '@/ui/controls/Slider';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { getSampleStyle } from './FontSizeBubble';

interface FontSizeSliderProps {
  fontSizeType: FontStandard;
  onFontSizeChange(row: FontStandard): void;
}

const rows = getAllFontStandardTypeList();
const { SMALL, NORMAL, MAXMUM } = FontStandardType;

/** Slider for the text size. Its labels show the smallest, normal and largest size, regardless of the choice. */
export function FontSizeSlider({ fontSizeType, onFontSizeChange }: FontSizeSliderProps) {
  return (
    <Card>
      <View aria-hidden style={styles.labels}>
        <SubText style={getSampleStyle(SMALL)}>A</SubText>
        <View style={styles.normal}>
          <SubText numberOfLines={2} style={[getSampleStyle(NORMAL), styles.text]}>
            {i18nt(NORMAL.title)}
          </SubText>
        </View>
        <SubText style={getSampleStyle(MAXMUM)}>A</SubText>
      </View>
      <Slider
        label={i18nt('font_settings_2')}
        valueText={i18nt(fontSizeType.title)}
        value={rows.indexOf(fontSizeType)}
        max={rows.length - 1}
        hasMarks
        onChange={(position) => rows[position] && onFontSizeChange(rows[position])}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  labels: {
    minHeight: 28,
    paddingHorizontal: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  // The second of five stops is in the middle of the left half.
  normal: {
    position: 'absolute',
    left: 0,
    width: '50%',
    paddingHorizontal: space.xl,
  },
  text: { textAlign: 'center' },
});
