import { findAccount } from '../account/accounts';
import { housesOf, ownedHouses, roleCode, sharedHouses } from '../account/relations';
import { filled, id, list, Mismatch, maybe, number, oneOf, record, table, text, truth } from '../check';
import { pageOf } from '../paging';
import { findArea } from '../places/areas';
import { refuse, route } from '../route';
import { houseFor } from '../world/access';
import { changeHouse, createHouse, type House, houses, networkStatus, runningDays } from '../world/houses';

const language = { query: record({ language: maybe(text) }) };

/** A shared house contains the relation through which the caller sees it. An own house has none. */
function rightsOf(accountId: string, houseId: string) {
  const relation = housesOf(accountId).find((each) => each.houseId === houseId)?.relation;
  if (!relation) return {};
  const { id, roleId, sourceId, targetType } = relation;
  return {
    entityRel: { id, roleId, sourceEntityId: sourceId, sourceEntityType: targetType },
    roleCode: roleCode(roleId),
  };
}

const listItem = (accountId: string) => (house: House) => {
  const { id, name, type, region, gridInterconnectionType, createdDate, createdBy } = house;
  return {
    following: false,
    ...rightsOf(accountId, id),
    station: {
      id,
      name,
      type,
      gridInterconnectionType,
      createdDate,
      createdBy,
      networkStatus: networkStatus(house),
      regionTimezone: region.timezone,
      regionNationId: region.nationId,
      regionLevel1: region.level1,
      regionLevel2: region.level2,
      regionLevel3: region.level3,
      regionLevel4: region.level4,
      regionLevel5: region.level5,
    },
  };
};

function stationRecord(house: House) {
  const {
    devices,
    history,
    address,
    latitude,
    longitude,
    isUnplaced,
    mergeElectricPrice,
    currency,
    authOpen,
    ...station
  } = house;
  return {
    ...station,
    location: { address, lat: isUnplaced ? null : latitude, lng: isUnplaced ? null : longitude },
  };
}

function detailRecord(house: House) {
  const { currency, mergeElectricPrice } = house;
  const { name, email, countryCode, phoneNumber, photo, id } = findAccount(house.createdBy) ?? {};
  return {
    creatorUser: { id, name, email, countryCode, phoneNumber, photo },
    station: { ...stationRecord(house), creatorOrganizationId: 0 },
    finance: { constructionCost: null, currency, mergeElectricPrice },
    metering: {
      cumulativeElectricMethod: 'TOTAL_FROM_DEVICE_UPLOAD',
      gridInterconnectionMethod: 'TOTAL_FROM_DEVICE_UPLOAD',
      theoryConsumeProportion: '',
    },
    totalRunningDayCount: runningDays(house),
  };
}

const answers = {
  powerMode: oneOf('GRID', 'OFF_GRID'),
  pvSystemGenerationType: oneOf('NO', 'SELF_USE_AND_SALE', 'ONLY_SALE', 'ONLY_SELF_USE'),
  hasBattery: maybe(oneOf('0', '1')),
};

const gridInterconnectionType = maybe(
  oneOf(
    'OFF_GRID',
    'GROUND_FULLY',
    'CENTRALIZED_FULLY',
    'DISTRIBUTED_FULLY',
    'EXCESS',
    'BATTERY_BACKUP',
    'PV_BTR_USE',
    'GRID_USE_BTR',
  ),
);

const position = record({ address: text, lat: maybe(number), lng: maybe(number) });

function toPlace({ address, lat, lng }: ReturnType<typeof position>, { nationId, level1 }: House['region']) {
  const area = findArea(level1 ?? nationId);
  return lat === undefined || lng === undefined
    ? { address, latitude: Number(area?.latitude), longitude: Number(area?.longitude), isUnplaced: true }
    : { address, latitude: lat, longitude: lng, isUnplaced: false };
}

const region = record({
  nationId: id,
  level1: maybe(id),
  level2: maybe(id),
  level3: maybe(id),
  level4: maybe(id),
  level5: maybe(id),
  timezone: filled,
});

const newHouse = record({
  finance: record({ constructionCost: maybe(text), currency: filled, mergeElectricPrice: maybe(text) }),
  metering: record({ theoryConsumeProportion: text }),
  station: record({
    name: filled,
    createdDate: filled,
    startOperatingTime: filled,
    gridInterconnectionType,
    installedCapacity: number,
    nmi: text,
    installationAzimuthAngle: text,
    installationTiltAngle: text,
    location: position,
    region,
    type: oneOf('HOUSE_ROOF'),
    ...answers,
    valid: truth,
  }),
});

/** Missing levels of a region are null, as the app has sent them. */
const toRegion = ({ nationId, timezone, ...levels }: ReturnType<typeof region>) => ({
  nationId,
  timezone,
  level1: levels.level1 ?? null,
  level2: levels.level2 ?? null,
  level3: levels.level3 ?? null,
  level4: levels.level4 ?? null,
  level5: levels.level5 ?? null,
});

