import { ApiConfig } from '@/config/ApiConfig';
import { DateDisplayType, DateFormatType, DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { getDecimalPointType, getTemperatureUnit } from '@/core/settings';
import { isSame, isYes, toId, toList, toNumber, toRecord, toText, toYesOrNo } from '@/core/values/json';
import type {
  Contact,
  LoginUser,
  LogoutConditionResult,
  NewPreferences,
  TokenData,
  UserPreferences,
} from './model';

const { IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE } = ApiConfig.OAUTH;

/** Returns the name under which the service knows a contact. */
export const toLoginName = ({ isEmailInput, account, phonePrefix = '' }: Contact): string =>
  isEmailInput ? account : phonePrefix + account;
/** A phone number as people read it, with its prefix if that is known. */
export const describePhone = (phone: string, phonePrefix?: string | null): string =>
  phonePrefix ? `+${phonePrefix} ${phone}` : phone;
export const toIdentityType = ({ isEmailInput }: Pick<Contact, 'isEmailInput'>): number =>
  isEmailInput ? IDENTITY_TYPE_EMAIL : IDENTITY_TYPE_PHONE;

/** Fails if there is no token, whatever the status says. */
export function transformTokenData(answer: unknown): TokenData {
  const record = toRecord(answer);
  const [accessToken, tokenType] = [toText(record['access_token']), toText(record['token_type'])];
  if (!accessToken || !tokenType) throw new TypeError('Unexpected answer in place of a token');
  return { accessToken, tokenType, mdc: toText(record['mdc']) };
}

export function transformUserInfo(answer: unknown): LoginUser {
  const user = toRecord(toRecord(answer)['userInfo']);
  const id = toId(user['id']);
  if (id === null) throw new TypeError('Unexpected answer in place of a user');
  return {
    id,
    email: toText(user['email']),
    phone: toText(user['phoneNumber']),
    username: toText(user['username']),
    phoneAreaCode: toText(user['countryCode']),
    avatar: toText(user['photo']),
    name: toText(user['name']),
    regArea: toText(user['regArea']),
  };
}

const { DAY_MONTH_YEAR, MONTH_DAY_YEAR, YEAR_MONTH_DAY } = DateFormatType;
const DATE_FORMATS: Partial<Record<number, DateFormatType>> = {
  2: DAY_MONTH_YEAR,
  3: DAY_MONTH_YEAR,
  4: MONTH_DAY_YEAR,
};
const DATE_TYPES = { [YEAR_MONTH_DAY]: 1, [DAY_MONTH_YEAR]: 2, [MONTH_DAY_YEAR]: 4 };
const DOTS = 3;

/**
 * Reads the display settings. `tempUnit`: 1 Celsius, 2 Fahrenheit. `dateType`: 1 year first, 2 day first, 3
 * dots, 4 month first. `decimalType`: 1 point, 2 comma. `timeType`: 1 twelve hours, 2 twenty-four hours.
 */
export function transformUserPreferencesData(answer: unknown): UserPreferences {
  const { id, userId, tempUnit, dateType, decimalType, timeType } = toRecord(answer);
  const date = toNumber(dateType);
  return {
    id: toId(id),
    userId: toId(userId),
    tempUnit:
      Object.values(TemperatureUnitType).find(({ key }) => isSame(key, tempUnit)) ?? getTemperatureUnit(),
    dateDisplayType: date === DOTS ? DateDisplayType.DOT : DateDisplayType.SLASH,
    dateFormatType: (date && DATE_FORMATS[date]) || YEAR_MONTH_DAY,
    is24Hour: !isSame(timeType, 1),
    decimalPointType:
      Object.values(DecimalPointType).find((type) => isSame(type, decimalType)) ?? getDecimalPointType(),
  };
}

export const encodePreferences = ({ id, userId, ...settings }: NewPreferences) => ({
  id,
  userId,
  tempUnit: settings.tempUnit.key,
  dateType:
    settings.dateDisplayType === DateDisplayType.DOT ? DOTS : (DATE_TYPES[settings.dateFormatType] ?? 1),
  decimalType: settings.decimalPointType === DecimalPointType.COMMA ? 2 : 1,
  timeType: settings.is24Hour ? 2 : 1,
  fontType: settings.fontType.type,
});

/** Rejects answers that neither name an obstacle nor clearly say whether the account can be cancelled. */
export function readLogoutCondition(answer: unknown): LogoutConditionResult {
  const record = toRecord(answer);
  const obstacles = {
    exisitStationOrgList: toList(record['exisitStationOrgList']),
    exisitDeviceOrgList: toList(record['exisitDeviceOrgList']),
    exisitGroupAndUserOrgList: toList(record['exisitGroupAndUserOrgList']),
    exisitUserStationRel: isYes(record['exisitUserStationRel']),
  };
  const isObstructed = Object.values(obstacles).flat().some(Boolean);
  return { pass: isObstructed ? isYes(record['pass']) : toYesOrNo(record['pass']), ...obstacles };
}
