import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { DemandChartSegment } from '@/domain/micro-storage/plans/demand';
import { MenuCellView } from '@/ui/controls/cells';
import { FormPage } from '@/ui/forms/FormPage';
import { HorizontalProgressLine } from '@/ui/forms/progress';
import { Icon } from '@/ui/icons/Icon';
import { Card, SectionTitle } from '@/ui/page/Card';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { HourPicker, type HourPickerHandle } from '../plans/HourPicker';
import { CdPlanTimeItemView } from './CdPlanTimeItemView';
import { ConsumePeriodConfirmModalView } from './ConsumePeriodConfirmModalView';
import { DemandChart } from './DemandChart';
import { LEVELS, type Level, LISTS } from './levels';
import { MicroStorageConsumePeriodAdvSetView } from './MicroStorageConsumePeriodAdvSetView';
import { useMicroStorageConsumePeriodPage } from './useMicroStorageConsumePeriodPage';

/** Edits the hours with high, medium and low demand, and the power of each level. */
export function MicroStorageConsumePeriodPage() {
  const { appColor } = useUserInterfaceStyle();
  const hours = useRef<HourPickerHandle<Level>>(null);
  const [isPowerOpen, setPowerOpen] = useState(false);
  const [shown, setShown] = useState<DemandChartSegment[] | null>(null);
  const page = useMicroStorageConsumePeriodPage(setShown);
  const { answer, demand } = page;
  return (
    <>
      <FormPage
        submitText={i18nt('next')}
        canSubmit={answer.data !== undefined}
        onSubmit={page.check}
        unsaved={page.unsaved}
        style={styles.page}
      >
        {page.isFromAdd && (
          <HorizontalProgressLine
            label={i18nt('device_micro_storage_c_period_title')}
            total={4}
            progress={4}
          />
        )}
        {answer.state === 'loading' && <DefaultPageLoading />}
        {answer.state === 'failed' && <DefaultPageError onRefresh={answer.retry} />}
        {answer.data && (
          <>
            <SubText preset="note">{i18nt('device_micro_storage_c_period_1')}</SubText>
            <SubText preset="note">{i18nt('device_micro_storage_c_period_2')}</SubText>
            <SectionTitle>{i18nt('device_micro_storage_c_period_3')}</SectionTitle>
            <Card style={styles.chart}>
              <DemandChart segments={page.segments} />
            </Card>
            {LEVELS.map((level) => {
              const ranges = demand.periods[LISTS[level]];
              return (
                <CdPlanTimeItemView
                  key={level}
                  planKey={level}
                  timePlanList={ranges}
                  power={demand.powers[level]}
                  onAddPress={() => page.add(level)}
                  onDeletePress={(index) => page.remove(level, index)}
                  onTimeItemPress={(index, field) =>
                    hours.current?.showPicker({ kind: level, index, field }, ranges[index]!)
                  }
                />
              );
            })}
            <Card isPadded={false}>
              <MenuCellView
                leftTitle={i18nt('use_power_setting_title')}
                rightView={
                  <Icon
                    name={isPowerOpen ? 'spinner1shouqi' : 'spinner1zhankai'}
                    size={18}
                    color={appColor.text_supplementary}
                  />
                }
                isShowArrow={false}
                onPress={() => setPowerOpen(!isPowerOpen)}
              />
              {isPowerOpen && (
                <MicroStorageConsumePeriodAdvSetView
                  powers={demand.powers}
                  onPeriodPowerChange={page.setPower}
                />
              )}
            </Card>
          </>
        )}
      </FormPage>
      <HourPicker
        ref={hours}
        gaps={page.gaps}
        onPick={({ kind, index, field }, time) => page.change(kind, index, { [field]: time })}
      />
      <ConsumePeriodConfirmModalView
        segments={shown}
        onCancel={() => setShown(null)}
        onConfirm={() => {
          setShown(null);
          void page.save();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.m },
  chart: { height: 190, paddingVertical: space.s },
});
