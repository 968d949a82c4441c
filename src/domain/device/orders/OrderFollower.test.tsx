import { configureStore } from '@reduxjs/toolkit';
import { render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { HudUtil } from '@/core/hud';
import { StorageUtil } from '@/core/storage';
import * as pages from '@/core/useOnShow';
import { updateUser, userSlice } from '@/domain/account/slice';
import { OrderFollower } from './OrderFollower';
import { readOrderResult } from './orderResult';
import { type SentOrder, sentOrdersSlice } from './sentOrders';

jest.mock('./orderResult', () => ({ ...jest.requireActual('./orderResult'), readOrderResult: jest.fn() }));

test('shows a refusal to its sender after a restart, but to no other user of the phone', async () => {
  const order: SentOrder = {
    userId: 1,
    houseId: 3,
    deviceId: 7,
    deviceName: 'Living room',
    code: 'ELEC_COST',
    recordId: '70001',
    // The phone's clock has been set back since.
    sentAt: Date.now() + 3_600_000,
    dueAt: null,
  };
  await StorageUtil.saveDataAsync('sentOrders', [order, { ...order, userId: 2, sentAt: order.sentAt + 1 }]);
  jest.mocked(readOrderResult).mockResolvedValue('failed');
  const renewShown = jest.spyOn(pages, 'renewShown');
  const tell = jest.spyOn(HudUtil, 'tell').mockImplementation(async () => {
    // The page behind the message already tells what is true.
    expect(renewShown).toHaveBeenCalledTimes(1);
  });

  const store = configureStore({ reducer: { user: userSlice.reducer, sentOrders: sentOrdersSlice.reducer } });
  store.dispatch(updateUser({ id: 1 }));
  render(
    <Provider store={store}>
      <OrderFollower />
    </Provider>,
  );
  await waitFor(async () =>
    expect(await StorageUtil.loadDataAsync('sentOrders')).toMatchObject([{ userId: 2 }]),
  );
  expect(tell.mock.calls).toMatchObject([
    [
      {
        title: 'Living room',
        message: expect.stringMatching(/^Charge\/Discharge Schedule\nSettings failed/),
      },
    ],
  ]);
});
