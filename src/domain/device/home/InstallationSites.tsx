import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { Card } from '@/ui/page/Card';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { type MeterConfiguredInfo, type MeterCtData, MeterSystemType } from '../meter/model';

/** Names a group of three transformers: CT1 to CT3 for the first one. */
const nameGroup = (place: number) => [1, 2, 3].map((number) => `CT${3 * place + number}`).join(' + ');

/** Lists what each current transformer of a meter measures. */
export function InstallationSites({ configInfo }: { configInfo?: MeterConfiguredInfo | null }) {
  const isThreePhase =
    configInfo && 'systemType' in configInfo && configInfo.systemType === MeterSystemType.THREE_PHASE.key;
  const list = configInfo?.isCofigured && 'ctList' in configInfo ? configInfo.ctList : [];
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <SubText preset="headline">{i18nt('device_home_3')}</SubText>
        {list.length === 0 && (
          <SubText preset="note" tone="quiet">
            {i18nt('meter_status_2')}
          </SubText>
        )}
      </View>
      {list.length > 0 && (
        <View style={styles.sites}>
          {list.map((transformer, place) => (
            <Site
              key={transformer.name}
              {...transformer}
              name={isThreePhase ? nameGroup(place) : transformer.name}
              isWide={isThreePhase}
            />
          ))}
        </View>
      )}
    </Card>
  );
}

function Site({ name, position, isWide }: MeterCtData & { isWide?: boolean | null }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.site, { backgroundColor: appColor.button_grey }, isWide && styles.wide]}>
      <SubText preset="caption" tone="normal">
        {name}
      </SubText>
      <SubText preset="note" tone="strong" weight={TextWeight.MEDIUM}>
        {i18nt(position.title || 'meter_position_type_0')}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  sites: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  site: {
    flexGrow: 1,
    flexBasis: '30%',
    padding: space.s,
    borderRadius: radius.control,
    alignItems: 'center',
  },
  wide: {
    flexBasis: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
});
