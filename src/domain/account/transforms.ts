import { ApiConfig } from '../../config/ApiConfig';
import { DateDisplayType, DateFormatType, DecimalPointType, TemperatureUnitType } from '../../config/enums';
import { getDecimalPointType, getTemperatureUnit } from '../../core/settings';
import type { Contact, DisplaySettings, LoginUser, SearchMember, TokenData, UserPreferences } from './model';

const { IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE } = ApiConfig.OAUTH;

/** The name that the service knows a contact by. */
export const toLoginName = ({ isEmailInput, account, phonePrefix = '' }: Contact): string =>
  isEmailInput ? account : phonePrefix + account;
export const toIdentityType = ({ isEmailInput }: Pick<Contact, 'isEmailInput'>): number =>
  isEmailInput ? IDENTITY_TYPE_EMAIL : IDENTITY_TYPE_PHONE;

interface TokenAnswer {
  access_token?: string | null;
  token_type?: string | null;
  mdc?: string;
}
/** An answer without a token is a refusal, whatever its status says. */
export function transformTokenData({ access_token, token_type, mdc }: TokenAnswer): TokenData {
  if (!access_token || !token_type) throw new Error('The service answered without a token.');
  return { accessToken: access_token, tokenType: token_type, mdc };
}

interface UserRecord {
  id?: string | number;
  email?: string;
  phoneNumber?: string;
  username?: string;
  countryCode?: string;
  photo?: string;
  name?: string;
  regArea?: string;
}
export function transformUserInfo({ userInfo }: { userInfo?: UserRecord }): LoginUser {
  const { id, email, phoneNumber, username, countryCode, photo, name, regArea } = userInfo ?? {};
  return {
    id: id ?? null,
    email: email ?? null,
    phone: phoneNumber ?? null,
    username: username ?? null,
    phoneAreaCode: countryCode ?? null,
    avatar: photo ?? null,
    name: name ?? null,
    regArea: regArea ?? null,
  };
}

/** Display settings as the service keeps them. */
export interface PreferencesRecord {
  id?: string | number;
  userId?: string | number;
  /** 1 Celsius, 2 Fahrenheit. */
  tempUnit?: number;
  /** 1 year first, 2 day first, 3 dots, 4 month first. */
  dateType?: number;
  /** 1 point, 2 comma. */
  decimalType?: number;
  /** 1 twelve hours, 2 twenty-four. */
  timeType?: number;
  fontType?: number;
}

const { DAY_MONTH_YEAR, MONTH_DAY_YEAR, YEAR_MONTH_DAY } = DateFormatType;
const DATE_FORMATS: Partial<Record<number, DateFormatType>> = {
  2: DAY_MONTH_YEAR,
  3: DAY_MONTH_YEAR,
  4: MONTH_DAY_YEAR,
};
const DATE_TYPES = { [YEAR_MONTH_DAY]: 1, [DAY_MONTH_YEAR]: 2, [MONTH_DAY_YEAR]: 4 };
const DOTS = 3;

export function transformUserPreferencesData(record: PreferencesRecord): UserPreferences {
  const { id, userId, tempUnit, dateType, decimalType, timeType } = record;
  return {
    id,
    userId,
    tempUnit: Object.values(TemperatureUnitType).find(({ key }) => key === tempUnit) ?? getTemperatureUnit(),
    dateDisplayType: dateType === DOTS ? DateDisplayType.DOT : DateDisplayType.SLASH,
    dateFormatType: (dateType && DATE_FORMATS[dateType]) || YEAR_MONTH_DAY,
    is24Hour: timeType !== 1,
    decimalPointType:
      Object.values(DecimalPointType).find((type) => type === decimalType) ?? getDecimalPointType(),
  };
}

export const encodeDisplaySettings = (settings: DisplaySettings) => ({
  dateType:
    settings.dateDisplayType === DateDisplayType.DOT ? DOTS : (DATE_TYPES[settings.dateFormatType] ?? 1),
  decimalType: settings.decimalPointType === DecimalPointType.COMMA ? 2 : 1,
  timeType: settings.is24Hour ? 2 : 1,
});

interface MemberRow {
  entityRel?: { id?: string | number } | null;
  userInfo: UserRecord & { id: string | number };
}
export const transformSearchMember = (answer: { data: MemberRow[] }): SearchMember[] =>
  answer.data.map(({ entityRel, userInfo }) => ({
    id: userInfo.id,
    name: userInfo.username,
    email: userInfo.email,
    phoneNumber: userInfo.phoneNumber,
    countryCode: userInfo.countryCode,
    avatar: userInfo.photo,
    entityId: entityRel?.id,
  }));
