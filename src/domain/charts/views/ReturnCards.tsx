import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText, type ValueTextProps } from '@/ui/text/ValueText';
import { showCo2, showTrees } from '../savings';

/** Shows the CO2 savings of the house. Both cards are on the kit's page only: the report has `AccumulateDataView`. */
export const ValueReturnCardView = ({ co2, tree }: { co2?: number | null; tree?: number | null }) => (
  <Card style={styles.row}>
    <Gain icon="a-COReduction" title={i18nt('report_co2')} value={showCo2(co2)} />
    <Gain icon="Planted" title={i18nt('report_tree')} value={showTrees(tree)} />
  </Card>
);

function Gain({ icon, title, value }: { icon: IconName; title: string; value: ValueTextProps['value'] }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.gain}>
      <Icon name={icon} color={appColor.status_success} />
      <ValueText value={value} />
      <SubText preset="caption">{title}</SubText>
    </View>
  );
}

interface EconomyReturnCardViewProps {
  /** Price of a kWh. Without it the income is unknown. */
  price?: number | string | null;
  income?: number | string | null;
  currency?: string | null;
  onSetPricePress?(): void;
}

/** Shows the income of the house. */
export function EconomyReturnCardView({
  price,
  income,
  currency,
  onSetPricePress,
}: EconomyReturnCardViewProps) {
  const { economy_income } = useAssets();
  const unit = (checkCurrentLanguageIsChinese() && currency === 'CNY' ? '元' : currency) ?? '';
  const title = i18nt('economy_income');
  const explained = (name: ReactNode) => (
    <View style={styles.name}>
      {name}
      <ExplainButton title={title} text={i18nt('economy_income_tips')} />
    </View>
  );
  return (
    <Card style={styles.row}>
      <View style={styles.income}>
        {price == null ? (
          <>
            {explained(<SubText style={styles.text}>{i18nt('economy_income_none')}</SubText>)}
            {onSetPricePress && (
              <SubmitButton
                preset="secondary"
                title={i18nt('economy_income_go')}
                onPress={onSetPricePress}
                style={styles.button}
              />
            )}
          </>
        ) : (
          <>
            <ValueText
              value={income == null || income === '' ? null : { value: income, unit }}
              defaultUnit={unit}
            />
            {explained(<SubText preset="note">{title}</SubText>)}
          </>
        )}
      </View>
      <SubImage source={economy_income} resizeMode="contain" style={styles.picture} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  gain: { flex: 1, gap: space.xs },
  income: { flex: 1, gap: space.s },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { flexShrink: 1 },
  button: { alignSelf: 'flex-start' },
  picture: { width: 100, height: 64 },
});
