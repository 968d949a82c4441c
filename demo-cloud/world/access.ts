import type { Account } from '../account/accounts';
import { housesOf, roleCode } from '../account/relations';
import { refuse } from '../route';
import type { Device } from './devices';
import { findDevice, findHouse, type House } from './houses';

/** Rights that a role can give, with the app's codes. */
const RIGHTS = {
  edit: 'OP/A1',
  set: 'OP/A2',
  seeDevices: 'OP/A3',
  addDevice: 'OP/A4',
  editDevice: 'OP/A5',
  removeDevice: 'OP/A6',
  seeAlarms: 'OP/A7',
};

/** Only the owner has the right "own". */
type Right = keyof typeof RIGHTS | 'own';

const entryOf = (account: Account, houseId: string) =>
  housesOf(account.id).find((each) => each.houseId === houseId);

export function may(account: Account, houseId: string, right: Right): boolean {
  const entry = entryOf(account, houseId);
  if (!entry?.relation) return !!entry;
  return (
    right !== 'own' &&
    roleCode(entry.relation.roleId).some(({ code, isOn }) => code === RIGHTS[right] && isOn > 0)
  );
}

/** Returns the house for a caller with access. A 403 with this name tells the app that the house was deleted. */
export function houseFor(account: Account, id: string, right?: Right): House {
  const house = findHouse(id);
  if (!house || !entryOf(account, id)) return refuse(403, 'access_denied');
  if (right && !may(account, id, right)) refuse(403, 'AU_NO_OPERATION_PERMISSION');
  return house;
}

export function deviceFor(
  account: Account,
  id: string | number,
  right: 'seeDevices' | 'editDevice' | 'seeAlarms' = 'seeDevices',
): { house: House; device: Device } {
  const { house, device } = findDevice(String(id));
  return { house: houseFor(account, house.id, right), device };
}
