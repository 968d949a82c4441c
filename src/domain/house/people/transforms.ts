import { getDisplayDateFormatter } from '@/core/settings';
import { parseDateTimeShownValue } from '@/core/values/dates';
import {
  isYes,
  type JsonRecord,
  toId,
  toList,
  toNumber,
  toRecord,
  toRecords,
  toText,
} from '@/core/values/json';
import { type HouseRole, parseBusinessRoleTypeById, parseMemberRoleTypeById } from '../model/roles';
import { BusinessCategoryType } from './businesses';
import type {
  BusinessSearchRow,
  HouseMemberItem,
  OmProviderItem,
  OmProviderListByType,
  SearchMember,
} from './model';

const readProvider = (card: JsonRecord, type: BusinessCategoryType): OmProviderItem => ({
  id: toId(card['id']),
  orgId: toId(card['orgId']),
  entityId: toId(card['entityId']),
  name: toText(card['name']),
  logo: toText(card['logo']),
  isDeviceAuthed: isYes(card['isAuth']),
  createdBy: toId(card['createdBy']),
  createDate: parseDateTimeShownValue(toNumber(card['createdDate']), null, getDisplayDateFormatter().DATE),
  isDeleteEnable: isYes(card['isSelfCreate']),
  type,
});

/** Groups the businesses that maintain a house. Operators have no group. */
export function transformOmProviderListMergeByType(answer: unknown): OmProviderListByType {
  const cards = toList(answer).map(toRecord);
  const listOf = (type: BusinessCategoryType) =>
    cards.filter(({ orgCategory }) => orgCategory === type.key).map((card) => readProvider(card, type));
  return {
    retailerList: listOf(BusinessCategoryType.DISTRIBUTOR),
    manufacturerList: listOf(BusinessCategoryType.MANUFACTURER),
    installerList: listOf(BusinessCategoryType.INSTALLER),
    investorList: listOf(BusinessCategoryType.INVESTORS),
  };
}

/** Reads the people or businesses that a house is shared with, newest first. */
const readShares = (
  answer: unknown,
  readWho: (row: JsonRecord) => { who: JsonRecord; picture: unknown },
  parseRole: (roleId: unknown) => HouseRole,
): HouseMemberItem[] =>
  toList(toRecord(answer)['data'])
    .map((each) => {
      const row = toRecord(each);
      const { who, picture } = readWho(row);
      const relation = toRecord(row['entityRel']);
      return {
        id: toId(who['id']),
        avatar: toText(picture),
        name: toText(who['name']),
        relatedTime: toNumber(row['relatedTime']),
        role: parseRole(relation['roleId']),
        entityId: toId(relation['id']),
      };
    })
    .sort((a, b) => (b.relatedTime ?? 0) - (a.relatedTime ?? 0));

export const transformHouseMemberList = (answer: unknown): HouseMemberItem[] =>
  readShares(
    answer,
    ({ userInfoDto }) => {
      const who = toRecord(toRecord(userInfoDto)['userInfo']);
      return { who, picture: who['photo'] };
    },
    parseMemberRoleTypeById,
  );

export const transformHouseRelatedBusinessList = (answer: unknown): HouseMemberItem[] =>
  readShares(
    answer,
    ({ orgDto }) => {
      const who = toRecord(toRecord(orgDto)['org']);
      return { who, picture: who['logo'] };
    },
    parseBusinessRoleTypeById,
  );

/** Reads found businesses, with the user's relation to each. */
export const transformBusinessList = (answer: unknown): BusinessSearchRow[] =>
  toList(toRecord(answer)['data']).map((each) => {
    const { org, entityRel } = toRecord(each);
    const { id, name, logo, category } = toRecord(org);
    const relation = toRecord(entityRel);
    return {
      id: toId(id),
      name: toText(name),
      logo: toText(logo),
      category: toNumber(category),
      entityRel: relation['id'] ? { id: toId(relation['id']), roleId: toId(relation['roleId']) } : null,
    };
  });

/** People without an id cannot be invited and are left out. */
export const transformSearchMember = (answer: unknown): SearchMember[] =>
  toRecords(toRecord(answer)['data']).flatMap(({ entityRel, userInfo }) => {
    const user = toRecord(userInfo);
    const id = toId(user['id']);
    if (id === null) return [];
    const relation = toRecord(entityRel);
    return {
      id,
      name: toText(user['username']),
      email: toText(user['email']),
      phoneNumber: toText(user['phoneNumber']),
      countryCode: toText(user['countryCode']),
      avatar: toText(user['photo']),
      entityId: toId(relation['id']),
      roleId: toId(relation['roleId']),
    };
  });
