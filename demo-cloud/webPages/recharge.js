import { make, query, show, t } from './common.js';

const price = (yuan, euro) => (query.get('mdc') === 'CHINA' ? `¥${yuan}` : `€${euro}`);
const plans = [
  [t('1 year', '1年'), price(36, 12)],
  [t('3 years', '3年'), price(98, 29)],
  [t('5 years', '5年'), price(148, 44)],
];
const note = make('p', {});
const pay = make('button', { type: 'button', textContent: t('Continue', '继续'), disabled: true });
pay.onclick = () => {
  note.textContent = t('This is a demo: nothing is ordered or charged.', '演示环境不会产生订单和费用。');
};
const choose = () => {
  pay.disabled = false;
};

show(
  make('h1', t('Top up data', '流量充值')),
  make(
    'p',
    t('For devices that reach the cloud over a mobile network.', '适用于通过移动网络连接云端的设备。'),
  ),
  make(
    'section',
    {},
    ...plans.map(([time, cost]) =>
      make(
        'label',
        {},
        make('input', { type: 'radio', name: 'plan', onchange: choose }),
        time,
        make('b', cost),
      ),
    ),
  ),
  pay,
  note,
);
