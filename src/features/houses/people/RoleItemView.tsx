import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor, toInk } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import type { HouseRole } from '@/domain/house/model/roles';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { SubText } from '@/ui/text/SubText';
import { getRoleColor } from './memberKinds';

export interface RoleItemViewProps {
  role: HouseRole;
  icon: IconName;
  /** Rights of the role. */
  tips: string;
  isChosen: boolean;
  onPress(): void;
}

export function RoleItemView({ role, icon, tips, isChosen, onPress }: RoleItemViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = appColor[getRoleColor(role)];
  return (
    <SubTouchableOpacity
      role="radio"
      aria-checked={isChosen}
      interval={0}
      onPress={onPress}
      style={[
        styles.card,
        {
          backgroundColor: appColor.card_bg_1,
          borderColor: isChosen ? toInk(appColor.mainTheme, appColor) : appColor.transparent,
        },
      ]}
    >
      <View style={[styles.sign, { backgroundColor: addAlphaToColor(color, 14) }]}>
        <Icon name={icon} color={toInk(color, appColor)} />
      </View>
      <View style={styles.texts}>
        <SubText preset="headline">{i18nt(role.title)}</SubText>
        <SubText preset="note">{tips}</SubText>
      </View>
      <Icon
        name={isChosen ? 'checkon' : 'checkoff'}
        size={22}
        color={isChosen ? appColor.mainTheme : appColor.text_tips}
      />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: space.l,
    borderWidth: 2,
    borderRadius: radius.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  sign: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: space.xs },
});
