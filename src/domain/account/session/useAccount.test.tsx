import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setGlobalToken } from '@/core/settings';
import { failure, success } from '@/store/effects';
import { markUserLoaded, updateUser, userSlice } from '../slice';
import { useAccount } from './useAccount';

const mockLoad = jest.fn();
const mockRenewPush = jest.fn(async () => {});
jest.mock('@/core/phone/pushNotifications', () => ({ onPushChannelChange: () => () => {} }));
jest.mock('./signIn', () => ({ loadAccount: () => mockLoad() }));
jest.mock('./pushRegistration', () => ({ renewPush: () => mockRenewPush() }));

test('loads the account until its houses have come, even if a page has loaded the user meanwhile', async () => {
  jest.useFakeTimers();
  setGlobalToken('token');
  const store = configureStore({ reducer: { user: userSlice.reducer } });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  mockLoad.mockResolvedValueOnce(failure()).mockImplementationOnce(async () => {
    store.dispatch(markUserLoaded());
    return success([]);
  });
  renderHook(useAccount, { wrapper });
  await act(async () => store.dispatch(updateUser({ id: 7 })));
  expect(mockLoad).toHaveBeenCalledTimes(1);
  for (const _ of [1, 2]) await act(async () => jest.advanceTimersByTime(60_000));
  expect([mockLoad, mockRenewPush].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  jest.useRealTimers();
});
