import { StyleSheet, View } from 'react-native';
import { QuickRefreshState } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { getLeastWidth } from '@/core/metrics';
import { space } from '@/core/theme/layout';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { Float } from '@/ui/motion/Float';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { ValueOnItsWay } from '@/ui/text/ValueOnItsWay';

export interface QuickRefreshBarProps {
  /** Null until it is known. The bar is hidden if the mode is not supported. */
  state: QuickRefreshState | null;
  /** Reserves the space until the state is known, so that nothing below moves. */
  isPlaceKept?: boolean;
  onStartPress?(): void;
  onIlluPress?(): void;
}

/** Rocket, question mark and gaps. */
const BESIDE_NAME = 80;

/** Offers the quick mode and shows its state. */
export function QuickRefreshBar({ state, isPlaceKept, onStartPress, onIlluPress }: QuickRefreshBarProps) {
  const assets = useAssets();
  if (state === null && isPlaceKept)
    return (
      <Card isPadded={false} style={styles.bar}>
        <ValueOnItsWay />
      </Card>
    );
  if (!state || !(state in QuickRefreshState) || state === QuickRefreshState.NOT_SUPPORT) return null;
  const isOn = state === QuickRefreshState.ENABLE;
  const isStarting = state === QuickRefreshState.STARTING;
  const flexBasis = Math.max(170, getLeastWidth(14, i18nt('quick_refresh_0')) + BESIDE_NAME);
  const rocket = <SubImage source={assets.quickRefreshRocket} style={styles.rocket} resizeMode="contain" />;
  return (
    <Card isPadded={false} style={styles.bar}>
      <View style={[styles.name, { flexBasis }]}>
        {isOn ? <Float>{rocket}</Float> : rocket}
        <View style={styles.text}>
          <SubText preset="note" tone="strong" weight={TextWeight.MEDIUM}>
            {i18nt('quick_refresh_0')}
          </SubText>
          {isOn && (
            <SubText preset="caption" tone="accent">
              {i18nt('quick_refresh_tips_3')}
            </SubText>
          )}
          {isStarting && <SubText preset="caption">{i18nt('quick_refresh_tips_4')}</SubText>}
        </View>
        <TouchableIconFont
          name="Question"
          size={18}
          label={i18nt('quick_refresh_tips_16')}
          onPress={onIlluPress}
          style={styles.help}
        />
      </View>
      {state === QuickRefreshState.NOT_START && (
        <SubmitButton
          title={i18nt('quick_refresh_tips_5')}
          preset="text"
          onPress={onStartPress}
          style={styles.button}
        />
      )}
      {isStarting && <CommonLoadingView size={20} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: space.s,
  },
  // Names wrap before the button does, which needs a line of its own only if long words would not fit beside it.
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  // Aligns name and rocket with the rows below.
  rocket: { width: 28, height: 28, marginHorizontal: -space.xs },
  text: { flexShrink: 1 },
  // Both are higher than their lines, which would lie far apart.
  help: { marginLeft: -space.m, marginVertical: -space.s },
  button: { paddingHorizontal: 0, marginLeft: 'auto', marginVertical: -space.s },
});
