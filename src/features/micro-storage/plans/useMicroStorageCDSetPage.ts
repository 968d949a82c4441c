/*
 * Loads the custom week schedule of a unit, lets its groups be edited, and stores and starts it.
 * Groups come from the server until the plan editor returns a result; from then on the local edits
 * take their place. Saving stores the schedule and then either returns to the caller or hands
 * today's plan to the confirm callback. publishPlan is the separate step that orders the unit to
 * run the schedule and leaves the page if that succeeds.
 */
import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { returnResult, useResult } from '@/core/navigation/results';
import { toRecord } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { StrategyMode } from '@/domain/device/orders/model';
import { useOrder } from '@/domain/device/orders/sendOrder';
import type { HouseId } from '@/domain/house/model/records';
import { MicroStorageWorkMode, type MicroStorageWorkModeRow } from '@/domain/micro-storage/model';
import {
  addAndMergeConflictPlanList,
  type CdPlan,
  editAndMergeConflictPlanList,
  generateServerPlanList,
  generateShownPlanList,
  getCurrentDayPlanInfo,
  mergeShownPlanList,
  parsePlannedDayList,
  readWeekPlan,
} from '@/domain/micro-storage/plans/week';
import { useSharedSetting } from '@/domain/micro-storage/strategies/useSharedSetting';
import { withFailureTold } from '@/net/client';
import { type FailureHooks, success } from '@/store/effects';
import { type Asker, useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { useSavedLeave } from '@/ui/leaving/useSavedLeave';
import { goBack } from '@/ui/page/NavigationBack';
import { removeAt } from './editing';
import type { EditedPlan } from './useMicroStorageCDPlanPage';

declare module '@/core/navigation/params' {
  interface RouteParams {
    MicroStorageCDSetPage: {
      houseId: HouseId;
      deviceId: DeviceId;
      houseName?: string | null;
      isFromAdd?: boolean;
      workMode?: MicroStorageWorkModeRow;
      /** Saves the plan without starting it, and returns it as `savedSchedule`. */
      isSaveOnly?: boolean;
      /** Screen to return to once the plan has been started. */
      sourcePage?: AnyRoute;
    };
  }
}

declare module '@/core/navigation/results' {
  interface RouteResults {
    savedSchedule: true;
  }
}

/**
 * One shared array, so that groups keeps its identity between renders while nothing is loaded.
 */
const NO_PLANS: CdPlan[] = [];

/** Applies the editor's result to the week. */
function applyEdit(groups: CdPlan[], { currentIndex, isDelete, cdPlan }: EditedPlan): CdPlan[] {
  if (isDelete) return removeAt(groups, currentIndex);
  // A result without a plan or without days leaves the week as it was.
  if (!cdPlan?.dayList.length) return groups;
  // A negative index adds the plan and any other replaces the group at that place. Both results go
  // through the same merge as loaded groups, so edited and loaded weeks have the same form.
  return mergeShownPlanList(
    currentIndex < 0
      ? addAndMergeConflictPlanList(groups, cdPlan)
      : editAndMergeConflictPlanList(groups, cdPlan, currentIndex),
  );
}

export function useMicroStorageCDSetPage(confirm: (today: CdPlan) => void) {
  const params = useParams('MicroStorageCDSetPage');
  const { houseId, deviceId, workMode = MicroStorageWorkMode.ELEC_COST, isSaveOnly, sourcePage } = params;
  const strategyType = workMode.key;
  // Ties the requests and the kept answer to this house, device and strategy.
  const subject = `${houseId} ${deviceId} ${strategyType}`;
  const strategyMode = StrategyMode.CUSTOM.key;
  const ask = useAsk(subject);
  const publish = useOrder(deviceId);
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  // The loader is an argument because useAnswer brings its own, while the shared setting check
  // reads with ask. The hooks are spread last and can override the defaults.
  const read = async (load: Asker, hooks: FailureHooks = {}) => {
    const asked = { houseId, deviceId, strategyType, strategyMode, isShowLoading: false, ...hooks };
    const saved = await load(EffectActions.REQUEST_DEVICE_STRATEGY_DETAIL, asked);
    // A failed or missing answer is passed on as it is, so the caller still sees the failure.
    if (!saved?.isSuccess) return saved;
    const week = readWeekPlan(toRecord(saved.data['strategy'])['cutTopStrategyList']);
    return success(mergeShownPlanList(generateShownPlanList(week)));
  };
  const answer = useAnswer(subject, read, { isKept: true });
  // save and publishPlan both wait for this check before they send anything, and stop without a
  // change if it says no.
  const mayReplace = useSharedSetting({
    loaded: answer.data,
    read: (hooks) => read(ask, hooks),
    toSent: generateServerPlanList,
  });
  const [edited, setEdited] = useState<CdPlan[]>();
  // The edited list that was last stored. It is compared with edited by identity, so before the
  // first edit both are undefined and nothing counts as unsaved.
  const [saved, setSaved] = useState<CdPlan[]>();
  // Local edits win over the answer, so a reload does not discard them.
  const groups = edited ?? answer.data ?? NO_PLANS;
  const plannedDays = parsePlannedDayList(groups);
  // The index in the result refers to these groups, since edit took it from them.
  useResult('planGroup', (plan) => setEdited(applyEdit(groups, plan)));

  const { isLeaving, leaveBy } = useSavedLeave();

  const edit = (currentIndex: number) => {
    // An index of -1 finds nothing, which is how add opens the editor with the title for a new
    // group and no plan.
    const cdPlan = groups[currentIndex];
    navigateByRoot('MicroStorageCDPlanPage', {
      title: i18nt(cdPlan ? 'device_micro_storage_cd_set_5' : 'device_micro_storage_cd_set_4'),
      currentIndex,
      cdPlan,
      cdPlanDayList: plannedDays,
    });
  };

  // unsaved holds the edited list itself when there is something to store, and a falsy value
  // otherwise. A new group needs a loaded answer and a free day: with all 7 days planned, canAdd
  // is false.
  return {
    answer,
    groups,
    timezone,
    unsaved: edited !== saved && !isLeaving && edited,
    canAdd: answer.data !== undefined && plannedDays.length < 7,
    edit,
    add: () => edit(-1),

    async save(): Promise<void> {
      if (!groups.length) return HudUtil.showFault(i18nt('device_micro_storage_cd_set_12'));
      const cdPLanList = generateServerPlanList(groups);
      const asked = { ...withFailureTold, houseId, deviceId, strategyType, cdPLanList };
      if (!(await mayReplace(groups))) return;
      const answered = await ask(EffectActions.REQUEST_UPDATE_CUSTOM_CD_PLAN, asked);
      if (!answered?.isSuccess) return;
      // This is the list that was edited when saving began. An edit made during the request is a
      // different array and therefore stays unsaved.
      setSaved(edited);
      // A caller that wants only the schedule stored gets its result here. Otherwise the page
      // stays open, and confirm receives the plan for the current day in the time zone of the
      // house.
      if (isSaveOnly) leaveBy(() => returnResult('savedSchedule', true));
      else confirm(getCurrentDayPlanInfo(groups, timezone));
    },

    /** The changes are stored, but people may think that they have dropped them. */
    postpone() {
      // Without edits there is nothing to reassure people about, so no message appears.
      if (edited) HudUtil.showToastLong(i18nt('own_schedule_saved'));
    },

    async publishPlan(): Promise<void> {
      const asked = {
        houseId,
        deviceId,
        strategyType,
        strategyMode,
        cdPLanList: generateServerPlanList(groups),
        isShowLoading: false,
      };
      if (!(await mayReplace(groups))) return;
      // The sender's hooks are spread over the prepared request, so they take precedence over its
      // own fields.
      const isPublished = await publish((send, hooks) =>
        send(EffectActions.REQUEST_SET_MICRO_STORAGE_ELEC_COST, { ...asked, ...hooks }),
      );
      // If the order fails the page stays open with the groups intact, ready for another try.
      if (!isPublished) return;
      leaveBy(() => (sourcePage ? returnTo(sourcePage) : goBack()));
    },
  };
}
