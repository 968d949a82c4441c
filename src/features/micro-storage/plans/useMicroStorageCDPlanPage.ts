/*
 * Keeps the draft of one plan group while it is edited. The route params seed the draft, each edit
 * replaces it with a new object, and saving checks it with findPlanFault before handing it to
 * MicroStorageCDSetPage as the planGroup result. Deleting goes back the same way without a plan.
 * The hook itself sends nothing to the server, so a result takes effect only through the page that
 * receives it.
 */
import { useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { type DayPlanPeriod, generateStaticDayPlanList } from '@/domain/micro-storage/plans/periods';
import type { CdPlan } from '@/domain/micro-storage/plans/week';
import { parseWeekDayList4Plan } from '@/domain/micro-storage/plans/weekDays';
import { useSavedLeave } from '@/ui/leaving/useSavedLeave';
import { changeAt, findPlanFault, newRange, removeAt } from './editing';
import type { PlanKind } from './PlanTimeRangeView';

/** Result of the editor. An index of -1 means a new group. */
export interface EditedPlan {
  /**
   * Position in the list of the page that opened the editor, returned just as it was received.
   */
  currentIndex: number;
  isDelete: boolean;
  /**
   * Left out when the group is deleted.
   */
  cdPlan?: CdPlan;
}
declare module '@/core/navigation/params' {
  interface RouteParams {
    MicroStorageCDPlanPage: {
      title: string;
      currentIndex?: number;
      cdPlan?: CdPlan;
      /** All days with a plan, including those of this one. */
      cdPlanDayList?: number[];
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    planGroup: EditedPlan;
  }
}

const LISTS = { CHARGING: 'chargeList', DISCHARGE: 'disChargeList' } as const;

/** Returns the initial days: those of the plan, or all days without a plan once there are some with one. */
const getFirstDays = (planned: number[], own: number[] = []): number[] => {
  // A plan with its own days keeps them. Otherwise, with days 1 to 5 planned elsewhere, a new
  // group starts with 6 and 7; with nothing planned it starts empty and the choice is left to the
  // user.
  if (own.length) return own;
  return planned.length ? parseWeekDayList4Plan().filter((day) => !planned.includes(day)) : [];
};

export function useMicroStorageCDPlanPage() {
  const { currentIndex = -1, cdPlan, cdPlanDayList = [] } = useParams('MicroStorageCDPlanPage');
  // State without a setter keeps this one object for the life of the page. isChanged compares by
  // identity, so an object built on each render would make every draft look changed. Undoing an
  // edit by hand still counts as a change.
  const [first] = useState({
    dayList: getFirstDays(cdPlanDayList, cdPlan?.dayList),
    chargeList: cdPlan?.chargeList ?? [],
    disChargeList: cdPlan?.disChargeList ?? [],
  });
  const [plan, setPlan] = useState(first);
  const { isLeaving, leaveBy } = useSavedLeave();
  // Works on the present state instead of the rendered plan, so that several edits before the next
  // render all take effect.
  const update = (kind: PlanKind, edit: (ranges: DayPlanPeriod[]) => DayPlanPeriod[]) =>
    setPlan((present) => ({ ...present, [LISTS[kind]]: edit(present[LISTS[kind]]) }));
  const handBack = (result: Omit<EditedPlan, 'currentIndex'>) =>
    leaveBy(() => returnResult('planGroup', { currentIndex, ...result }, 'MicroStorageCDSetPage'));

  return {
    plan,
    planned: cdPlanDayList,
    isNew: currentIndex < 0,
    isChanged: plan !== first && !isLeaving,
    getRanges: (kind: PlanKind) => plan[LISTS[kind]],
    /** Store the displayed power at once, because days are only merged if their powers are equal too. */
    add: (kind: PlanKind, power: number) =>
      update(kind, (ranges) => [...ranges, { ...newRange(), power: String(power) }]),
    remove: (kind: PlanKind, index: number) => update(kind, (ranges) => removeAt(ranges, index)),
    change: (kind: PlanKind, index: number, change: Partial<DayPlanPeriod>) =>
      update(kind, (ranges) => changeAt(ranges, index, change)),

    async toggleDay(day: number) {
      const isChosen = plan.dayList.includes(day);
      // Only adding a day that already has a plan needs the question; dropping a day never does.
      const isTaken = !isChosen && cdPlanDayList.includes(day);
      const question = {
        title: i18nt('device_micro_storage_cd_set_8'),
        message: i18nt('device_micro_storage_cd_set_9'),
        confirmText: i18nt('device_micro_storage_cd_set_10'),
      };
      if (isTaken && !(await HudUtil.ask(question))) return;
      // The day is filtered out before it is added, so it can't appear twice even if the list
      // changed while the question was open. Adding 2 to 1 and 3 gives 1, 2, 3.
      setPlan((present) => {
        const others = present.dayList.filter((each) => each !== day);
        return { ...present, dayList: isChosen ? others : [...others, day].sort((a, b) => a - b) };
      });
    },

    save() {
      const fault = findPlanFault(plan);
      if (fault) return HudUtil.showFault(i18nt(fault), 3000);
      // Derived from both lists at the moment of saving, because the draft does not carry a
      // staticList along.
      const staticList = generateStaticDayPlanList(plan.chargeList, plan.disChargeList);
      handBack({ isDelete: false, cdPlan: { ...plan, staticList } });
    },

    async askToDelete() {
      const question = {
        title: i18nt('notice_please'),
        message: i18nt('device_micro_storage_cd_set_15'),
        isDanger: true,
      };
      if (await HudUtil.ask(question)) handBack({ isDelete: true });
    },
  };
}
