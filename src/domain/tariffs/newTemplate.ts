import type { HouseId } from '@/domain/house/model/records';
import { ChargeType, PriceType, TemplateSource } from '@/domain/house/prices/model';

type Id = HouseId | null;

export interface NewTariff {
  basicPrice?: string | number;
  nationId?: Id;
  nationName?: string | null;
  currency?: string | null;
  username?: string | null;
  userId?: Id;
  /** Prices by period of the day. A single one applies all day. */
  priceJson: { price?: string | number }[];
  startDate?: string;
  templateName?: string;
  houseId?: Id;
  houseName?: string | null;
  retailer?: string;
}

/** The service expects every field, even empty ones. */
export function toTariffTemplate({
  basicPrice,
  nationId,
  nationName,
  priceJson,
  userId,
  username,
  houseId,
  houseName,
  ...rest
}: NewTariff): object {
  const [first] = priceJson;
  const isByTheHour = priceJson.length > 1;
  const region = (level: number, id: unknown, name: unknown, child: object[] = []) => ({
    level,
    id,
    name,
    child,
  });
  return {
    basePrice: basicPrice,
    calculatorMethod: '',
    chargeType: (isByTheHour ? ChargeType.SEGMENTED : ChargeType.FIXED).code,
    country: nationId,
    countryName: nationName,
    createdBy: username,
    currency: rest.currency,
    electricityClassification: '',
    startDate: rest.startDate,
    endDate: '2099-12-31',
    outerTemplateId: '',
    price: priceJson.length === 1 ? first?.price : basicPrice,
    priceJson,
    priceOptJson: [],
    priceType: Number(PriceType.BUY.code),
    purview: '',
    regionJson: region(1, nationId, nationName, [
      region(2, houseId, houseName, [region(3, String(Date.now()), '')]),
    ]),
    roleId: `C:${userId}`,
    stationType: 1,
    templateName: rest.templateName,
    templateSource: Number(TemplateSource.MANUALLY.key),
    timeZone: '',
    voltageLevel: '',
    retailer: rest.retailer,
  };
}
