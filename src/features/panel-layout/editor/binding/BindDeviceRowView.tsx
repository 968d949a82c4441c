import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { listRow, radius, space } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { BindDeviceCellType, type BindDeviceRow } from './bindingRows';

interface RowViewProps {
  row: BindDeviceRow;
  isPicked: boolean;
  isFolded: boolean;
  /** True for the last row of a card. */
  isLast: boolean;
  onPress(row: BindDeviceRow): void;
}

/** A device to choose, or an inverter that heads its modules. */
export const BindDeviceRowView = memo(function BindDeviceRowView({
  row,
  isPicked,
  isFolded,
  isLast,
  onPress,
}: RowViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const isModule = row.cellType === BindDeviceCellType.MODULE;
  const isParent = row.cellType === BindDeviceCellType.MODULE_PARENT;
  const isFree = isParent || row.choice !== undefined;
  return (
    <View
      style={[
        { backgroundColor: appColor.card_bg_1 },
        !isModule && styles.first,
        isLast && styles.last,
        !isFree && styles.taken,
      ]}
    >
      {isModule && <HorizontalDivideLine style={styles.line} />}
      <SubTouchableOpacity
        role={isParent ? 'button' : 'radio'}
        aria-expanded={isParent ? !isFolded : undefined}
        aria-checked={isParent ? undefined : isPicked}
        disabled={!isFree}
        interval={0}
        onPress={() => onPress(row)}
        style={styles.row}
      >
        <View style={styles.texts}>
          <SubText weight={isModule ? TextWeight.NORMAL : TextWeight.MEDIUM}>
            {row.deviceName || AppConfig.NO_DATA_SHOW}
          </SubText>
          {row.deviceSn ? <SubText preset="caption">{row.deviceSn}</SubText> : null}
        </View>
        {isParent ? (
          <View style={!isFolded && styles.turned}>
            <Icon name="xiala" size={20} color={appColor.text_supplementary} />
          </View>
        ) : (
          <Icon
            name={isPicked ? 'selected' : isFree ? 'unselected' : 'cannot-be-selected'}
            size={22}
            color={isPicked ? toInk(appColor.mainTheme, appColor) : appColor.text_tips}
          />
        )}
      </SubTouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  first: { marginTop: space.m, borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  last: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  taken: { opacity: 0.5 },
  line: { marginHorizontal: space.l },
  row: listRow,
  texts: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
