import { anything, id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { now } from '../clock';
import { pageOf, paging } from '../paging';
import { refuse, route } from '../route';
import { state } from '../state';
import { type Account, accounts, findAccount, phoneOf } from './accounts';
import {
  businesses,
  employers,
  findRelation,
  type Relation,
  relations,
  roleCode,
  sharedHouses,
} from './relations';

const relationTo = (account: Account, targetType: Relation['targetType'], targetId: string) =>
  relations.current.find(
    (each) => each.sourceId === account.id && each.targetType === targetType && each.targetId === targetId,
  );

/** Finds accounts by their e-mail address, phone number or user name. */
const findPeople = (wanted: string) =>
  accounts.current.filter((each) =>
    [each.email, each.phoneNumber, phoneOf(each), each.username].some(
      (name) => name !== '' && name.toLowerCase() === wanted,
    ),
  );

const registered = state((): { ownerId: string; org: object }[] => []);

const lastId = state(() => 70100);

/** Returns the relation's id. If there is one already, only its role changes. */
function relate(account: Account, targetType: Relation['targetType'], targetId: string, roleId: number) {
  const known = relationTo(account, targetType, targetId);
  if (known) {
    known.roleId = roleId;
    return known.id;
  }
  lastId.current += 1;
  const relation = { id: String(lastId.current), sourceId: account.id, targetType, targetId, roleId };
  relations.current.push({ ...relation, createdDate: now() });
  return relation.id;
}

function changeRole(account: Account, relationId: string, roleId: number) {
  const relation = findRelation(relationId) ?? refuse(412, 'NOT_EXIST');
  if (relation.sourceId !== account.id) refuse(403, 'AU_NO_OPERATION_PERMISSION');
  relation.roleId = roleId;
}

const kinds = { 'target-org': 1, 'target-personal': 2 } as const;

const nameOf = ({ targetType, targetId }: Relation) =>
  (targetType === 1 ? businesses.find(({ id }) => id === targetId) : findAccount(targetId))?.name ?? '';

/** Ending a relation also ends the access to all houses shared through it. */
function endRelation(account: Account, relationId: string) {
  if (findRelation(relationId)?.sourceId !== account.id) refuse(403, 'AU_NO_OPERATION_PERMISSION');
  sharedHouses.current = sharedHouses.current.filter((each) => each.relationId !== relationId);
  relations.current = relations.current.filter((each) => each.id !== relationId);
}

const role = { query: record({ roleId: number }) };

const roles = [
  { id: 10, en: 'Administrator', zh: '管理员' },
  { id: 3, en: 'Member', zh: '成员' },
  { id: 5, en: 'Administrator (business)', zh: '管理员（商家）' },
  { id: 4, en: 'Member (business)', zh: '成员（商家）' },
];

const roleList = {
  body: record({
    searchName: maybe(text),
    applyScope: maybe(number),
    modules: maybe(number),
    pageNum: number,
    pageSize: number,
    lan: maybe(text),
  }),
};

export const sharing = [
  route(
    'GET',
    '/user-s/acc/users',
    { query: record({ ...paging, keyword: text, keywordType: text, queryMode: oneOf('EQ') }) },
    ({ account, query }) => {
      const rows = findPeople(query.keyword.toLowerCase()).map(
        ({ id, email, username, phoneNumber, countryCode, photo }) => ({
          entityRel: relationTo(account, 2, id),
          userInfo: { id, email, username, phoneNumber, countryCode, photo },
        }),
      );
      return pageOf(rows, query);
    },
  ),
  route(
    'GET',
    '/user-s/acc/orgs',
    {
      query: record({
        ...paging,
        keyword: maybe(text),
        areaId: maybe(text),
        type: maybe(number),
        category: maybe(number),
        needStatisticsFlag: maybe(truth),
        queryMode: oneOf('EQ'),
      }),
    },
    ({ account, query }) => {
      const wanted = (query.keyword ?? '').toLowerCase();
      const employedAt = findPeople(wanted).flatMap(({ id }) => employers[id] ?? []);
      const found = businesses.filter(
        ({ id, name, category }) =>
          (name.toLowerCase().includes(wanted) || employedAt.includes(id)) &&
          (query.category ?? category) === category,
      );
      return pageOf(
        found.map((org) => ({ org, entityRel: relationTo(account, 1, org.id) })),
        query,
      );
    },
  ),
  route(
    'POST',
    '/user-s/acc/entity-rel/target-personal',
    { body: record({ roleId: number, targetEntityId: id }) },
    ({ account, body }) => {
      if (body.targetEntityId === account.id) refuse(412, 'ADD_ENTITY_REL_TO_SELF_NOT_ALLOWED');
      const target = findAccount(body.targetEntityId) ?? refuse(412, 'USER_NOT_EXIST');
      return relate(account, 2, target.id, body.roleId);
    },
  ),
  route('POST', '/user-s/acc/entity-rel/target-personal/:id', role, ({ account, params, query }) =>
    changeRole(account, params.id, query.roleId),
  ),
  route(
    'POST',
    '/user-s/acc/entity-rel/target-org',
    {
      body: record({
        sourceEntityType: oneOf(1),
        roleId: number,
        targetEntityId: id,
        targetEntityType: oneOf(1),
      }),
    },
    ({ account, body }) => {
      const target = businesses.find((each) => each.id === body.targetEntityId) ?? refuse(412, 'NOT_EXIST');
      return relate(account, 1, target.id, body.roleId);
    },
  ),
  route('POST', '/user-s/acc/entity-rel/target-org/:id', role, ({ account, params, query }) =>
    changeRole(account, params.id, query.roleId),
  ),
  ...(['target-org', 'target-personal'] as const).flatMap((kind) => [
    route('DELETE', `/user-s/acc/entity-rel/${kind}/:id`, { body: record({}) }, ({ account, params }) =>
      endRelation(account, params.id),
    ),
    route(
      'GET',
      `/user-s/acc/entity-rels/${kind}`,
      { query: record({ ...paging, targetEntityName: maybe(text) }) },
      ({ account, query }) =>
        pageOf(
          relations.current
            .filter(({ sourceId, targetType }) => sourceId === account.id && targetType === kinds[kind])
            .map((relation) => ({ ...relation, targetEntityName: nameOf(relation) }))
            .filter(({ targetEntityName }) => targetEntityName.includes(query.targetEntityName ?? ''))
            .sort((a, b) => (a.createdDate - b.createdDate) * (query['order.direction'] === 'ASC' ? 1 : -1)),
          query,
        ),
    ),
  ]),
  route('GET', '/user-s/acc/org/my', { query: record({ language: text }) }, ({ account }) =>
    registered.current.filter(({ ownerId }) => ownerId === account.id).map(({ org }) => org),
  ),
  route(
    'POST',
    '/user-s/acc/org/register',
    {
      body: record({
        nameList: list(anything),
        org: record({ type: number, areaId: id, timezone: text, category: number, system: oneOf('QUORVEL') }),
      }),
    },
    ({ account, body }) => {
      const org = { id: String(30101 + registered.current.length), nameList: body.nameList, ...body.org };
      registered.current.push({ ownerId: account.id, org });
      return org;
    },
  ),
  // The roles are the same for everybody, so no user may change them.
  route('POST', '/auth-s/auth/role/:id', { body: anything }, () => refuse(403, 'AU_NO_OPERATION_PERMISSION')),
  route('POST', '/auth-s/auth/roles', roleList, ({ language }) =>
    roles.slice(0, 2).map((each) => ({ id: each.id, name: each[language] })),
  ),
  route('POST', '/auth-s/auth/out/roles', roleList, ({ language }) =>
    roles.slice(2).map((each) => ({ id: each.id, name: each[language] })),
  ),
  route('GET', '/auth-s/auth/role/:id', { query: record({ lan: maybe(text) }) }, ({ params }) =>
    roleCode(Number(params.id)),
  ),
  route(
    'GET',
    '/auth-s/auth/role/:id/name',
    {},
    ({ params, language }) =>
      (roles.find((each) => String(each.id) === params.id) ?? refuse(412, 'NOT_EXIST'))[language],
  ),
];
