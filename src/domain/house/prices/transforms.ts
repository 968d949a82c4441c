import { isSame, toId, toList, toRecord } from '@/core/values/json';
import type { HouseTariffTemplateInfo, TariffTemplateRef } from './model';
import { ChargeType, PriceType, TemplateSource } from './model';

function readTemplate(value: unknown): TariffTemplateRef {
  const { templateId, templateSource, chargeType } = toRecord(value);
  return {
    id: toId(templateId),
    templateSource: isSame(templateSource, TemplateSource.PLAN.key)
      ? TemplateSource.PLAN
      : TemplateSource.MANUALLY,
    chargeType:
      [ChargeType.SEGMENTED, ChargeType.DYNAMIC].find(({ code }) => isSame(chargeType, code)) ??
      ChargeType.FIXED,
  };
}

/** Finds the tariffs in use. If there are several for one direction, the last one counts. */
export function transformTariffTemplate(answer: unknown): HouseTariffTemplateInfo {
  if (!Array.isArray(answer)) return {};
  const find = ({ code }: PriceType) => {
    const template = toList(answer).findLast((each) => isSame(toRecord(each)['priceType'], code));
    return template ? readTemplate(template) : null;
  };
  return { sell: find(PriceType.SALE), buy: find(PriceType.BUY) };
}
