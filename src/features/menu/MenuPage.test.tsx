import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { userSlice } from '@/domain/account/slice';
import { houseSlice, resetStoreHouse, updatePermissionInfo } from '@/domain/house/current/slice';
import { effects, failure, latest, success, watch } from '@/store/effects';
import { tellLateResult } from '@/store/lateWrites';
import { MenuPage } from './MenuPage';

const Stack = createNativeStackNavigator();
const store = configureStore({
  reducer: combineReducers({ user: userSlice.reducer, house: houseSlice.reducer }),
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const PRICES = 'Electricity pricing and automation';

const openMenu = () =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Menu" component={MenuPage} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('shows a nickname that was saved late, even if it cannot be loaded at once', async () => {
  jest.useFakeTimers();
  const answers = [success({ id: 7, name: 'Clara' }), failure(), success({ id: 7, name: 'Clara W.' })];
  watch({
    [EffectActions.REQUEST_LOGIN_USER_INFO]: latest(async () => answers.shift() ?? failure()),
  } as never);
  openMenu();
  expect(await screen.findByText('Clara')).toBeTruthy();
  act(() => tellLateResult(success(null)));
  expect(await screen.findByText('Clara W.')).toBeTruthy();
  jest.useRealTimers();
});

test('shows prices for houses that support them and that the user may edit', async () => {
  watch({
    [EffectActions.REQUEST_LOGIN_USER_INFO]: latest(async () => failure()),
    [EffectActions.REQUEST_IS_CAN_DYNAMIC_ELECTRICITY]: latest(async ({ houseId }) => {
      if (houseId === 3) await new Promise(() => {});
      return houseId === 1 ? success(true) : failure();
    }),
  });
  const open = (houseId: number, isEditHouseEnable: boolean) =>
    act(async () => {
      store.dispatch(resetStoreHouse({ houseId, houseName: 'Home' }));
      store.dispatch(updatePermissionInfo({ isEditHouseEnable } as never));
    });
  openMenu();
  await open(1, false);
  expect(screen.queryByText(PRICES)).toBeNull();
  await open(1, true);
  expect(await screen.findByText(PRICES)).toBeTruthy();
  // The next house fails to answer.
  await open(2, true);
  expect(screen.queryByText(PRICES)).toBeNull();
  expect(screen.getByText('Services')).toBeTruthy();
  // If no answer comes, the rows below only wait for a moment.
  await open(3, true);
  expect(screen.queryByText('Services')).toBeNull();
  expect(await screen.findByText('Services')).toBeTruthy();
});
