import { findAccount } from '../account/accounts';
import { businesses, findRelation, housesOf, type Relation, sharedHouses } from '../account/relations';
import { id, list, maybe, number, oneOf, record, text } from '../check';
import { now } from '../clock';
import { pageOf } from '../paging';
import { refuse, route } from '../route';
import { state } from '../state';
import { houseFor } from '../world/access';

const page = { query: record({ page: number, size: number, language: maybe(text) }) };

/** Relations through which people (2) or businesses (1) can see a house. */
const sharesOf = (houseId: string, targetType: Relation['targetType']) =>
  sharedHouses.current.flatMap(({ houseId: each, relationId, relatedTime }) => {
    const relation = findRelation(relationId);
    return each === houseId && relation?.targetType === targetType ? [{ relation, relatedTime }] : [];
  });

const entityRel = ({ id: relationId, roleId }: Relation) => ({ id: relationId, roleId });

const opening = { body: record({ stationIdList: list(id), entityRelIdList: list(id) }) };

const addRoute = (kind: 'user' | 'business', targetType: Relation['targetType']) =>
  route('POST', `/maintain-s/station/addRelated/${kind}`, opening, ({ account, body }) => {
    for (const houseId of body.stationIdList) houseFor(account, houseId, 'own');
    for (const relationId of body.entityRelIdList) {
      const relation = findRelation(relationId) ?? refuse(412, 'NOT_EXIST');
      if (relation.sourceId !== account.id || relation.targetType !== targetType)
        refuse(403, 'AU_NO_OPERATION_PERMISSION');
      for (const houseId of body.stationIdList)
        if (!sharedHouses.current.some((each) => each.houseId === houseId && each.relationId === relationId))
          sharedHouses.current.push({ houseId, relationId, relatedTime: now() });
    }
    return {};
  });

/** Ends a share, at the request of its owner or its receiver. */
const removeRoute = (kind: 'user' | 'business') =>
  route(
    'DELETE',
    `/maintain-s/station/:houseId/deleteRelated/${kind}/:relationId`,
    { body: record({}) },
    ({ account, params }) => {
      const isOwnShare = housesOf(account.id).some(({ relation }) => relation?.id === params.relationId);
      houseFor(account, params.houseId, isOwnShare ? undefined : 'own');
      const kept = sharedHouses.current.filter(
        ({ houseId, relationId }) => houseId !== params.houseId || relationId !== params.relationId,
      );
      if (kept.length === sharedHouses.current.length) refuse(412, 'NOT_EXIST');
      sharedHouses.current = kept;
      return {};
    },
  );

/** A business that maintains the devices of a house. */
interface Provider {
  id: string;
  houseId: string;
  orgId: string;
  createdBy: string;
  createdDate: number;
  /** Relation through which it can access the devices. */
  entityId?: string;
}
const providers = state((): Provider[] => [
  {
    id: '80001',
    houseId: '1001',
    orgId: '30001',
    createdBy: '20001',
    createdDate: Math.floor(now() / 1000) - 410 * 86400,
    entityId: '70002',
  },
  {
    id: '80002',
    houseId: '1001',
    orgId: '30008',
    createdBy: '30008',
    createdDate: Math.floor(now() / 1000) - 410 * 86400,
  },
]);
const lastProvider = state(() => 80_100);

const findProvider = (providerId: string) =>
  providers.current.find((each) => each.id === providerId) ?? refuse(412, 'NOT_EXIST');

export const housePeople = [
  route('GET', '/maintain-s/station/:houseId/queryRelated/users', page, ({ account, params, query }) =>
    pageOf(
      sharesOf(houseFor(account, params.houseId).id, 2).map(({ relation, relatedTime }) => {
        const { id: userId, photo, name } = findAccount(relation.targetId) ?? {};
        return {
          entityRel: entityRel(relation),
          relatedTime,
          userInfoDto: { userInfo: { id: userId, photo, name } },
        };
      }),
      query,
    ),
  ),
  route('GET', '/maintain-s/station/:houseId/queryRelated/businesses', page, ({ account, params, query }) =>
    pageOf(
      sharesOf(houseFor(account, params.houseId).id, 1).map(({ relation, relatedTime }) => ({
        entityRel: entityRel(relation),
        relatedTime,
        orgDto: { org: businesses.find((each) => each.id === relation.targetId) },
      })),
      query,
    ),
  ),
  addRoute('user', 2),
  addRoute('business', 1),
  removeRoute('user'),
  removeRoute('business'),
  route(
    'GET',
    '/maintain-s/stationOrgRel/getList/:houseId',
    { query: record({ language: maybe(text), isSelf: oneOf('0', '1') }) },
    ({ account, params }) => {
      const house = houseFor(account, params.houseId);
      return providers.current
        .filter(({ houseId }) => houseId === house.id)
        .map(({ houseId, orgId, entityId = null, ...card }) => {
          const { name, logo, category } = businesses.find((each) => each.id === orgId)!;
          const isSelfCreate = Number(card.createdBy === account.id);
          return {
            ...card,
            isSelfCreate,
            orgId,
            name,
            logo,
            orgCategory: category,
            entityId,
            isAuth: entityId !== null,
          };
        });
    },
  ),
  route(
    'POST',
    '/maintain-s/stationOrgRel/add',
    { body: record({ stationId: id, orgId: id }) },
    ({ account, body: { stationId, orgId } }) => {
      const house = houseFor(account, stationId, 'edit');
      if (!businesses.some((each) => each.id === orgId)) refuse(412, 'NOT_EXIST');
      if (providers.current.some((each) => each.houseId === house.id && each.orgId === orgId))
        refuse(412, 'DUPLICATE_BINDING');
      lastProvider.current += 1;
      const card = { id: String(lastProvider.current), houseId: house.id, orgId, createdBy: account.id };
      providers.current.push({ ...card, createdDate: Math.floor(now() / 1000) });
      return card.id;
    },
  ),
  route(
    'POST',
    '/maintain-s/stationOrgRel/auth',
    { body: record({ id, entityId: maybe(id), status: oneOf(0, 1), stationId: id }) },
    ({ account, body }) => {
      houseFor(account, body.stationId, 'own');
      const provider = findProvider(body.id);
      if (body.status && !body.entityId) refuse(400, 'PARAM_IS_NULL');
      provider.entityId = body.status ? body.entityId : undefined;
      return {};
    },
  ),
  route('GET', '/maintain-s/stationOrgRel/delete/:id', {}, ({ account, params }) => {
    const provider = findProvider(params.id);
    houseFor(account, provider.houseId, 'edit');
    if (provider.createdBy !== account.id) refuse(403, 'AU_NO_OPERATION_PERMISSION');
    providers.current = providers.current.filter((each) => each !== provider);
    return {};
  }),
];
