import { i18nt, interpolate, type TextKey } from '@/core/i18n';
import type { LogoutConditionResult } from '@/domain/account/model';

type Obstacle = Exclude<keyof LogoutConditionResult, 'pass'>;

const CONDITIONS: Record<Obstacle, [title: TextKey, description: TextKey]> = {
  exisitStationOrgList: ['logout_account_tip_condition_1', 'logout_account_tip_condition_sub_1'],
  exisitDeviceOrgList: ['logout_account_tip_condition_2', 'logout_account_tip_condition_sub_2'],
  exisitGroupAndUserOrgList: ['logout_account_tip_condition_3', 'logout_account_tip_condition_sub_3'],
  exisitUserStationRel: ['logout_account_tip_condition_4', 'logout_account_tip_condition_sub_4'],
};

export function describeCondition(obstacle: Obstacle) {
  const [title, description] = CONDITIONS[obstacle];
  return { title: i18nt(title), description: interpolate(i18nt(description), i18nt('app_name')) };
}

/** Returns the conditions that still prevent the account from being cancelled. */
export const formatIllegalCondition = (result?: LogoutConditionResult) =>
  (Object.keys(CONDITIONS) as Obstacle[])
    .filter((obstacle) => {
      const found = result?.[obstacle];
      return found === true || (Array.isArray(found) && found.length > 0);
    })
    .map(describeCondition);
