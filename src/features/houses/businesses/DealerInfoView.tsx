import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

const LOGO = { width: scaleSize(72), height: scaleSize(36), borderRadius: radius.control };

export function BusinessLogo({ url }: { url: string | null }) {
  const { default_om_business } = useAssets();
  return (
    <SubImage
      source={url ? { uri: url } : null}
      defaultSource={default_om_business}
      resizeMode="contain"
      style={LOGO}
    />
  );
}

export interface DealerInfoViewProps {
  title?: string | null;
  address?: string;
  /** Packaged picture or address. Businesses from the service have a `logo` instead. */
  avatar?: ImageSourcePropType;
  logo?: string | null;
  checked?: boolean;
  /** Highlighted in the name. */
  keyword?: string;
  /** False for businesses that were added earlier. */
  enable?: boolean;
  onPress(): void;
}

/** A business with a checkbox. */
export function DealerInfoView({
  title,
  address,
  avatar,
  logo,
  checked = false,
  keyword = '',
  enable = true,
  onPress,
}: DealerInfoViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const name = title ?? '';
  const start = keyword ? name.toLowerCase().indexOf(keyword.toLowerCase()) : -1;
  const end = start + keyword.length;
  return (
    <SubTouchableOpacity
      role="checkbox"
      aria-checked={checked}
      disabled={!enable}
      interval={0}
      onPress={onPress}
      style={styles.row}
    >
      <Icon
        name={checked ? 'checkon' : 'checkoff'}
        size={20}
        color={checked && enable ? appColor.mainTheme : appColor.text_tips}
      />
      <View style={styles.texts}>
        <SubText tone={enable ? 'strong' : 'quiet'} shouldShowPlaceholder>
          {start < 0
            ? name
            : [
                name.slice(0, start),
                <SubText key="found" tone="accent">
                  {name.slice(start, end)}
                </SubText>,
                name.slice(end),
              ]}
        </SubText>
        {address && <SubText preset="caption">{address}</SubText>}
      </View>
      {logo !== undefined && <BusinessLogo url={logo} />}
      {avatar && <SubImage source={avatar} resizeMode="contain" style={LOGO} />}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH_SIZE + space.m,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  texts: { flex: 1, gap: space.xs },
});
