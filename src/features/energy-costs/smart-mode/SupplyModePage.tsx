import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { getCurrentDateOffsetDay } from '@/core/values/dates';
import { labelled } from '@/core/values/texts';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';

interface SupplyMode {
  type: number;
  title: TextKey;
  content: TextKey;
  descList: TextKey[];
  iconUse: IconName;
  icon: IconName;
}

/** Priorities for solar, battery and grid power. */
const SupplyModeType = {
  Save: {
    type: 0,
    title: 'supply_mode_title_1',
    content: 'supply_mode_content_1',
    descList: ['supply_mode_desc_1_1', 'supply_mode_desc_1_2', 'supply_mode_desc_1_3'],
    iconUse: 'shenqianmoshi1',
    icon: 'shengqianmoshi2',
  },
  SelfConsumption: {
    type: 1,
    title: 'supply_mode_title_2',
    content: 'supply_mode_content_2',
    descList: ['supply_mode_desc_2_1', 'supply_mode_desc_2_2', 'supply_mode_desc_2_3'],
    iconUse: 'zifaziyong1',
    icon: 'zifaziyong2',
  },
  Backup: {
    type: 2,
    title: 'supply_mode_title_3',
    content: 'supply_mode_content_3',
    descList: ['supply_mode_desc_3_1', 'supply_mode_desc_3_2'],
    iconUse: 'dianlimoshi1',
    icon: 'dianlimoshi2',
  },
} satisfies Record<string, SupplyMode>;

/** Lets people compare the modes. Nothing is sent, and the page says so. */
export function SupplyModePage() {
  const { appColor } = useUserInterfaceStyle();
  const [{ used, since }, setUsed] = useState<{ used: SupplyMode; since: string }>(() => ({
    used: SupplyModeType.Save,
    since: getCurrentDateOffsetDay(),
  }));
  const [selected, setSelected] = useState<SupplyMode>(SupplyModeType.Save);
  return (
    <PageView>
      <View style={styles.head}>
        <SubText preset="title" style={styles.title}>
          {i18nt(used.title)}
        </SubText>
        <View style={[styles.tag, { backgroundColor: appColor.themeColor_10 }]}>
          <SubText preset="caption" tone="accent">
            {i18nt('supply_mode_page_2')}
          </SubText>
        </View>
      </View>
      <SubText preset="note">{labelled(i18nt('supply_mode_page_3'), since)}</SubText>
      {Object.values(SupplyModeType).map((mode) => (
        <SupplyModeView
          key={mode.type}
          mode={mode}
          isUsed={mode.type === used.type}
          isSelected={mode.type === selected.type}
          onPress={() => setSelected(mode)}
          onUse={() => setUsed({ used: mode, since: getCurrentDateOffsetDay() })}
        />
      ))}
      <SubText preset="note" tone="quiet">
        {i18nt('own_supply_mode_preview')}
      </SubText>
    </PageView>
  );
}

interface SupplyModeViewProps {
  mode: SupplyMode;
  isUsed: boolean;
  isSelected: boolean;
  onPress(): void;
  onUse(): void;
}
function SupplyModeView({ mode, isUsed, isSelected, onPress, onUse }: SupplyModeViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card isPadded={false} style={isUsed && { backgroundColor: appColor.themeColor_10 }}>
      <View style={styles.row}>
        <SubTouchableOpacity interval={0} aria-expanded={isSelected} onPress={onPress} style={styles.mode}>
          <Icon
            name={isUsed ? mode.iconUse : mode.icon}
            size={32}
            color={isUsed ? appColor.mainTheme : appColor.text_body}
          />
          <View style={styles.texts}>
            <SubText preset="headline">{i18nt(mode.title)}</SubText>
            <SubText preset="note">{i18nt(mode.content)}</SubText>
          </View>
        </SubTouchableOpacity>
        <TouchableIconFont
          name={isUsed ? 'check2' : 'Select'}
          label={i18nt(mode.title)}
          isOn={isUsed}
          interval={0}
          color={isUsed ? appColor.mainTheme : appColor.text_supplementary}
          onPress={onUse}
        />
      </View>
      {isSelected && (
        <View style={styles.descriptions}>
          <HorizontalDivideLine />
          {mode.descList.map((text) => (
            <View key={text} style={styles.description}>
              <SubText preset="note">•</SubText>
              <SubText preset="note" style={styles.texts}>
                {i18nt(text)}
              </SubText>
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  tag: { paddingHorizontal: space.s, paddingVertical: space.xs, borderRadius: radius.control },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: space.s },
  mode: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1 },
  descriptions: { paddingHorizontal: space.l, paddingBottom: space.l, gap: space.s },
  description: { flexDirection: 'row', gap: space.s },
});
