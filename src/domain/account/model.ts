import type { DateDisplayType, DateFormatType, DecimalPointType, TemperatureUnitType } from '@/config/enums';
import type { FontStandard } from '@/core/settings';
import type { AppToken } from '@/core/tokens';

export interface LoginUser {
  id: string | number | null;
  email: string | null;
  phone: string | null;
  username: string | null;
  phoneAreaCode: string | null;
  avatar: string | null;
  name: string | null;
  regArea: string | null;
}

export interface TokenData extends AppToken {
  /** Key of the data centre that holds the account. */
  mdc: string | null;
}

/** Receiver of a verification code. Phone numbers come without their prefix. */
export interface Contact {
  isEmailInput: boolean;
  account: string;
  phonePrefix?: string;
}

/**
 * Formats that the user has chosen, for all phones of the account. The compiler and a test ask how a new one is read
 * and sent. `DISPLAY` in `core/settings.ts` has its default, and `demo-cloud/account/profile.ts` its field.
 */
export interface DisplaySettings {
  tempUnit: TemperatureUnitType;
  dateDisplayType: DateDisplayType;
  dateFormatType: DateFormatType;
  is24Hour: boolean;
  decimalPointType: DecimalPointType;
}
export interface UserPreferences extends DisplaySettings {
  id: string | number | null;
  userId: string | number | null;
}
export interface NewPreferences extends UserPreferences {
  /** The service keeps the text size, too, but each phone has its own. */
  fontType: FontStandard;
}

/** Result of the check before an account is cancelled, with everything that still prevents it. */
export interface LogoutConditionResult {
  pass: boolean;
  exisitStationOrgList?: unknown[];
  exisitDeviceOrgList?: unknown[];
  exisitGroupAndUserOrgList?: unknown[];
  exisitUserStationRel?: boolean;
}

/** Target of the success page's button: the sign-in screen, or back to the profile. */
export const OptionType = { LogoutAccount: 1, SendEmail: 2 } as const;
export interface SuccessPageParams {
  title: string;
  content: string;
  btnText: string;
  optionType: (typeof OptionType)[keyof typeof OptionType];
}
