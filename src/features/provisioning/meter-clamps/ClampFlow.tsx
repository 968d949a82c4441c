import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

type End = { icon: IconName } | { texts: [TextKey, TextKey] };
interface Flow {
  left?: End;
  right?: End;
  /** Power can flow both ways there. */
  isTwoWay?: boolean;
}

const FLOWS: Record<string, Flow | undefined> = {
  GENERATION: { left: { icon: 'solor-x' } },
  CONSUMPTION: { right: { icon: 'jiating-x' } },
  UTILITY: {
    left: { texts: ['meter_direction_buy', 'meter_direction_grid'] },
    right: { icon: 'dianwang-x' },
    isTwoWay: true,
  },
  BATTERY: {
    left: { icon: 'dianchi-detail' },
    right: { texts: ['meter_direction_charge', 'meter_direction_discharge'] },
    isTwoWay: true,
  },
};

/** Shows the possible directions of the power at a clamp's position. */
export function ClampFlow({ position }: { position: string }) {
  const line = useAssets().ic_meter_config_line;
  const flow = FLOWS[position];
  if (!flow) return null;
  return (
    <View style={styles.row}>
      <FlowEnd end={flow.left} />
      <View style={styles.lines}>
        {flow.isTwoWay && (
          <SubImage source={line} style={[styles.line, styles.turned]} resizeMode="contain" />
        )}
        <SubImage source={line} style={styles.line} resizeMode="contain" />
      </View>
      <FlowEnd end={flow.right} />
    </View>
  );
}

function FlowEnd({ end }: { end?: End }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.end}>
      {end && 'icon' in end && <Icon name={end.icon} size={40} color={appColor.text_body} />}
      {end &&
        'texts' in end &&
        end.texts.map((text) => (
          <SubText key={text} preset="caption">
            {i18nt(text)}
          </SubText>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  end: { flexGrow: 1, flexShrink: 0, alignItems: 'center', gap: space.xs },
  lines: { flex: 1, gap: space.xs },
  line: { width: '100%', height: 17 },
  turned: { transform: [{ rotate: '180deg' }] },
});
