import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { get, post, remove } from '@/net/client';
import type { Paging } from '@/net/paging';
import { toPageQuery } from '@/net/paging';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import { hooksOf } from '@/store/effects';
import { ACCOUNT, type Id } from './relations';

const { NGINX } = ApiConfig;

const removeRelation =
  (kind: 'target-personal' | 'target-org') =>
  ({ relationId, ...hooks }: { relationId: Id } & FailureHooks) =>
    remove({ url: ACCOUNT + path`/entity-rel/${kind}/${relationId}`, body: {}, ...hooks });
export const removeRelationTargetPerson = removeRelation('target-personal');
export const removeRelationTargetBusiness = removeRelation('target-org');

const listRelations =
  (kind: 'target-personal' | 'target-org') =>
  ({ keyword, ...asked }: { keyword?: string } & Paging & ReadHooks = {}) =>
    get({
      url: `${ACCOUNT}/entity-rels/${kind}`,
      params: {
        targetEntityName: keyword,
        language: getLanguageCode4API(),
        ...toPageQuery({ property: 'createdDate', ...asked }),
      },
      ...hooksOf(asked),
    });
export const getRelatedUserList = listRelations('target-personal');
export const getRelatedBusinessList = listRelations('target-org');

export const modifyRoleInfo = ({ roleId, role, ...hooks }: { roleId: Id; role: unknown } & FailureHooks) =>
  post({ url: NGINX.AUTH + path`/auth/role/${roleId}`, body: role, ...hooks });
