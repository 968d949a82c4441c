import { anything, id, list, maybe, oneOf, record, table, text } from '../check';
import { refuse, route } from '../route';
import { state } from '../state';
import { houseFor } from '../world/access';
import type { House } from '../world/houses';

interface Tariff {
  templateId: string;
  /** 2: selling, 3: buying. */
  priceType: '2' | '3';
  /** 1: entered by hand, 2: plan of a retailer. */
  templateSource: '1' | '2';
  /** 1: fixed, 2: by the hour, 3: by the market. */
  chargeType: '1' | '2' | '3';
  /** Prices entered by hand, as received. */
  own?: Record<string, unknown>;
}

/** Prices per kWh with their hours. */
const PRICES: Record<Tariff['chargeType'], [price: number, ...hours: [from: number, to: number][]][]> = {
  1: [],
  2: [
    [0.24, [0, 6], [11, 15]],
    [0.31, [6, 11], [15, 17], [22, 24]],
    [0.42, [17, 22]],
  ],
  3: Array.from({ length: 24 }, (_, hour) => [
    Number((0.28 - 0.09 * Math.cos(((hour - 19) * Math.PI) / 6) ** 3).toFixed(3)),
    [hour, hour + 1],
  ]),
};

function priceTableOf(templateId: string) {
  const tariff = allTariffs().find((each) => each.templateId === templateId) ?? refuse(412, 'NOT_EXIST');
  const { templateSource, chargeType, own } = tariff;
  if (own) return { ...own, id: templateId };
  return {
    id: templateId,
    templateSource,
    chargeType,
    currency: 'EUR',
    price: 0.29,
    basePrice: 0.29,
    priceJson: PRICES[chargeType].map(([price, ...hours]) => ({
      price,
      timeSegmentList: hours.map(([from, to]) => ({ start: from * 60, end: to * 60 })),
    })),
  };
}

const offered: Tariff[] = [
  { templateId: '4001', priceType: '3', templateSource: '2', chargeType: '2' },
  { templateId: '4002', priceType: '2', templateSource: '1', chargeType: '1' },
  { templateId: '4003', priceType: '3', templateSource: '1', chargeType: '1' },
  { templateId: '4004', priceType: '3', templateSource: '2', chargeType: '3' },
];

const typedIn = state((): Tariff[] => []);
const allTariffs = () => [...offered, ...typedIn.current];

/** Tariffs that houses have chosen, by house. */
const chosen = state(() => new Map<string, string[]>([['1001', ['4001', '4002']]]));

export const tariffsOf = ({ id: houseId }: House) =>
  allTariffs().filter(({ templateId }) => chosen.current.get(houseId)?.includes(templateId));

/** There is one tariff for buying and one for selling. A new one replaces the old one. */
function choose(house: House, templateId: string) {
  const tariff = allTariffs().find((each) => each.templateId === templateId) ?? refuse(412, 'NOT_EXIST');
  const others = tariffsOf(house).filter(({ priceType }) => priceType !== tariff.priceType);
  chosen.current.set(house.id, [...others.map((each) => each.templateId), templateId]);
  return {};
}

/** Returns the purchase price of a kWh for each hour of a day. Empty if the house has no tariff. */
export function hourPricesOf(house: House): number[] {
  const chargeType = tariffsOf(house).find(({ priceType }) => priceType === '3')?.chargeType;
  const table = chargeType ? PRICES[chargeType] : [];
  return table.length
    ? Array.from(
        { length: 24 },
        (_, hour) =>
          table.find(([, ...hours]) => hours.some(([from, to]) => from <= hour && hour < to))?.[0] ?? 0,
      )
    : [];
}

const RETAILER = 'Velmora';

/** Fields of a new tariff. The service stores most of them unchanged. */
const tariffFields = Object.fromEntries(
  [
    'basePrice calculatorMethod country countryName createdBy currency electricityClassification startDate',
    'endDate outerTemplateId price priceOptJson purview regionJson roleId stationType templateName timeZone',
    'voltageLevel retailer',
  ]
    .join(' ')
    .split(' ')
    .map((name) => [name, anything]),
);
const newTariff = record({
  ...tariffFields,
  chargeType: oneOf('1', '2'),
  priceType: oneOf('3'),
  templateSource: oneOf('1'),
  priceJson: list(table),
});

const source = oneOf('1', '2');

