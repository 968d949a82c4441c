import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { DeviceStatusMark, NewDeviceMark } from '@/domain/device/status/DeviceStatusMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { PageScrollContext } from '@/ui/page/scrollIntoView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { type DeviceGroup, getLivePower } from './deviceGroups';

export interface DeviceListItemViewProps {
  group: DeviceGroup;
  isOpen: boolean;
  onPress(group: DeviceGroup): void;
}

/** The place of a heading together with its devices, which are a little higher than it is. */
const withDevices = (heading: View, count: number): Pick<View, 'measureInWindow'> => ({
  measureInWindow: (done) =>
    heading.measureInWindow((x, y, width, height) => done(x, y, width, (1 + 1.4 * count) * height)),
});

/**
 * Heading for the devices of one type. Expands and collapses them, and also shows while collapsed how many need
 * attention.
 */
export const DeviceListItemView = memo(({ group, isOpen, onPress }: DeviceListItemViewProps) => {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const { scrollToView } = useContext(PageScrollContext);
  const { type, devices, notable, hasNew } = group;
  const [only] = devices.length === 1 ? devices : [];
  const power = only && !isOpen && getLivePower(only);
  // A single device shows the same marks right below.
  const hasMarks = (hasNew || notable.length > 0) && !(only && isOpen);
  return (
    <View style={[styles.place, { backgroundColor: appColor.background_default }]}>
      <SubTouchableOpacity
        interval={0}
        aria-expanded={isOpen}
        onPress={({ currentTarget }) => {
          onPress(group);
          if (!isOpen)
            scrollToView({
              view: { current: withDevices(currentTarget as unknown as View, devices.length) },
            });
        }}
        style={[styles.header, isOpen && styles.open, { backgroundColor: appColor.card_bg_1 }]}
      >
        <SubImage source={assets[type.icon]} resizeMode="contain" style={styles.picture} />
        <View style={styles.texts}>
          <SubText preset="headline">
            {i18nt(type.title)}
            {!only && (
              <SubText preset="note" tone="quiet">
                {`\u00a0·\u00a0${devices.length}`}
              </SubText>
            )}
          </SubText>
          {hasMarks && (
            <View style={styles.marks}>
              {hasNew && <NewDeviceMark />}
              {notable.map(({ status, count }) => (
                <DeviceStatusMark key={status.title} status={status} count={only ? undefined : count} />
              ))}
            </View>
          )}
        </View>
        {power && <ValueText preset="figureSmall" value={power} />}
        <Icon
          name={isOpen ? 'spinner1shouqi' : 'spinner1zhankai'}
          size={20}
          color={appColor.text_supplementary}
        />
      </SubTouchableOpacity>
      {isOpen && <HorizontalDivideLine />}
    </View>
  );
});

const styles = StyleSheet.create({
  place: { paddingTop: space.m },
  header: {
    minHeight: TOUCH_SIZE + space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.card,
  },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2, marginLeft: space.xs },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
});
