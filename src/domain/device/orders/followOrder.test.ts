import { smartSocketSlice, updateSmartSocketInfo } from '../socket/slice';
import { followOrder, noOrder, orderSent } from './followOrder';

type Report = [desired: string | null, real: string | null, status: number | null];
const plan = { code: 'ELEC_COST', isSuccess: true };

test.each<[string, Report[], object]>([
  [
    'is confirmed',
    [
      ['ELEC_COST', 'SWITCH', 666],
      [null, 'ELEC_COST', 666],
    ],
    { awaited: null, ended: plan },
  ],
  [
    'is refused',
    [
      ['ELEC_COST', null, null],
      [null, 'ELEC_COST', 500],
    ],
    { ended: { ...plan, isSuccess: false } },
  ],
  [
    'is confirmed late',
    [
      ['ELEC_COST', null, null],
      [null, 'ELEC_COST', 300],
      [null, 'SWITCH', 666],
      [null, 'ELEC_COST', 666],
    ],
    { ended: plan },
  ],
  ['was carried out before', [[null, 'ELEC_COST', 666]], noOrder],
  [
    'is repeated and still under way',
    [['ELEC_COST', 'ELEC_COST', 666]],
    { awaited: 'ELEC_COST', ended: null },
  ],
  [
    'makes room for the next',
    [
      ['ELEC_COST', null, null],
      ['SWITCH', 'ELEC_COST', 666],
    ],
    { awaited: 'SWITCH', ended: plan },
  ],
])('an order that %s', (_, reports, progress) => {
  const end = reports.reduce(
    (last, [desireFuncCode, realFuncCode, realExecuteStatus]) =>
      followOrder(last, { desireFuncCode, realFuncCode, realExecuteStatus, isOpenQuickRefresh: false }),
    noOrder,
  );
  expect(end).toMatchObject(progress);
});

test('a device that never answers has failed in the end, and keeps the setting that it has', () => {
  jest.useFakeTimers();
  const setting = (value: string) => [{ fieldList: [{ storageName: '7133', orgValue: value }] }];
  const report = updateSmartSocketInfo({
    desireStatus: { functionCode: 'SWITCH', data: setting('1000') },
    realStatus: { functionCode: null, executeStatus: null, collectionTime: 1, data: setting('1001') },
  } as never);
  const after = (minutes: number, last = smartSocketSlice.getInitialState()) => {
    jest.advanceTimersByTime(minutes * 60_000);
    const state = smartSocketSlice.reducer(last, report);
    const { switchOn, desireFuncCode } = state.formattedInfo;
    return { state, shown: [switchOn, desireFuncCode, state.order.ended?.isSuccess] };
  };
  const sent = after(0);
  expect(sent.shown).toEqual([true, 'SWITCH', undefined]);
  const silent = after(3, sent.state);
  expect(silent.shown).toEqual([false, null, false]);
  // It is told once, and another try is an order of its own.
  expect(after(1, silent.state).state.order).toBe(silent.state.order);
  const again = smartSocketSlice.reducer(silent.state, orderSent());
  expect(after(1, again).shown).toEqual([true, 'SWITCH', undefined]);
  jest.useRealTimers();
});
