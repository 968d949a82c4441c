import { isSame, parseJson, toId, toNumber, toRecord, toRecords, toText } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import { ChargeType, TemplateSource } from '@/domain/house/prices/model';

const DAY_MINUTES = 1440;

/** Price of a kWh for a part of the day. `start` and `end` are minutes. */
export interface PriceSegment {
  price: number;
  currency: string;
  start: number;
  end: number;
}
export interface TariffDetail {
  id: HouseId;
  basePrice: string;
  currency: string;
  retailer: string | null;
  name: string | null;
  chargeType: ChargeType;
  templateSource: TemplateSource;
  /** Sorted by time. */
  priceList: PriceSegment[];
  /** Average over all minutes of the day. Minutes without a price count as 0. */
  averagePrice: number;
  areaInfo: { countryId: HouseId | null; countryName: string | null; postcode: string | null };
}

const { FIXED, SEGMENTED, DYNAMIC } = ChargeType;
const { MANUALLY, PLAN } = TemplateSource;

/** Returns null if the price table is unreadable. */
function readPrices(priceJson: unknown, price: unknown, currency: string): PriceSegment[] | null {
  const table = typeof priceJson === 'string' ? parseJson(priceJson) : (priceJson ?? []);
  if (!Array.isArray(table)) return null;
  if (!table.length) return [{ price: toNumber(price) ?? 0, currency, start: 0, end: DAY_MINUTES }];
  return toRecords(table)
    .flatMap((entry) =>
      toRecords(entry['timeSegmentList']).flatMap((segment) => {
        const [cost, start, end] = [entry['price'], segment['start'], segment['end']].map(toNumber);
        return cost == null || start == null || end == null ? [] : [{ price: cost, currency, start, end }];
      }),
    )
    .sort((a, b) => a.start - b.start);
}

/** Returns null if the answer contains no tariff. */
export function transformTariff(answer: unknown): TariffDetail | null {
  const template = toRecord(answer);
  const id = toId(template['id']);
  const currency = toText(template['currency']) ?? '';
  const priceList = readPrices(template['priceJson'], template['price'], currency);
  if (id === null || !priceList) return null;
  const chargeType = [FIXED, SEGMENTED].find(({ code }) => isSame(code, template['chargeType'])) ?? DYNAMIC;
  const isPlan = isSame(template['chargeType'], DYNAMIC.code) || isSame(template['templateSource'], PLAN.key);
  return {
    id,
    basePrice: toText(toNumber(template['basePrice'])) ?? '',
    currency,
    retailer: toText(template['retailer']),
    name: toText(template['templateName']),
    chargeType,
    templateSource: isPlan ? PLAN : MANUALLY,
    priceList,
    averagePrice:
      priceList.reduce((sum, { price, start, end }) => sum + price * (end - start), 0) / DAY_MINUTES,
    areaInfo: {
      countryId: toId(template['country']),
      countryName: toText(template['countryName']),
      postcode: toText(template['postcode']),
    },
  };
}
