import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import { watchAccountEffect } from '@/domain/account/effects';
import { watchHouseEffect } from '@/domain/house/effects';
import { HouseMemberRoleType } from '@/domain/house/model/roles';
import { effects } from '@/store/effects';
import { finish } from '@/store/finish';
import { request } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import { startApp } from '../../../../demo-cloud/testApp';
import { invite } from './invite';
import { MemberKeyType } from './memberKinds';

const dispatch = effects({} as never)((action) => action) as AppDispatch;
const showAlert = jest.fn();
let app: Awaited<ReturnType<typeof startApp>>;

beforeAll(async () => {
  watchHouseEffect();
  watchAccountEffect();
  app = await startApp();
  await app.enter('demo@example.com');
  hudRef.current = { showAlert, startLoading() {}, stopLoading() {} } as unknown as Hud;
});
afterAll(() => app.close());

const { ADMIN, MEMBER } = HouseMemberRoleType;
const [berlin, shanghai] = ['1001', '1003'];
const emil = { memberKey: MemberKeyType.MEMBER.key, id: '20003', relation: { id: '70001', roleId: 3 } };

async function getRoles(houseId: string) {
  const members = await request(dispatch, EffectActions.REQUEST_HOUSE_MEMBER_LIST, { houseId });
  return members.isSuccess && members.data.map(({ role }) => role.title);
}

test('a failed invitation changes no role, and goes on where it stopped', async () => {
  const inviteEmil = async () =>
    (await finish(dispatch, (send) => invite(send, { ...emil, houseId: shanghai, role: ADMIN })))?.isSuccess;
  for (const [path, title, sharedAs] of [
    ['*/addRelated/user', 'The home is not shared yet', []],
    ['*/target-personal/*', 'The home is shared, but still with the former role', [MEMBER.title]],
  ] as const) {
    app.plan(path, { status: 500 });
    expect(await inviteEmil()).toBe(false);
    expect(JSON.stringify(showAlert.mock.lastCall)).toContain(title);
    expect([await getRoles(berlin), await getRoles(shanghai)]).toEqual([[MEMBER.title], sharedAs]);
  }
  expect(await inviteEmil()).toBe(true);
  expect([await getRoles(berlin), await getRoles(shanghai)]).toEqual([[ADMIN.title], [ADMIN.title]]);
});

test('whoever is invited as a member is one, also if the search did not tell their present role', async () => {
  const invitation = { ...emil, houseId: shanghai, role: MEMBER, relation: { id: '70001', roleId: null } };
  await finish(dispatch, (send) => invite(send, invitation));
  expect(await getRoles(shanghai)).toEqual([MEMBER.title]);
});
