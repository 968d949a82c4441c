import { EffectActions } from '@/config/EffectActions';
import type { DateComponent } from '@/core/values/dates';
import { isSame, type JsonRecord, toId, toRecord, toRecords } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import {
  bindTemplate,
  fetchRebindTemplate,
  getBindTemplateList,
  getValidTemplateList,
} from '@/domain/house/prices/api';
import { TemplateSource } from '@/domain/house/prices/model';
import { withIds } from '@/domain/house/withIds';
import { silent } from '@/net/client';
import {
  type FailureHooks,
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  send,
  success,
  watch,
  withLoading,
} from '@/store/effects';
import { silentByDefault } from '@/store/silentByDefault';
import {
  deleteBindedTemplateInfo,
  fetchAddTariffTemplate,
  fetchDeleteTariffTemplate,
  fetchFixedTemplateInfo,
  fetchTariffHistory,
  getCountryList,
  getPolicyList,
  getRegionRetailerList,
  getTemplateDynamicInfo,
} from './api';
import { type NewTariff, toTariffTemplate } from './newTemplate';

type Detail = { templateId: HouseId } & ReadHooks;

const getElecFixedTemplateInfo = silentByDefault(({ templateId, ...hooks }: Detail) =>
  fetchFixedTemplateInfo({ id: templateId, ...hooks }),
);

const getElecTemplateDynamicInfo = ({ templateId, date, ...hooks }: Detail & { date: string }) =>
  getTemplateDynamicInfo({ id: templateId, date, ...hooks });

/** Loads the current prices, both retailers' and typed ones. */
async function getPlantValidTemplateInfo({
  stationId,
  date,
  signal,
  ...hooks
}: { stationId: HouseId; date: string } & ReadHooks): Promise<Result<JsonRecord>> {
  const list = await getValidTemplateList({ stationId, signal });
  const [inUse] = list.isSuccess ? toRecords(list.data) : [];
  const templateId = toId(inUse?.['templateId']);
  const templateSource = inUse?.['templateSource'];
  if (templateId === null) return failure(null);
  const asked = { templateId, signal, ...hooks };
  const detail = isSame(templateSource, TemplateSource.PLAN.key)
    ? await silentByDefault(getElecTemplateDynamicInfo)({ date, ...asked })
    : isSame(templateSource, TemplateSource.MANUALLY.key)
      ? await getElecFixedTemplateInfo(asked)
      : failure(null);
  return detail.isSuccess ? success({ ...toRecord(detail.data), templateSource }) : failure(null);
}

interface Binding extends FailureHooks {
  templateId: HouseId;
  houseId: HouseId;
  templateSource: string;
}
interface Rebinding extends FailureHooks {
  oldTemplateId?: HouseId | null;
  oldTemplateSource?: string;
  newTemplateId: HouseId;
  newTemplateSource: string;
  houseId: HouseId;
}
const requestRebindTemplate = ({
  oldTemplateId,
  oldTemplateSource = '',
  newTemplateId,
  newTemplateSource,
  houseId,
}: Rebinding) =>
  oldTemplateId == null
    ? bindTemplate({ templateId: newTemplateId, stationId: houseId, templateSource: newTemplateSource })
    : fetchRebindTemplate({
        newTemplateId,
        newTemplateSource,
        oldTemplateId,
        oldTemplateSource,
        houseId,
        errorHandler: silent.errorHandler,
      });

const requestHistoryTariff = ({
  houseId,
  date: { year, month, day },
  signal,
}: { houseId: HouseId; date: DateComponent } & ReadHooks) => {
  const date = [year, month, day].map((part) => String(part).padStart(2, '0')).join('');
  return fetchTariffHistory({ houseId, date, signal, errorHandler: silent.errorHandler });
};

const requests = {
  // Prices
  [EffectActions.REQUEST_ELEC_TEMPLATE_DETAIL]: withLoading(latest(getElecTemplateDynamicInfo)),
  [EffectActions.REQUEST_ELEC_FIXED_TEMPLATE_DETAIL]: latest(getElecFixedTemplateInfo),

  // Tariffs of a house
  [EffectActions.REQUEST_PLANT_BINDED_TARIFF_TEMPLATE_LIST]: withLoading(latest(getBindTemplateList)),

  // ---- Called by nothing yet ----

  // Offers of retailers
  [EffectActions.REQUEST_ELEC_COUNTRY_LIST]: withLoading(latest(getCountryList)),
  [EffectActions.REQUEST_ELEC_RETAILER_LIST]: withLoading(latest(getRegionRetailerList)),
  [EffectActions.REQUEST_ELEC_POLICY_LIST]: withLoading(latest(getPolicyList)),

  // Prices
  /** The service has no such request, so it always fails. */
  [EffectActions.REQUEST_TARIFF_DETAIL_BATCH]: latest(
    async (_asked: { templateList?: unknown[] } & ReadHooks): Promise<Result<null>> => failure(null),
  ),
  [EffectActions.REQUEST_TARIFF_HISTORY]: latest(requestHistoryTariff),

  // Tariffs of a house
  [EffectActions.REQUEST_PLANT_VALID_TARIFF_TEMPLATE_LIST]: withLoading(latest(getValidTemplateList)),
  [EffectActions.REQUEST_PLANT_VALID_TARIFF_TEMPLATE_DETAIL]: withLoading(
    latest(withIds(['stationId', 'date'], getPlantValidTemplateInfo)),
  ),
  [EffectActions.REQUEST_BIND_TARIFF]: send(({ houseId, ...rest }: Binding) =>
    bindTemplate({ stationId: houseId, ...rest }),
  ),
  [EffectActions.REQUEST_UNBIND_TARIFF]: send(({ houseId, templateId, ...rest }: Binding) =>
    deleteBindedTemplateInfo({ stationId: houseId, id: templateId, ...rest }),
  ),
  [EffectActions.REQUEST_REBIND_TARIFF]: send(requestRebindTemplate),

  // Tariffs that people create
  [EffectActions.REQUEST_ADD_TARIFF]: send(
    ({ errorHandler, fetchErrorHandler, ...tariff }: NewTariff & FailureHooks) =>
      fetchAddTariffTemplate({ record: toTariffTemplate(tariff), errorHandler, fetchErrorHandler }),
  ),
  [EffectActions.REQUEST_DELETE_TARIFF]: send(fetchDeleteTariffTemplate),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchElecSettingsEffect = () => watch(requests);
