import { followOrder, noOrder } from './followOrder';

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
