import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { EventNameType } from '../../../config/EventNameType';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { labelled } from '../../../core/values/texts';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { ExplainButton } from '../../../ui/forms/ExplainButton';
import { Icon } from '../../../ui/icons/Icon';
import { SubText } from '../../../ui/text/SubText';

/** This row contains a second button. Buttons must not be nested, so the parts on either side of it are tappable. */
export function PriceRow({ price, onPress }: { price: string | null; onPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt('elec_price_income');
  const side = { onPress, disabled: !onPress };
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <SubTouchableOpacity
          {...side}
          aria-label={labelled(title, price || AppConfig.NO_DATA_SHOW)}
          style={styles.title}
        >
          <SubText>{title}</SubText>
        </SubTouchableOpacity>
        <ExplainButton
          title={title}
          text={i18nt('elec_price_income_tips')}
          onPress={() => addFirebaseLogEvent(EventNameType.MINE_INFO_REDREVENUE_BTN)}
        />
      </View>
      <SubTouchableOpacity {...side} aria-hidden tabIndex={-1} style={styles.value}>
        <SubText tone={price ? 'normal' : 'quiet'}>{price || AppConfig.NO_DATA_SHOW}</SubText>
        {onPress && <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />}
      </SubTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    paddingVertical: space.xs,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.xs,
  },
  head: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { flexShrink: 1, minHeight: TOUCH_SIZE, justifyContent: 'center' },
  value: {
    flexGrow: 1,
    alignSelf: 'stretch',
    paddingBottom: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
  },
});
