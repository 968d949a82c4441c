import { ApiConfig } from '@/config/ApiConfig';
import { fromList, isYes, toList, toRecord } from '@/core/values/json';
import { get, post, silent } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { HouseId, OfHouse } from '../model/records';

const STATION = `${ApiConfig.NGINX.MAINTAIN}/station`;
type OfStation = { stationId: HouseId };

/** Returns the templates as they come. Each has a `chargeType`. */
const readTemplates = (answer: unknown) => toList(answer).map(toRecord);

export const getValidTemplateList = ({ stationId, ...hooks }: OfStation & ReadHooks) =>
  get({
    url: STATION + path`/getInUseTemplate/${stationId}`,
    dataTransformer: fromList(readTemplates),
    ...hooks,
  });

export const getBindTemplateList = ({ stationId, ...hooks }: OfStation & ReadHooks) =>
  get({
    url: STATION + path`/hearthLoom/getBindTemplateList/${stationId}`,
    dataTransformer: fromList(readTemplates),
    ...hooks,
  });

export const bindTemplate = ({
  stationId,
  templateId,
  templateSource,
  ...hooks
}: OfStation & { templateId: HouseId; templateSource: string } & FailureHooks) =>
  post({
    url: `${STATION}/v2/hearthLoom/bindTemplate`,
    body: { stationId, templateId, templateSource },
    ...hooks,
  });

interface Rebinding extends OfHouse, FailureHooks {
  newTemplateId: HouseId;
  newTemplateSource: string;
  oldTemplateId: HouseId;
  oldTemplateSource: string;
}
export const fetchRebindTemplate = ({
  newTemplateId,
  newTemplateSource,
  oldTemplateId,
  oldTemplateSource,
  houseId,
  ...hooks
}: Rebinding) =>
  post({
    url: `${STATION}/changeBind`,
    body: {
      stationId: houseId,
      bindId: oldTemplateId,
      newTemplateId,
      unBindSource: oldTemplateSource,
      bindSource: newTemplateSource,
    },
    ...hooks,
  });

/** Whether the house can use dynamic electricity prices. */
export const fetchIsCanDynamicElectricity = ({ houseId, signal }: OfHouse & ReadHooks) =>
  get({
    url: STATION + path`/supportPriceAndStrategy/${houseId}`,
    dataTransformer: isYes,
    signal,
    ...silent,
  });
