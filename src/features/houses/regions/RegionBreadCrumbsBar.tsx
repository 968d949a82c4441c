import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubText } from '@/ui/text/SubText';
import { type RegionChain, WORLD } from './regionChain';

export interface RegionBreadCrumbsBarProps {
  chain: RegionChain;
  /** Called with the area's index, or -1 for the list of countries. */
  onPress(position: number): void;
}

/** Shows the chosen areas. All but the last one lead back up. */
export const RegionBreadCrumbsBar = ({ chain, onPress }: RegionBreadCrumbsBarProps) => (
  <View style={styles.bar}>
    <SubText preset="note" tone="quiet">
      {labelled(i18nt('ah_picked_area'))}
    </SubText>
    {[{ id: WORLD, name: i18nt('ah_country') }, ...chain].map(({ id, name }, index) => {
      const isLink = index < chain.length;
      return (
        <SubTouchableOpacity
          key={id}
          role={isLink ? 'button' : 'none'}
          disabled={!isLink}
          onPress={() => onPress(index - 1)}
          style={styles.crumb}
        >
          <SubText preset="note" tone={isLink ? 'accent' : 'strong'}>
            {`${name} ›`}
          </SubText>
        </SubTouchableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
    paddingHorizontal: space.l,
  },
  crumb: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
