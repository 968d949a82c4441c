import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { cellStyles } from '@/ui/controls/cells';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';

/** A row with a second button. Buttons must not be nested, so its parts can be tapped one by one. */
export function PriceRow({ price, onPress }: { price: string | null; onPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt('elec_price_income');
  const part = { onPress, disabled: !onPress };
  const silentPart = { ...part, 'aria-hidden': true, tabIndex: -1 as const };
  return (
    <View style={cellStyles.row}>
      <View style={[cellStyles.texts, styles.texts]}>
        <View style={styles.head}>
          <SubTouchableOpacity
            {...part}
            aria-label={labelled(title, price || AppConfig.NO_DATA_SHOW)}
            style={[styles.title, styles.finger]}
          >
            <SubText>{title}</SubText>
          </SubTouchableOpacity>
          <ExplainButton
            title={title}
            text={i18nt('elec_price_income_tips')}
            onPress={() => addFirebaseLogEvent(EventNameType.MINE_INFO_REDREVENUE_BTN)}
          />
        </View>
        <SubTouchableOpacity {...silentPart} style={[cellStyles.value, styles.finger]}>
          <SubText tone={price ? 'normal' : 'quiet'}>{price || AppConfig.NO_DATA_SHOW}</SubText>
        </SubTouchableOpacity>
      </View>
      {onPress && (
        <SubTouchableOpacity {...silentPart} style={styles.finger}>
          <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />
        </SubTouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'center' },
  head: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { flexShrink: 1 },
  // Fills the row, whose padding is no part of a button.
  finger: { paddingVertical: space.m, marginVertical: -space.m },
});
