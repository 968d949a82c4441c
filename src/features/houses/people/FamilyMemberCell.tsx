import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import type { HouseRole } from '@/domain/house/model/roles';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { type ControlFrame, measureControl } from '@/ui/overlays/OperationPopView';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { SubText } from '@/ui/text/SubText';
import { getRoleColor } from './memberKinds';

export interface FamilyMemberCellProps {
  name: string | null;
  avatar: string | null;
  role: HouseRole;
  /** Opens the menu next to the button. Without it there is no button. */
  onEditPress?(frame: ControlFrame): void;
}

/** A person or business that can see the house, with their role. */
export function FamilyMemberCell({ name, avatar, role, onEditPress }: FamilyMemberCellProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = appColor[getRoleColor(role)];
  return (
    <View style={styles.row}>
      <AvatarView url={avatar} />
      <View style={styles.texts}>
        <SubText shouldShowPlaceholder style={styles.name}>
          {name}
        </SubText>
        <SubText
          preset="caption"
          tone="strong"
          style={[styles.role, { backgroundColor: addAlphaToColor(color, 14) }]}
        >
          {i18nt(role.title)}
        </SubText>
      </View>
      {onEditPress && (
        <TouchableIconFont
          name="meanu-dot"
          label={labelled(i18nt('home_tab_menu_title'), name)}
          size={20}
          onPress={(event) => measureControl(event, onEditPress)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH_SIZE + space.l,
    paddingLeft: space.l,
    paddingRight: space.s,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  name: { flexShrink: 1 },
  role: { paddingHorizontal: space.s, paddingVertical: 1, borderRadius: radius.round, overflow: 'hidden' },
});
