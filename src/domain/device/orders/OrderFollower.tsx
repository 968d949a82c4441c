import { useEffect, useRef } from 'react';
import { readStored, StorageUtil } from '@/core/storage';
import { renewShown } from '@/core/useOnShow';
import { isSame } from '@/core/values/json';
import { loadOtherTexts } from '@/i18n/english';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { orderTold, readSentOrders, recallOrders, type SentOrder } from './sentOrders';

const SENT_ORDERS = 'sentOrders';

/** Follows the orders that the current account has sent to devices, on every page and after restarts of the app. */
export function OrderFollower() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  const orders = useAppSelector(({ sentOrders }) => sentOrders);
  useEffect(() => {
    if (orders) void StorageUtil.saveDataAsync(SENT_ORDERS, orders);
    else void readStored(SENT_ORDERS, readSentOrders).then((stored) => dispatch(recallOrders(stored)));
  }, [dispatch, orders]);
  return orders
    ?.filter((order) => isSame(order.userId, userId))
    .map((order) => <FollowedOrder key={order.sentAt} order={order} />);
}

const LOOK_AFTER_MS = 1100;

/** Checks the state of an order. The longer it takes, the less often. */
function FollowedOrder({ order }: { order: SentOrder }) {
  const ask = useAsk(order.sentAt);
  const dispatch = useAppDispatch();
  const waited = useRef(0);
  useEffect(() => {
    let isHere = true;
    let timer = setTimeout(look, LOOK_AFTER_MS);

    async function look() {
      // Browsers without a network cannot load them. The next check tries again.
      const [found] = await Promise.all([import('./orderResult'), loadOtherTexts()]).catch(() => []);
      const result = await found?.readOrderResult(ask, order);
      if (!isHere) return;
      if (!found || !result) {
        const pause = Math.max(LOOK_AFTER_MS, waited.current / 10);
        waited.current += pause;
        timer = setTimeout(look, pause);
        return;
      }
      // At once: people may take their time to read the message.
      renewShown();
      await found.tellOrderResult(order, result);
      dispatch(orderTold({ order, result }));
    }
    return () => {
      isHere = false;
      clearTimeout(timer);
    };
  }, [ask, dispatch, order]);
  return null;
}
