import { useRef } from 'react';
import { i18nt, type TextKey } from '@/core/i18n';
import { HourBar } from '@/domain/micro-storage/plans/HourBar';
import { checkDayPlanTimeIsValid } from '@/domain/micro-storage/plans/periods';
import { FormPage } from '@/ui/forms/FormPage';
import { Card, SectionTitle } from '@/ui/page/Card';
import { DayChips } from './DayChips';
import { HourPicker, type HourPickerHandle } from './HourPicker';
import { type PlanKind, PlanTimeRangeView } from './PlanTimeRangeView';
import { type SingleValuePickerHandle, SingleValuePickerModalView } from './SingleValuePickerModalView';
import { useMicroStorageCDPlanPage } from './useMicroStorageCDPlanPage';

const WATTS = ' W';
const STEP = 100;
/** Maximum power in W. */
const KINDS: Record<PlanKind, { most: number; tips: TextKey }> = {
  CHARGING: { most: 1200, tips: 'device_micro_storage_80' },
  DISCHARGE: { most: 800, tips: 'device_micro_storage_81' },
};
const getPowers = (most: number) =>
  Array.from({ length: most / STEP }, (_, step) => `${(step + 1) * STEP}${WATTS}`);

/** Edits the plan for some weekdays. The list of plans only changes when people save. */
export function MicroStorageCDPlanPage() {
  const page = useMicroStorageCDPlanPage();
  const hours = useRef<HourPickerHandle<PlanKind>>(null);
  const powers = useRef<SingleValuePickerHandle>(null);
  const powered = useRef({ kind: 'CHARGING' as PlanKind, index: 0 });
  const isWhole = checkDayPlanTimeIsValid;

  return (
    <>
      <FormPage
        onSubmit={page.save}
        onDelete={page.isNew ? undefined : page.askToDelete}
        unsaved={page.isChanged}
      >
        <SectionTitle>{i18nt('device_micro_storage_cd_set_6')}</SectionTitle>
        <DayChips chosen={page.plan.dayList} planned={page.planned} onPress={page.toggleDay} />
        <Card>
          <HourBar
            isLarge
            chargeList={page.plan.chargeList.filter((range) => isWhole(range))}
            disChargeList={page.plan.disChargeList.filter((range) => isWhole(range))}
          />
        </Card>
        {(['CHARGING', 'DISCHARGE'] as const).map((kind) => {
          const { most, tips } = KINDS[kind];
          const ranges = page.getRanges(kind);
          return (
            <PlanTimeRangeView
              key={kind}
              planKey={kind}
              timePlanList={ranges}
              defaultPower={most}
              tips={i18nt(tips)}
              onAddPress={() => page.add(kind, most)}
              onDeletePress={(index) => page.remove(kind, index)}
              onTimeItemPress={(index, field) =>
                hours.current?.showPicker({ kind, index, field }, ranges[index]!)
              }
              onPowerItemPress={(index, power) => {
                powered.current = { kind, index };
                powers.current?.showPicker(
                  getPowers(most),
                  power + WATTS,
                  i18nt('device_micro_storage_cd_set_7'),
                );
              }}
            />
          );
        })}
      </FormPage>
      <HourPicker
        ref={hours}
        onPick={({ kind, index, field }, time) => page.change(kind, index, { [field]: time })}
      />
      <SingleValuePickerModalView
        ref={powers}
        onConfirmPress={(value) => {
          const { kind, index } = powered.current;
          page.change(kind, index, { power: value.replace(WATTS, '') });
        }}
      />
    </>
  );
}
