import { ApiConfig } from '@/config/ApiConfig';
import { sha256 } from '@/core/phone/digest';
import { grantType, type PasswordSignIn, requestToken } from './session';

const { OAUTH, SYSTEM } = ApiConfig;

/** Signs in a member of a business. */
export const login4B = async ({
  identityType,
  username,
  password,
  orgId,
}: Pick<PasswordSignIn, 'identityType' | 'username' | 'password'> & { orgId: string | number }) =>
  requestToken(
    {
      grant_type: grantType,
      username,
      password: await sha256(password),
      client_id: OAUTH.CLIENT_ID,
      identity_type: identityType,
      org_id: orgId,
      record_flag: OAUTH.RECORD_FLAG_DEFAULT,
      ignore_login_type: false,
      country_code: '',
      system: SYSTEM.SYSTEM_NAME,
    },
    {},
  );
