import { configureStore } from '@reduxjs/toolkit';
import { render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { closeSession } from '@/core/session';
import { StorageUtil } from '@/core/storage';
import { updateUser, userSlice } from '@/domain/account/slice';
import { LinkFollower } from './LinkFollower';

const mockResume = jest.fn();
jest.mock('./resumeLinkOrders', () => ({ resumeLinkOrders: (userId: number) => () => mockResume(userId) }));

function openTabs(userId: number): void {
  const store = configureStore({ reducer: { user: userSlice.reducer } });
  store.dispatch(updateUser({ id: userId }));
  render(
    <Provider store={store}>
      <LinkFollower />
    </Provider>,
  );
}

test('begins no order again when people choose another home', async () => {
  await StorageUtil.saveDataAsync('linkOrders', [{}]);
  openTabs(1);
  await waitFor(() => expect(mockResume).toHaveBeenCalled());
  openTabs(1);
  closeSession();
  openTabs(2);
  await waitFor(() => expect(mockResume).toHaveBeenLastCalledWith(2));
  expect(mockResume.mock.calls).toEqual([[1], [2]]);
});
