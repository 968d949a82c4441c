import { EffectActions } from '@/config/EffectActions';
import { isSame } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import { type Send, StepFailure } from '@/store/finish';

/**
 * Every business that maintains a house has a card there. To see the house and its devices it also needs a
 * relation to the user, which is then added to the house. Each function first checks what already exists, so it
 * can be repeated after failing halfway.
 */

interface OfBusiness {
  houseId: HouseId;
  businessId: HouseId;
}
interface OfCard extends OfBusiness {
  cardId: HouseId;
}

/** Returns the relations through which the business can see this house. */
async function findHouseRelations(
  send: Send,
  { houseId, businessId }: OfBusiness,
  whenFailed: Parameters<Send>[2],
): Promise<HouseId[]> {
  const all = await send(EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST, { houseId }, whenFailed);
  return all.flatMap(({ id, entityId }) => (isSame(id, businessId) && entityId ? [entityId] : []));
}

async function findCard(
  send: Send,
  { houseId, businessId, isFromOuter }: OfBusiness & FromOuter,
  whenFailed: Parameters<Send>[2],
) {
  const groups = await send(
    EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST,
    { houseId, isFromOuter },
    whenFailed,
  );
  const card = Object.values(groups)
    .flat()
    .find(({ orgId }) => isSame(orgId, businessId));
  return card?.id ?? null;
}

interface FromOuter {
  /** True if the house is shared with the user. Only its owner decides who can see it. */
  isFromOuter: boolean;
}

export async function addOmBusiness(
  send: Send,
  { isAuthDevice, name, ...card }: OfBusiness & FromOuter & { name: string | null; isAuthDevice: boolean },
): Promise<void> {
  const { houseId, businessId, isFromOuter } = card;
  const known =
    (await findCard(send, card, 'own_business_not_added')) ??
    (await send(EffectActions.REQUEST_ADD_OM_BUSINESS, { houseId, businessId }, 'own_business_not_added'));
  if (!isAuthDevice || isFromOuter) return;
  // The service may answer without the id of the new card.
  const cardId = known ?? (await findCard(send, card, 'own_business_no_access'));
  if (!cardId) throw new StepFailure('own_business_no_access');
  await setBusinessRole(send, { ...card, cardId, name });
}

/** Lets a business see the house and its devices. */
export async function setBusinessRole(
  send: Send,
  { name, ...card }: OfCard & { name: string | null },
): Promise<void> {
  const { businessId } = card;
  const found = await send(
    EffectActions.REQUEST_HOUSE_BUSINESS_LIST,
    { keyword: name ?? '' },
    'own_business_no_access',
  );
  const relation = found.find(({ id }) => isSame(id, businessId))?.entityRel;
  // An existing role stays: it applies to all homes that are shared with the business.
  const entityId =
    relation?.id ??
    (await send(EffectActions.REQUEST_SET_BUSINESS_ROLE, { businessId }, 'own_business_no_access'));
  await bindBusinessRelation(send, { ...card, entityId });
}

async function bindBusinessRelation(
  send: Send,
  { entityId, ...card }: OfCard & { entityId: HouseId },
): Promise<void> {
  const { houseId, cardId } = card;
  const known = await findHouseRelations(send, card, 'own_business_no_access');
  if (!known.some((each) => isSame(each, entityId)))
    await send(EffectActions.REQUEST_ADD_BUSINESS_RELATION, { houseId, entityId }, 'own_business_no_access');
  await send(
    EffectActions.REQUEST_AUTH_DEVICE_TO_BUSINESS,
    { houseId, entityId, id: cardId, isAuth: true },
    'own_business_no_access',
  );
}

async function removeBusinessRelation(send: Send, { houseId, ...business }: OfBusiness): Promise<void> {
  const relations = await findHouseRelations(send, { houseId, ...business }, 'own_business_has_access');
  for (const entityId of relations)
    await send(
      EffectActions.REQUEST_DELTE_BUSINESS_RELATION,
      { houseId, entityId },
      'own_business_has_access',
    );
}

/** Undoes `setBusinessRole`. */
export async function withdrawAccess(
  send: Send,
  { entityId, ...card }: OfCard & { entityId: HouseId | null },
): Promise<void> {
  const { houseId, cardId } = card;
  await removeBusinessRelation(send, card);
  await send(
    EffectActions.REQUEST_AUTH_DEVICE_TO_BUSINESS,
    { houseId, entityId, id: cardId, isAuth: false },
    'own_business_has_access',
  );
}

export async function deleteBusiness(
  send: Send,
  { isDeviceAuthed, isFromOuter, ...card }: OfCard & FromOuter & { isDeviceAuthed: boolean },
): Promise<void> {
  if (isDeviceAuthed && !isFromOuter) await removeBusinessRelation(send, card);
  await send(EffectActions.REQUEST_DEL_OM_BUSINESS, { id: card.cardId }, 'own_business_not_removed');
}
