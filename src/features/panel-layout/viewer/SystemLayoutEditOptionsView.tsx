import { ScrollView, StyleSheet, View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { HouseId } from '@/domain/house/model/records';
import { useAppSelector } from '@/store/hooks';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';

/** Ways to create a plan. */
export const SystemLayoutCreateMode = {
  MANUAL: {
    key: 1,
    title: 'system_layout_text_9',
    icon: 'mode-manual',
    content: 'system_layout_text_11',
    event: EventNameType.LAYOUT_MANUAL_BTN,
    open: (plantId: HouseId) => navigateByRoot('SystemLayoutEditPage', { plantId }),
  },
  AUTO: {
    key: 2,
    title: 'system_layout_text_8',
    icon: 'mode-auto',
    content: 'system_layout_text_12',
    event: EventNameType.LAYOUT_AUTO_BTN,
    open: (plantId: HouseId) => navigateByRoot('SystemLayoutCreatePage', { plantId }),
  },
  PICTURE: {
    key: 3,
    title: 'system_layout_text_10',
    icon: 'mode-scan',
    content: 'system_layout_text_13',
    event: undefined,
    open: (plantId: HouseId) => navigateByRoot('SystemLayoutTemplateGuidePage', { plantId }),
  },
} as const;
const { MANUAL, AUTO, PICTURE } = SystemLayoutCreateMode;

/** Drawings show the labels of optimizers, so they need a logger with an optimizer network. */
export const listCreateModes = (opCollectorList: readonly unknown[]) =>
  opCollectorList.length > 0 ? [MANUAL, AUTO, PICTURE] : [MANUAL, AUTO];

export function SystemLayoutEditOptionsView({ opCollectorList }: { opCollectorList: readonly unknown[] }) {
  const { appColor } = useUserInterfaceStyle();
  const { houseId, permission } = useAppSelector(({ house }) => house);

  const choose = ({ event, open }: (typeof SystemLayoutCreateMode)[keyof typeof SystemLayoutCreateMode]) => {
    if (houseId === null) return;
    if (!permission?.isEditHouseEnable) {
      HudUtil.showToast(i18nt('system_layout_no_edit_permission'));
      return;
    }
    addFirebaseLogEvent(event);
    open(houseId);
  };

  return (
    <ScrollView contentContainerStyle={styles.list}>
      <SubText preset="note">{i18nt('system_layout_text_14')}</SubText>
      {listCreateModes(opCollectorList).map((mode) => (
        <Card key={mode.key} onPress={() => choose(mode)} style={styles.card}>
          <Icon name={mode.icon} size={28} color={appColor.mainTheme} />
          <View style={styles.texts}>
            <SubText preset="headline">{i18nt(mode.title)}</SubText>
            <SubText preset="note">{i18nt(mode.content)}</SubText>
          </View>
          <Icon name="right-into" size={18} color={appColor.text_supplementary} />
        </Card>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.m },
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
});
