import { configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { type Hud, hudRef } from '@/core/hud';
import '@/core/testing/waitLonger';
import { userSlice } from '@/domain/account/slice';
import { houseSlice } from '@/domain/house/current/slice';
import { watchHouseEffect } from '@/domain/house/effects';
import { HouseMemberRoleType, type HouseRole } from '@/domain/house/model/roles';
import { effects } from '@/store/effects';
import type { AppDispatch } from '@/store/state';
import { ownedHouses, sharedHouses } from '../../../../demo-cloud/account/relations';
import { startApp } from '../../../../demo-cloud/testApp';
import { houses } from '../../../../demo-cloud/world/houses';
import { chooseRole } from './oneRole';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchHouseEffect();
  app = await startApp();
});
afterAll(() => app.close());

/** Makes somebody with a role in hundreds of homes an administrator. */
async function change(hud: Partial<Hud>, present: HouseRole | null = HouseMemberRoleType.MEMBER) {
  await app.call('POST', '/_demo/reset');
  await app.enter('demo@example.com');
  for (let i = 100; i < 400; i++) {
    const houseId = `5${i}`;
    houses.current.push({ ...houses.current[3]!, id: houseId, name: `Home ${i}` });
    ownedHouses.current.push({ houseId, accountId: '20001' });
    sharedHouses.current.push({ houseId, relationId: '70001', relatedTime: 0 });
  }
  const showAlert = jest.fn();
  hudRef.current = { startLoading: jest.fn(), stopLoading: jest.fn(), showAlert, ...hud } as unknown as Hud;
  const { dispatch } = configureStore({
    reducer: { user: userSlice.reducer, house: houseSlice.reducer },
    middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
  });
  const wanted = HouseMemberRoleType.ADMIN;
  const choice = { houseId: '1001', memberKey: 0, entityId: '70001', name: 'Emil', present, wanted } as const;
  void (dispatch as unknown as AppDispatch)(chooseRole(choice));
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  return showAlert.mock.calls[0][0].message;
}

test('a question about hundreds of homes names some of them', async () => {
  expect(await change({})).toMatch(
    /^Emil has the role “Member” in other homes.*\n\nHome 100, .*, Home 149, …$/,
  );
});

test('whoever does not wait for hundreds of homes can still change a role', async () => {
  const startLoading = (stop?: () => void) => void setTimeout(() => stop?.());
  expect(await change({ startLoading })).toMatch(/^Other homes could not be checked. If Emil has/);
});

test('other homes tell the role that the search has left out', async () => {
  expect(await change({}, null)).toMatch(/^Emil has the role “Member” in other homes/);
});
