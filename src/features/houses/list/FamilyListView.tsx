import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import type { HouseListItem } from '@/domain/house/model/records';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';

export interface FamilyListViewProps {
  item: HouseListItem;
  /** True for the house that Home shows. */
  isCurrent: boolean;
  onPressHourse(): void;
  onPressIcon(): void;
  onPressDelete(): void;
}

/** A house in the list. One that is shared by someone else can only be given back. */
export function FamilyListView({ item, isCurrent, ...on }: FamilyListViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { houseName, createdDate, permission } = item;
  const removal = i18nt(permission.isFromOuter ? 'menu_unbind' : 'menu_delete');
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <SubTouchableOpacity aria-current={isCurrent} onPress={on.onPressHourse} style={styles.house}>
          <Icon
            name="fangwu"
            size={24}
            color={isCurrent ? appColor.mainTheme : appColor.text_supplementary}
          />
          <SubText
            preset="headline"
            tone={isCurrent ? 'accent' : 'strong'}
            style={styles.name}
            shouldShowPlaceholder
          >
            {houseName}
          </SubText>
        </SubTouchableOpacity>
        {permission.isHouseInfoVisible && (
          <TouchableIconFont
            name="bianji4"
            label={labelled(i18nt('home_info_title'), houseName)}
            size={20}
            color={appColor.text_body}
            onPress={on.onPressIcon}
          />
        )}
      </View>
      <View style={styles.end}>
        <SubText preset="caption">{`${i18nt('menu_created')} ${createdDate ?? AppConfig.NO_DATA_SHOW}`}</SubText>
        <SubmitButton
          {...(permission.isFromOuter
            ? { preset: 'textQuiet', icon: 'unbind' }
            : { preset: 'textDanger', icon: 'shanchu' })}
          title={removal}
          label={labelled(removal, houseName)}
          onPress={on.onPressDelete}
          style={styles.remove}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: space.s, paddingBottom: space.xs, paddingRight: space.s },
  row: { flexDirection: 'row', alignItems: 'center' },
  house: { flex: 1, minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1, minWidth: 0 },
  end: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  remove: { marginLeft: 'auto', paddingHorizontal: space.s },
});
