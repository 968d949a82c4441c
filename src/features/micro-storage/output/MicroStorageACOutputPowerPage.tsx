import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { MicroStorageOutputSourceMode } from '@/domain/micro-storage/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { FormPage } from '@/ui/forms/FormPage';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { StaleLine } from '@/ui/states/StaleLine';
import { SubText } from '@/ui/text/SubText';
import { ChoiceCard } from '../ChoiceCard';
import { DemandChart } from './DemandChart';
import { MeterPositionSettingModalView } from './MeterPositionSettingModalView';
import { LACKING, type MisplacedMeter } from './outputDevices';
import { useMicroStorageAcOutputPower } from './useMicroStorageAcOutputPower';

const { BASE_SOCKET, BASE_METER, MANUAL } = MicroStorageOutputSourceMode;
const NONE: MisplacedMeter[] = [];

/** Chooses how the unit finds out how much power the house needs. */
export function MicroStorageACOutputPowerPage() {
  const [misplaced, setMisplaced] = useState(NONE);
  const page = useMicroStorageAcOutputPower(async (lack, meters) => {
    if (lack === 'place') return setMisplaced(meters);
    const question = { title: i18nt(LACKING[lack]), confirmText: i18nt('device_micro_storage_45') };
    if (await HudUtil.ask(question)) page.openLinking();
  });
  const { linked, selected, segments } = page;
  const title = i18nt('ms_output_power_1');
  const cellOf = (source: typeof BASE_SOCKET | typeof BASE_METER | typeof MANUAL) => ({
    title: i18nt(source.title),
    tips: i18nt(source.content),
    isSelected: selected.key === source.key,
    onPress: () => page.choose(source),
  });
  return (
    <>
      <FormPage canSubmit={page.canSave} onSubmit={page.save} style={styles.page}>
        <View style={styles.head}>
          <SubText preset="headline" role="heading" style={styles.title}>
            {title}
          </SubText>
          <ExplainButton title={title} text={i18nt('ms_output_power_2')} />
        </View>
        {[BASE_SOCKET, BASE_METER].map((source) => (
          <ChoiceCard
            key={source.key}
            {...cellOf(source)}
            isLoading={linked.state === 'loading'}
            isDisabled={linked.state !== 'ready'}
          />
        ))}
        {(linked.state === 'failed' || linked.state === 'stale') && <StaleLine onRetry={linked.retry} />}
        <ChoiceCard {...cellOf(MANUAL)} isLoading={page.isDemandPending}>
          <View style={styles.chart}>
            <DemandChart segments={segments} />
          </View>
          <HorizontalDivideLine />
          <SubmitButton preset="text" title={i18nt('settings')} onPress={page.openDemand} />
        </ChoiceCard>
      </FormPage>
      <MeterPositionSettingModalView
        meters={misplaced}
        onCancel={() => setMisplaced(NONE)}
        onSetting={(meter) => {
          setMisplaced(NONE);
          page.openMeter(meter);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  chart: { height: 180, paddingHorizontal: space.l, paddingBottom: space.s },
});
