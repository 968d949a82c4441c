import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import type { HouseId } from '@/domain/house/model/records';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';

/**
 * Calls for electricity prices: plans of retailers, and prices that people type in. Answers are returned
 * unchanged.
 */

const TEMPLATE = `${ApiConfig.NGINX.FINANCE}/api/template`;
type Id = HouseId;

export const getCountryList = ({ lan = getLanguageCode4API(), ...hooks }: { lan?: string } & ReadHooks) =>
  post({ url: `${TEMPLATE}/getCountryList`, params: { lan }, ...hooks });

export const getRegionRetailerList = ({
  countryId,
  postCode,
  ...hooks
}: { countryId: Id; postCode?: string } & ReadHooks) =>
  post({
    url: `${TEMPLATE}/getRegionRetailerChannel`,
    body: { countryId, postcode: postCode },
    ...hooks,
  });

export interface PolicyQuestion {
  retailer?: string;
  country?: Id;
  postCode?: string;
  /** Code of a `ChargeType`. */
  chargeType?: string;
}
export const getPolicyList = ({
  retailer,
  country,
  postCode,
  chargeType,
  ...hooks
}: PolicyQuestion & ReadHooks) =>
  post({
    url: `${TEMPLATE}/listByRetailer`,
    body: { retailer, country, postcode: postCode, chargeType },
    ...hooks,
  });

/** Loads the prices of one day ("20260301") from a retailer's plan. */
export const getTemplateDynamicInfo = ({ id, date, ...hooks }: { id: Id; date: string } & ReadHooks) =>
  get({ url: TEMPLATE + path`/viewDynamic/${id}/${date}`, ...hooks });

export const fetchFixedTemplateInfo = ({ id, ...hooks }: { id: Id } & ReadHooks) =>
  get({ url: TEMPLATE + path`/view/${id}`, ...hooks });

export const fetchAddTariffTemplate = ({ record, ...hooks }: { record: object } & FailureHooks) =>
  post({ url: `${TEMPLATE}/addHL`, body: record, ...hooks });

export const fetchDeleteTariffTemplate = ({ templateId, ...hooks }: { templateId: Id } & FailureHooks) =>
  post({ url: TEMPLATE + path`/delete/${templateId}`, ...hooks });

export const fetchTariffHistory = ({ houseId, date, ...hooks }: { houseId: Id; date: string } & ReadHooks) =>
  get({ url: TEMPLATE + path`/viewHistoryPrice/${houseId}/${date}`, ...hooks });

/** Removes the tariff from the house, although the path looks like a query. */
export const deleteBindedTemplateInfo = ({
  stationId,
  id,
  templateSource,
  ...hooks
}: { stationId: Id; id: Id; templateSource: string } & FailureHooks) =>
  get({
    url: ApiConfig.NGINX.MAINTAIN + path`/station/getTemplate/${stationId}/${id}`,
    params: { templateSource },
    ...hooks,
  });
