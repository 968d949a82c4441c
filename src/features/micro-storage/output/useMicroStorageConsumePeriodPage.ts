import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { DeviceBrand } from '@/domain/device/model/brands';
import type { DeviceId, DeviceTypeValue } from '@/domain/device/model/records';
import { useOrder } from '@/domain/device/orders/sendOrder';
import type { HouseId } from '@/domain/house/model/records';
import {
  type DemandChartSegment,
  generateConsumePeriodList4Chart,
  readConsumePeriods,
} from '@/domain/micro-storage/plans/demand';
import { type DayPlanPeriod, generateOtherDayPlanList } from '@/domain/micro-storage/plans/periods';
import { useSharedSetting } from '@/domain/micro-storage/strategies/useSharedSetting';
import { type FailureHooks, success } from '@/store/effects';
import { type Asker, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { useSavedLeave } from '@/ui/leaving/useSavedLeave';
import { goBack } from '@/ui/page/NavigationBack';
import { changeAt, newRange, removeAt } from '../plans/editing';
import {
  cutAtMidnight,
  type Demand,
  findDemandFault,
  onlyWhole,
  toDemand,
  toServerLevels,
} from './demandEditing';
import { type Level, LISTS } from './levels';

declare module '@/core/navigation/params' {
  interface RouteParams {
    MicroStorageConsumePeriodPage: {
      houseId: HouseId;
      deviceId: DeviceId;
      /** Default: true. Set it to false if the page is not a step of adding a unit. */
      isFromAdd?: boolean;
      /** Screen to continue with, and its parameters. */
      sourcePage?: AnyRoute;
      deviceType?: DeviceTypeValue | null;
      deviceBrand?: DeviceBrand | null;
      deviceSn?: string | null;
      devicePassword?: string;
    };
  }
}

const NOTHING_YET = toDemand([]);

export function useMicroStorageConsumePeriodPage(confirm: (segments: DemandChartSegment[]) => void) {
  const params = useParams('MicroStorageConsumePeriodPage');
  const { houseId, deviceId, isFromAdd = true, sourcePage } = params;
  const subject = `${houseId} ${deviceId}`;
  const ask = useAsk(subject);
  const publish = useOrder(deviceId);
  const read = async (load: Asker, hooks: FailureHooks = {}) => {
    const saved = await load(EffectActions.REQUEST_ESTIMATED_CONSUMPTION, { houseId, deviceId, ...hooks });
    return saved?.isSuccess ? success(toDemand(readConsumePeriods(saved.data))) : saved;
  };
  const answer = useAnswer(subject, read, { isKept: true });
  const mayReplace = useSharedSetting({
    loaded: answer.data,
    read: (hooks) => read(ask, hooks),
    toSent: toServerLevels,
  });
  const [edited, setEdited] = useState<Demand>();
  const demand = edited ?? answer.data ?? NOTHING_YET;
  const { isLeaving, leaveBy } = useSavedLeave();
  const cut = cutAtMidnight(demand.periods);

  const update = (level: Level, edit: (periods: DayPlanPeriod[]) => DayPlanPeriod[]) => {
    const list = LISTS[level];
    setEdited({ ...demand, periods: { ...demand.periods, [list]: edit(demand.periods[list]) } });
  };

  return {
    answer,
    isFromAdd,
    unsaved: !isLeaving && edited,
    demand,
    segments: generateConsumePeriodList4Chart(onlyWhole(cut)),
    gaps: generateOtherDayPlanList(Object.values(cut).flat()),
    add: (level: Level) => update(level, (periods) => [...periods, newRange()]),
    remove: (level: Level, index: number) => update(level, (periods) => removeAt(periods, index)),
    change: (level: Level, index: number, change: Partial<DayPlanPeriod>) =>
      update(level, (periods) => changeAt(periods, index, change)),
    setPower: (level: Level, power: number) =>
      setEdited({ ...demand, powers: { ...demand.powers, [level]: power } }),

    check() {
      const fault = findDemandFault(cut);
      if (fault) HudUtil.showFault(i18nt(fault));
      else confirm(generateConsumePeriodList4Chart(cut));
    },

    async save(): Promise<void> {
      const asked = { houseId, deviceId, periodList: toServerLevels(demand), isShowLoading: false };
      if (!(await mayReplace(demand))) return;
      const isPublished = await publish((send, hooks) =>
        send(EffectActions.REQUEST_UPDATE_ESTIMATED_CONSUMPTION, { ...asked, ...hooks }),
      );
      if (!isPublished) return;
      const { deviceType, deviceBrand, deviceSn, devicePassword } = params;
      const unit = { deviceType, deviceBrand, deviceSn, devicePassword, deviceId };
      leaveBy(() => (sourcePage ? returnTo(sourcePage, unit) : goBack()));
    },
  };
}