/** Edits send the whole detail record back; only these parts can change. */
const readChanges = ({ station, finance }: Record<string, unknown>) => {
  const fields = table(station, 'body.station');
  const place = position(fields['location'], 'body.station.location');
  const lies = toRegion(region(fields['region'], 'body.station.region'));
  const money = table(finance, 'body.finance');
  return {
    name: filled(fields['name'], 'body.station.name'),
    ...toPlace(place, lies),
    region: lies,
    nmi: maybe(text)(fields['nmi'], 'body.station.nmi') ?? '',
    installedCapacity: String(number(fields['installedCapacity'], 'body.station.installedCapacity')),
    startOperatingTime: number(fields['startOperatingTime'], 'body.station.startOperatingTime'),
    currency: filled(money['currency'], 'body.finance.currency'),
    mergeElectricPrice:
      maybe(number)(money['mergeElectricPrice'], 'body.finance.mergeElectricPrice')?.toString() ?? null,
  };
};

/** Names a sent field that the house would not keep. */
function findDropped(sent: unknown, kept: unknown, name: string): string | undefined {
  if (typeof sent !== 'object' || !sent)
    return String(sent ?? '') === String(kept ?? '') || Number(sent) === Number(kept) ? undefined : name;
  return Object.entries(sent)
    .map(([key, value]) => findDropped(value, Object(kept)[key], `${name}.${key}`))
    .find(Boolean);
}

export const houseRecords = [
  route(
    'POST',
    '/maintain-s/operating/station/v2/search',
    {
      query: record({
        page: number,
        size: number,
        'order.direction': oneOf('ASC', 'DESC'),
        'order.property': oneOf('name'),
      }),
      body: record({ powerTypeList: list(oneOf('PV')) }),
    },
    ({ account, query }) => {
      const direction = query['order.direction'] === 'ASC' ? 1 : -1;
      const found = housesOf(account.id)
        .flatMap(({ houseId }) => houses.current.filter(({ id }) => id === houseId))
        .sort((a, b) => direction * a.name.localeCompare(b.name));
      return pageOf(found.map(listItem(account.id)), query);
    },
  ),
  route('GET', '/maintain-s/station/:houseId{\\d+}', language, ({ account, params }) => {
    const house = houseFor(account, params.houseId);
    return { ...stationRecord(house), authOpen: house.authOpen, ...rightsOf(account.id, house.id) };
  }),
  route('GET', '/maintain-s/station/:houseId{\\d+}/detail', language, ({ account, params }) =>
    detailRecord(houseFor(account, params.houseId)),
  ),
  route('POST', '/maintain-s/station', { body: newHouse }, ({ account, body: { station, finance } }) => {
    const { location, startOperatingTime, createdDate, valid, ...fields } = station;
    const house = createHouse(account.id, {
      ...fields,
      ...toPlace(location, toRegion(station.region)),
      region: toRegion(station.region),
      hasBattery: station.hasBattery ?? null,
      gridInterconnectionType: station.gridInterconnectionType ?? 'DISTRIBUTED_FULLY',
      installedCapacity: String(station.installedCapacity),
      startOperatingTime: Math.floor(Date.parse(startOperatingTime) / 1000),
      currency: finance.currency,
      mergeElectricPrice: finance.mergeElectricPrice ?? null,
    });
    ownedHouses.current.push({ houseId: house.id, accountId: account.id });
    return { id: house.id, name: house.name };
  }),
  route('POST', '/maintain-s/station/:houseId{\\d+}', { body: table }, ({ account, params, body }) => {
    const house = houseFor(account, params.houseId, 'edit');
    const changes = readChanges(body);
    const { station, finance } = body;
    const dropped = findDropped({ station, finance }, detailRecord({ ...house, ...changes }), 'body');
    // Else somebody else has changed the house since the sender loaded it.
    const isNewest = Object(station).lastModifiedDate === house.lastModifiedDate;
    if (dropped && isNewest) throw new Mismatch(`${dropped} cannot be changed`);
    changeHouse(house, changes);
    return {};
  }),
  route(
    'POST',
    '/maintain-s/station/saveQuestion/:houseId',
    { body: record({ ...answers, origin: oneOf('QUORVEL_INTELLGENT') }) },
    ({ account, params, body: { origin, hasBattery = null, ...rest } }) => {
      changeHouse(houseFor(account, params.houseId, 'edit'), { ...rest, hasBattery });
      return {};
    },
  ),
  route(
    'POST',
    '/maintain-s/station/:houseId/auth/config',
    { query: record({ authOpen: truth }), body: record({}) },
    ({ account, params, query }) => {
      changeHouse(houseFor(account, params.houseId, 'own'), query);
      return {};
    },
  ),
  route('DELETE', '/maintain-s/station', { body: list(id) }, ({ account, body }) => {
    if (!body.length) refuse(400, 'PARAM_IS_NULL');
    for (const houseId of body) houseFor(account, houseId, 'own');
    for (const holder of [ownedHouses, sharedHouses])
      holder.current = (holder.current as { houseId: string }[]).filter(
        ({ houseId }) => !body.includes(houseId),
      ) as never;
    houses.current = houses.current.filter(({ id }) => !body.includes(id));
    return {};
  }),
];
