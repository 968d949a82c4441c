import { EffectActions } from '@/config/EffectActions';
import { getTodayComponent, parseDateComponent } from '@/core/values/dates';
import { ChargeType } from '@/domain/house/prices/model';
import { failure, success } from '@/store/effects';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { transformTariff } from './detail';

/** Returns today's purchase tariff of the current house, or null if it has none. */
export function useHouseTariff() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const { data: buyTariff = null } = useAnswer(
    houseId === null ? null : `${houseId} ${timezone}`,
    async (ask) => {
      const inUse = await ask(EffectActions.REQUEST_HOUSE_ELE_PRICE_TEMPLATE, { houseId: houseId! });
      if (!inUse?.isSuccess) return inUse && failure();
      const { id: templateId = null, chargeType } = inUse.data.buy ?? {};
      if (templateId === null) return success(null);
      const date = parseDateComponent(getTodayComponent(timezone), 'YYYYMMDD');
      const detail =
        chargeType === ChargeType.DYNAMIC
          ? await ask(EffectActions.REQUEST_ELEC_TEMPLATE_DETAIL, { templateId, date })
          : await ask(EffectActions.REQUEST_ELEC_FIXED_TEMPLATE_DETAIL, { templateId });
      return detail && (detail.isSuccess ? success(transformTariff(detail.data)) : failure());
    },
  );
  return { buyTariff };
}
