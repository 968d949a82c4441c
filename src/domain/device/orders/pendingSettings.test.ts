import { readDeviceDetail } from '../model/readRecords';
import { toData } from '../model/testFields';
import { resetSmartSocket, smartSocketSlice, updateSmartSocketInfo } from '../socket/slice';
import { orderSent, orderTold, type SentOrder } from './sentOrders';

const { reducer } = smartSocketSlice;
type State = ReturnType<typeof reducer>;
const order = { deviceId: 7, code: 'SWITCH' } as SentOrder;
/** The socket is off, and was ordered to switch on. */
const report = updateSmartSocketInfo(
  readDeviceDetail({
    deviceId: 7,
    desireStatus: { functionCode: 'SWITCH', data: toData({ 7133: '1000' }) },
    realStatus: { collectionTime: 1, data: toData({ 7133: '1001' }) },
  }),
);
const shown = ({ formattedInfo }: State) => [formattedInfo.switchOn, formattedInfo.desireFuncCode];

test('shows the real setting of a device that stays silent', () => {
  jest.useFakeTimers();
  const after = (minutes: number, last?: State) => {
    jest.advanceTimersByTime(minutes * 60_000);
    return reducer(last, report);
  };
  const sent = after(0);
  expect(shown(sent)).toEqual([true, 'SWITCH']);
  // People are told after three minutes that it has not answered.
  expect(shown(after(3, sent))).toEqual([true, 'SWITCH']);
  const silent = after(1, sent);
  expect(shown(silent)).toEqual([false, null]);
  // An order to another device changes nothing, but another try does.
  expect(shown(after(0, reducer(silent, orderSent({ ...order, deviceId: 8 }))))).toEqual([false, null]);
  const again = after(1, reducer(silent, orderSent(order)));
  expect(shown(again)).toEqual([true, 'SWITCH']);
  // People have been told the result.
  const told = (['late', 'failed', 'success'] as const).map((result) =>
    reducer(again, orderTold({ order, result })),
  );
  expect(told.map(shown)).toEqual([
    [false, null],
    [false, null],
    [true, 'SWITCH'],
  ]);
  // They may have closed the device before.
  const closed = reducer(reducer(again, resetSmartSocket()), orderTold({ order, result: 'failed' }));
  expect(shown(reducer(closed, report))).toEqual([false, null]);
  jest.useRealTimers();
});
