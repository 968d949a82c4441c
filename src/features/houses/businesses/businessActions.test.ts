import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import { watchHouseEffect } from '@/domain/house/effects';
import { effects } from '@/store/effects';
import { finish, type Send } from '@/store/finish';
import { request } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import { startApp } from '../../../../demo-cloud/testApp';
import { addOmBusiness, deleteBusiness, withdrawAccess } from './businessActions';

const dispatch = effects({} as never)((action) => action) as AppDispatch;
const showAlert = jest.fn();
const isDone = async (run: Parameters<typeof finish>[1]) => (await finish(dispatch, run))?.isSuccess;
let app: Awaited<ReturnType<typeof startApp>>;

beforeAll(async () => {
  watchHouseEffect();
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(async () => {
  await app.call('POST', '/_demo/reset');
  await app.enter('demo@example.com');
  hudRef.current = { showAlert, startLoading() {}, stopLoading() {} } as unknown as Hud;
  showAlert.mockClear();
});

const houseId = '1001';
const spree = { houseId, businessId: '30002', name: 'Spree Energie Service', isFromOuter: false };
const havelland = { houseId, businessId: '30001', cardId: '80001' };

/** Returns the businesses that have a card with their access, and those that can see the house. */
async function look() {
  const cards = await request(dispatch, EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST, { houseId });
  const seers = await request(dispatch, EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST, { houseId });
  if (!cards.isSuccess || !seers.isSuccess) throw new Error('The lists failed.');
  return {
    cards: cards.data.installerList.map(({ orgId, isDeviceAuthed }) => [orgId, isDeviceAuthed]),
    seers: seers.data.map(({ id }) => id).sort(),
  };
}

test.each([
  ['*/stationOrgRel/add', 'The business could not be added'],
  ['*/entity-rel/target-org', 'The business cannot see your home yet'],
  ['*/addRelated/business', 'The business cannot see your home yet'],
  ['*/stationOrgRel/auth', 'The business cannot see your home yet'],
])('a business is added once, also when %s fails at first', async (path, title) => {
  const add = () => isDone((send) => addOmBusiness(send, { ...spree, isAuthDevice: true }));
  app.plan(path, { status: 500 });
  expect(await add()).toBe(false);
  expect(JSON.stringify(showAlert.mock.lastCall)).toContain(title);
  expect(await add()).toBe(true);
  expect(await look()).toEqual({
    cards: [
      ['30001', true],
      ['30002', true],
    ],
    seers: ['30001', '30002'],
  });
});

test('a business gets the access that people have ticked, also if its new card comes without an id, or late', async () => {
  const add = (send: Send) => {
    const withoutId = async (type: never, asked: never, whenFailed: never) => {
      const data = await send(type, asked, whenFailed);
      return type === EffectActions.REQUEST_ADD_OM_BUSINESS ? null : data;
    };
    return addOmBusiness(withoutId as Send, { ...spree, isAuthDevice: true });
  };
  expect(await isDone(add)).toBe(true);
  expect((await look()).cards).toContainEqual(['30002', true]);

  await app.call('POST', '/_demo/reset');
  app.plan('*/getList/*', { status: 200, body: [], times: 2 });
  expect(await isDone(add)).toBe(false);
  expect(JSON.stringify(showAlert.mock.lastCall)).toContain('The business cannot see your home yet');
  expect(await isDone(add)).toBe(true);
});

test('deleting a card ends the access, which can be withdrawn again after a failure and without a known relation', async () => {
  const withdraw = () => isDone((send) => withdrawAccess(send, { ...havelland, entityId: null }));
  app.plan('*/stationOrgRel/auth', { status: 500 });
  expect(await withdraw()).toBe(false);
  expect(await withdraw()).toBe(true);
  expect(await look()).toEqual({ cards: [['30001', false]], seers: [] });

  await app.call('POST', '/_demo/reset');
  const card = { ...havelland, isFromOuter: false, isDeviceAuthed: true };
  expect(await isDone((send) => deleteBusiness(send, card))).toBe(true);
  expect(await look()).toEqual({ cards: [], seers: [] });
});