export const houseTariffs = [
  route('GET', '/maintain-s/station/getInUseTemplate/:houseId', {}, ({ account, params }) =>
    tariffsOf(houseFor(account, params.houseId)),
  ),
  route('GET', '/maintain-s/station/hearthLoom/getBindTemplateList/:houseId', {}, ({ account, params }) =>
    tariffsOf(houseFor(account, params.houseId)),
  ),
  route('GET', '/finance-jj-s/api/template/view/:templateId', {}, ({ params }) =>
    priceTableOf(params.templateId),
  ),
  route('GET', '/finance-jj-s/api/template/viewDynamic/:templateId/:date', {}, ({ params }) =>
    priceTableOf(params.templateId),
  ),
  route(
    'POST',
    '/maintain-s/station/v2/hearthLoom/bindTemplate',
    { body: record({ stationId: id, templateId: id, templateSource: source }) },
    ({ account, body }) => choose(houseFor(account, body.stationId, 'set'), body.templateId),
  ),
  route(
    'POST',
    '/maintain-s/station/changeBind',
    {
      body: record({
        stationId: id,
        bindId: id,
        newTemplateId: id,
        unBindSource: source,
        bindSource: source,
      }),
    },
    ({ account, body }) => {
      const house = houseFor(account, body.stationId, 'set');
      if (!chosen.current.get(house.id)?.includes(body.bindId)) refuse(412, 'NOT_EXIST');
      return choose(house, body.newTemplateId);
    },
  ),

  // Offers of retailers
  route(
    'POST',
    '/finance-jj-s/api/template/getCountryList',
    { query: record({ lan: text }) },
    ({ locale }) => [{ id: '15', name: new Intl.DisplayNames(locale, { type: 'region' }).of('DE') }],
  ),
  route(
    'POST',
    '/finance-jj-s/api/template/getRegionRetailerChannel',
    { body: record({ countryId: id, postcode: maybe(text) }) },
    ({ body }) => (body.countryId === '15' ? [{ retailer: RETAILER }] : []),
  ),
  route(
    'POST',
    '/finance-jj-s/api/template/listByRetailer',
    {
      body: record({
        retailer: maybe(text),
        country: maybe(id),
        postcode: maybe(text),
        chargeType: maybe(oneOf('1', '2', '3')),
      }),
    },
    ({ body }) =>
      offered
        .filter(({ templateSource }) => templateSource === '2' && (body.retailer ?? RETAILER) === RETAILER)
        .filter(({ chargeType }) => (body.chargeType ?? chargeType) === chargeType)
        .map(({ templateId, chargeType }) => ({ id: templateId, retailer: RETAILER, chargeType })),
  ),

  // People's own
  route('POST', '/finance-jj-s/api/template/addHL', { body: newTariff }, ({ body }) => {
    const templateId = String(5001 + typedIn.current.length);
    typedIn.current.push({
      templateId,
      priceType: '3',
      templateSource: '1',
      chargeType: body.chargeType,
      own: body,
    });
    return { id: templateId };
  }),
  route('POST', '/finance-jj-s/api/template/delete/:templateId', {}, ({ params }) => {
    const tariff = typedIn.current.find(({ templateId }) => templateId === params.templateId);
    if (!tariff) return refuse(412, 'NOT_EXIST');
    typedIn.current = typedIn.current.filter((each) => each !== tariff);
    return {};
  }),

  // Tariffs of a house
  route(
    'GET',
    '/finance-jj-s/api/template/viewHistoryPrice/:houseId/:date{\\d{8}}',
    {},
    ({ account, params }) => {
      const inUse = tariffsOf(houseFor(account, params.houseId)).find(({ priceType }) => priceType === '3');
      return inUse ? priceTableOf(inUse.templateId) : {};
    },
  ),
  // Ends the binding, although it is a GET.
  route(
    'GET',
    '/maintain-s/station/getTemplate/:houseId/:templateId',
    { query: record({ templateSource: source }) },
    ({ account, params }) => {
      const house = houseFor(account, params.houseId, 'set');
      const bound = chosen.current.get(house.id) ?? [];
      if (!bound.includes(params.templateId)) refuse(412, 'NOT_EXIST');
      chosen.current.set(
        house.id,
        bound.filter((templateId) => templateId !== params.templateId),
      );
      return {};
    },
  ),
];
