import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromPage, toId } from '@/core/values/json';
import { toHalfWidth } from '@/core/values/texts';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import { transformSearchMember } from './transforms';

const { NGINX, SORT_DIRECTION, SORT_PROPERTY } = ApiConfig;
export const ACCOUNT = `${NGINX.USER}/acc`;

export type Id = string | number;

// ---- Searching for people and businesses ----

const search = (size: number, property: string) => ({
  page: 1,
  size,
  language: getLanguageCode4API(),
  queryMode: 'EQ',
  'order.direction': SORT_DIRECTION.ASC,
  'order.property': property,
});

/** Finds accounts with exactly this name, e-mail address or phone number. */
export const fetchExistMemberList = ({ keyword, ...hooks }: { keyword: string } & ReadHooks) =>
  get({
    url: `${ACCOUNT}/users`,
    params: { keyword: toHalfWidth(keyword), keywordType: '5', ...search(100, SORT_PROPERTY.ID) },
    dataTransformer: fromPage(transformSearchMember),
    ...hooks,
  });

export const fetchExistedBusinessList = <Data>({
  keyword = '',
  dataTransformer,
  ...hooks
}: { keyword?: string; dataTransformer(answer: unknown): Data } & ReadHooks) =>
  get({
    url: `${ACCOUNT}/orgs`,
    params: { keyword, needStatisticsFlag: false, ...search(3000, SORT_PROPERTY.NAME) },
    dataTransformer: fromPage(dataTransformer),
    ...hooks,
  });

// ---- Relations, which give people and businesses a role. Houses are then attached to them ----

interface Target {
  roleId: Id;
  targetEntityId: Id;
}
/** These two calls return the id of the new relation. */
export const fetchAddRelationTargetPerson = ({ roleId, targetEntityId, ...hooks }: Target & FailureHooks) =>
  post({
    url: `${ACCOUNT}/entity-rel/target-personal`,
    body: { roleId, targetEntityId },
    dataTransformer: toId,
    ...hooks,
  });
export const fetchAddRelationTargetBusiness = ({ roleId, targetEntityId, ...hooks }: Target & FailureHooks) =>
  post({
    url: `${ACCOUNT}/entity-rel/target-org`,
    body: { sourceEntityType: 1, targetEntityType: 1, roleId, targetEntityId },
    dataTransformer: toId,
    ...hooks,
  });

const modifyRelation =
  (kind: 'target-personal' | 'target-org') =>
  ({ relationId, roleId, ...hooks }: { relationId: Id; roleId: Id } & FailureHooks) =>
    post({ url: ACCOUNT + path`/entity-rel/${kind}/${relationId}`, params: { roleId }, body: {}, ...hooks });
export const fetchModifyRelationTargetPerson = modifyRelation('target-personal');
export const fetchModifyRelationTargetBusiness = modifyRelation('target-org');
