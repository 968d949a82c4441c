import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { Icon } from '@/ui/icons/Icon';
import type { PlanState } from '../model';
import { getPlanColor } from '../plans/HourBar';
import { PLAN_LOOKS } from '../plans/planLooks';

/** Colour and icon of a state, for headings and sums. */
export function PlanSign({ state, size = 28 }: { state: PlanState; size?: number }) {
  const { appColor } = useUserInterfaceStyle();
  const color = getPlanColor(state, appColor);
  const { icon } = PLAN_LOOKS[state];
  return (
    <View style={[styles.sign, { width: size, height: size, backgroundColor: color }]}>
      {icon && <Icon name={icon} size={size * 0.6} color={appColor.t1F252C} ground={color} />}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
});
