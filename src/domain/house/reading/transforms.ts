import { PlantCommStatusType, PlantType } from '@/config/enums';
import { getDisplayDateFormatter } from '@/core/settings';
import {
  normalizeDateTime4Millisecond,
  parseDateTimeShownValue,
  parseTimeZoneShownValue,
} from '@/core/values/dates';
import {
  isRecord,
  isSame,
  isYes,
  type JsonRecord,
  toId,
  toList,
  toNumber,
  toRecord,
  toText,
} from '@/core/values/json';
import { showDecimalPoint } from '@/core/values/units';
import {
  parseEquippedWithBatteryAnswer,
  parsePowerByGridAnswer,
  parseSolarUsageAnswer,
} from '../model/answers';
import { PlantGridType, parsePlantGridType } from '../model/gridTypes';
import { type HouseRights, transformHousePermissionInfo } from '../model/permissions';
import type {
  HouseBasicInfo,
  HouseDetailInfo,
  HouseListItem,
  HouseListResult,
  HousePrice,
  HouseRegion,
} from '../model/records';
import { HouseMemberRoleType } from '../model/roles';

/** Finds a row by the service's key. */
const findRow = <Row extends { key: string }>(table: Record<string, Row>, key: unknown, whenNone: Row): Row =>
  Object.values(table).find((row) => row.key === key) ?? whenNone;
const parseGridType = (key: unknown) => findRow<PlantGridType>(PlantGridType, key, PlantGridType.GEN_GRID);
const parseType = (key: unknown) => findRow<PlantType>(PlantType, key, PlantType.HOUSE_ROOF);

const readZone = (value: unknown): string => toText(value) || 'PRC';

function readRegion(value: unknown): HouseRegion {
  const { nationId, level1, level2, level3, level4, level5 } = toRecord(value);
  return {
    nationId: toId(nationId),
    level1: toId(level1),
    level2: toId(level2),
    level3: toId(level3),
    level4: toId(level4),
    level5: toId(level5),
  };
}

/** Reads the location of a house. */
function readPlace({ region, location }: JsonRecord) {
  const { address, lat, lng } = toRecord(location);
  return {
    timezone: readZone(toRecord(region)['timezone']),
    region: readRegion(region),
    address: toText(address),
    latitude: toNumber(lat),
    longitude: toNumber(lng),
  };
}

const readAnswers = ({ powerMode, pvSystemGenerationType, hasBattery }: JsonRecord) => ({
  powerByGridAnswer: parsePowerByGridAnswer(powerMode),
  solarUsageAnswer: parseSolarUsageAnswer(pvSystemGenerationType),
  equippedWithBatteryAnswer: parseEquippedWithBatteryAnswer(hasBattery),
});

/** The user's own houses have no relation. */
function readRights({ entityRel, roleCode }: JsonRecord): HouseRights {
  const { id, sourceEntityType } = toRecord(entityRel);
  return {
    entityRel: isRecord(entityRel) ? { id: toId(id), sourceEntityType: toId(sourceEntityType) } : null,
    roleCode: toList(roleCode).map((entry) => {
      const { code, isOn } = toRecord(entry);
      return { code: toText(code), isOn };
    }),
  };
}

/** Returns the day of creation in the house's time zone, with its offset from UTC. */
function showCreation(seconds: unknown, timezone: string): string | null {
  const date = parseDateTimeShownValue(toNumber(seconds), timezone, getDisplayDateFormatter().DATE, '');
  return date ? date + parseTimeZoneShownValue(timezone, '') : null;
}

function readListItem(value: unknown): HouseListItem {
  const item = toRecord(value);
  const station = toRecord(item['station']);
  const rights = readRights(item);
  const timezone = readZone(station['regionTimezone']);
  return {
    ...rights,
    permission: transformHousePermissionInfo(rights),
    houseId: toId(station['id']),
    houseName: toText(station['name']),
    isFollowing: isYes(item['following']),
    timezone,
    region: readRegion({
      nationId: station['regionNationId'],
      level1: station['regionLevel1'],
      level2: station['regionLevel2'],
      level3: station['regionLevel3'],
      level4: station['regionLevel4'],
      level5: station['regionLevel5'],
    }),
    gridType: parseGridType(station['gridInterconnectionType']),
    type: parseType(station['type']),
    networkStatus: findRow<PlantCommStatusType>(
      PlantCommStatusType,
      station['networkStatus'],
      PlantCommStatusType.ALL_OFFLINE,
    ),
    createdDate: showCreation(station['createdDate'], timezone),
    createdById: toId(station['createdBy']),
  };
}

export function transformHouseList(answer: unknown): HouseListResult {
  const { total, data } = toRecord(answer);
  return { total: toNumber(total) ?? 0, list: toList(data).map(readListItem) };
}

export function transformHouseBasicInfo(answer: unknown): HouseBasicInfo {
  const house = toRecord(answer);
  const place = readPlace(house);
  return {
    ...place,
    ...readAnswers(house),
    ...readRights(house),
    authOpen: isYes(house['authOpen']),
    gridType: parseGridType(house['gridInterconnectionType']),
    type: parseType(house['type']),
    name: toText(house['name']),
    createdById: toId(house['createdBy']),
    createdDate: showCreation(house['createdDate'], place.timezone),
    lastModifiedDate: toId(house['lastModifiedDate']),
  };
}

function nameCreator({ name, email, countryCode, phoneNumber }: JsonRecord): string | null {
  const [prefix, phone] = [toText(countryCode), toText(phoneNumber)];
  return toText(name) || toText(email) || (prefix && phone ? `${prefix}-${phone}` : null);
}

function readPrice({ currency, mergeElectricPrice }: JsonRecord): HousePrice {
  const price = toText(mergeElectricPrice);
  return { currency: toText(currency) || null, priceOrigin: price, price: price && showDecimalPoint(price) };
}

function readDate(seconds: unknown): Date | null {
  const date = new Date(normalizeDateTime4Millisecond(toNumber(seconds)) || Number.NaN);
  return Number.isNaN(date.getTime()) ? null : date;
}

export function transformHouseDetailInfo(answer: unknown): HouseDetailInfo {
  const originData = toRecord(answer);
  const [creator, station] = [toRecord(originData['creatorUser']), toRecord(originData['station'])];
  const place = readPlace(station);
  const creatorId = toId(creator['id']);
  return {
    ...place,
    ...readAnswers(station),
    name: toText(station['name']),
    powerMode: toText(station['powerMode']),
    gridType: parsePlantGridType(station['gridInterconnectionType']),
    createdDate: showCreation(station['createdDate'], place.timezone),
    createdBy: nameCreator(creator),
    createdById: creatorId,
    totalRunningDayCount: toNumber(originData['totalRunningDayCount']),
    originData,
    creatorInfo: isSame(station['creatorOrganizationId'], 0)
      ? {
          name: toText(creator['name']),
          avatar: toText(creator['photo']),
          id: creatorId,
          role: HouseMemberRoleType.CREATOR,
        }
      : null,
    nmi: toText(station['nmi']),
    capacity: toText(station['installedCapacity']),
    productionDate: readDate(station['startOperatingTime']),
    priceInfo: readPrice(toRecord(originData['finance'])),
  };
}
