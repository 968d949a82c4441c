import { AlarmFrequencyType, type AlarmLevelType } from '@/config/enums';
import { isSame } from '@/core/values/json';
import { getAlertLevelList } from './levels';
import type { AlarmId, AlarmNotifyRule } from './model';

/** The user's choices about notifications. The service stores them as one rule per level. */
export interface NotifyForm {
  /** As stored by the service. */
  rules: AlarmNotifyRule[];
  isOn: boolean;
  /** Keys of the levels to be notified of. */
  levels: number[];
  frequency: AlarmFrequencyType | null;
}

/** One change by the user. It can be repeated on settings that have changed meanwhile. */
export type NotifyEdit = (form: NotifyForm) => NotifyForm;
export const applyEdits = (rules: AlarmNotifyRule[], edits: NotifyEdit[]): NotifyForm =>
  edits.reduce((form, edit) => edit(form), readNotifyForm(rules));

const isReceiving = ({ receive }: AlarmNotifyRule) => receive > 0;
const maxOf = (rules: AlarmNotifyRule[], field: 'seriesNum' | 'dailyLimitNum') =>
  Math.max(0, ...rules.filter(isReceiving).map((rule) => rule[field]));

const { ONCE, RUN_10_MIN } = AlarmFrequencyType;
function findFrequency(rules: AlarmNotifyRule[]): AlarmFrequencyType | null {
  const key = maxOf(rules, 'seriesNum');
  if (key <= ONCE.key) return ONCE;
  return key === RUN_10_MIN.key ? RUN_10_MIN : null;
}

export const readNotifyForm = (rules: AlarmNotifyRule[]): NotifyForm => ({
  rules,
  isOn: rules.some(({ pushChannel }) => pushChannel > 0),
  levels: getAlertLevelList(false)
    .map(({ key }) => key)
    .filter((key) => rules.some((rule) => isReceiving(rule) && rule.level === key)),
  frequency: findFrequency(rules),
});

/** Resets all other choices to the stored ones. */
export const changeAllowNotify = ({ rules }: NotifyForm, isOn: boolean): NotifyForm =>
  readNotifyForm(rules.map((rule) => ({ ...rule, pushChannel: isOn ? 1 : 0 })));

export const changeLevel = (form: NotifyForm, { key }: AlarmLevelType, isOn: boolean): NotifyForm => ({
  ...form,
  levels: [...form.levels.filter((each) => each !== key), ...(isOn ? [key] : [])],
});

export const checkIsCanSave = ({ isOn, levels, frequency }: NotifyForm): boolean =>
  !isOn || (levels.length > 0 && frequency !== null);

interface Person {
  id: AlarmId | null;
  name: string | null;
}

/** All recipients of any rule, without duplicates. The user if there are none. */
function findRecipients(rules: AlarmNotifyRule[], { id, name }: Person) {
  const people = rules
    .filter(isReceiving)
    .flatMap(({ receiveUserIdList, receiveUserNameList }) =>
      receiveUserIdList.map((userId, place) => ({ id: userId, name: receiveUserNameList[place] ?? '' })),
    );
  if (!people.length && id) people.push({ id, name: name ?? '' });
  const recipients = people.filter(
    (one, place) => people.findIndex((each) => isSame(each.id, one.id)) === place,
  );
  return {
    receiveUserIdList: recipients.map((one) => one.id),
    receiveUserNameList: recipients.map((one) => one.name),
  };
}

const DAILY_LIMIT = 20;

/** The rules to store. E-mail and text message settings stay as they are. */
export function toNotifyRules(
  { rules, isOn, levels, frequency }: NotifyForm,
  user: Person,
): AlarmNotifyRule[] {
  if (!isOn) return rules.map((rule) => ({ ...rule, receive: 0 }));
  const recipients = findRecipients(rules, user);
  const dailyLimit = maxOf(rules, 'dailyLimitNum');
  const chosen = {
    receive: 1,
    pushChannel: 1,
    seriesNum: frequency?.key ?? ONCE.key,
    dailyLimitNum: dailyLimit > 2 ? dailyLimit : DAILY_LIMIT,
  };
  const known = getAlertLevelList(false).map(({ key }): number => key);
  return rules.map((rule) =>
    rule.level !== null && known.includes(rule.level)
      ? { ...rule, ...recipients, ...(levels.includes(rule.level) ? chosen : { receive: 0 }) }
      : rule,
  );
}
