import { StorageKeys } from '@/config/StorageKeys';
import { getCachedDataCenterKey } from '@/core/dataCenter';
import { getCurrentLanguage } from '@/core/i18n';
import { readStored, StorageUtil } from '@/core/storage';
import { parseDateComponent, parseDateTime } from '@/core/values/dates';
import { toList, toText } from '@/core/values/json';

// Marks on the phone that keep a start dialog from coming back.

type Id = string | number | null | undefined;

const hasMark = async (key: string, mark: string): Promise<boolean> =>
  (await readStored(key, toList)).includes(mark);
async function addMark(key: string, mark: string): Promise<void> {
  const marks = await readStored(key, toList);
  await StorageUtil.saveDataAsync(key, [...new Set([...marks, mark])]);
}

// ---- Terms and privacy policy: agreed to while signed out, in the language they were read in ----

export const checkHasAgreedProtocol = (): Promise<boolean> =>
  hasMark(StorageKeys.AGREED_PROTOCOL, getCurrentLanguage());

/** Outside services may start after the first agreement. */
export const saveIsProtocolAgreed = (): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.IS_PROTOCOL_AGREED, true);

export async function saveAgreedProtocolInfo(): Promise<void> {
  await saveIsProtocolAgreed();
  await addMark(StorageKeys.AGREED_PROTOCOL, getCurrentLanguage());
}

// ---- Announcements: once for each language and data centre ----

const markNotice = async (id: Id) => `${id}_${getCurrentLanguage()}_${await getCachedDataCenterKey()}`;

export async function saveShownNoticesIds(id: Id): Promise<void> {
  if (id) await addMark(StorageKeys.NOTICE_ID_TABLE, await markNotice(id));
}
export const checkIsNoticeShown = async (id: Id): Promise<boolean> =>
  hasMark(StorageKeys.NOTICE_ID_TABLE, await markNotice(id));

// ---- Upgrades: once a day for each version ----

/** The phone's own day, even if its clock is wrong: at the start, when the mark is checked, the app cannot tell yet. */
const markUpgrade = (id: Id) => `${id}_${parseDateComponent(parseDateTime(Date.now()))}`;

export async function saveShownUpgradeIds(id: Id): Promise<void> {
  if (id) await addMark(StorageKeys.VERSION_UPGRADE_IS_SHOWN, markUpgrade(id));
}
export const checkIsUpgradeShown = (id: Id): Promise<boolean> =>
  hasMark(StorageKeys.VERSION_UPGRADE_IS_SHOWN, markUpgrade(id));

// ---- The reminder to add an e-mail address: once a day ----

function markReminder(userId: Id): string {
  const today = new Date();
  return `${today.getFullYear()}${today.getMonth()}${today.getDate()}_${userId}`;
}

export async function saveIsNeedCanBindEmail4Local(userId: Id): Promise<void> {
  if (userId) await StorageUtil.saveDataAsync(StorageKeys.IS_NEED_BIND_EMAIL, markReminder(userId));
}
export const checkIsNeedCanBindEmail4Local = async (userId: Id): Promise<boolean> =>
  Boolean(userId) && (await readStored(StorageKeys.IS_NEED_BIND_EMAIL, toText)) !== markReminder(userId);
