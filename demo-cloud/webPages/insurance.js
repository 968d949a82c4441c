import { make, show, t } from './common.js';

const offers = [
  [t('Basic', '基础保障'), t('Storm, hail, fire, lightning', '暴风、冰雹、火灾、雷击'), 98],
  [
    t('Plus', '全面保障'),
    t('Also theft, wrong handling and lost yield', '另含盗窃、操作失误及发电损失'),
    198,
  ],
];

show(
  make('h1', t('PV insurance', '光伏保险')),
  make(
    'p',
    t('Covers the panels, inverter and battery of your home.', '保障您家中的光伏组件、逆变器和电池。'),
  ),
  ...offers.map(([name, text, cost]) =>
    make('section', {}, make('h2', name), make('p', text), make('b', t(`¥${cost} a year`, `¥${cost} / 年`))),
  ),
  make('p', t('This is a demo: contracts cannot be signed here.', '演示环境不支持在线投保。')),
);
