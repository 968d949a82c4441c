import { ask, make, query, show, t, tell } from './common.js';

// The app shows this page without a header, so the page needs its own way back.
window.setFnName = () => {};
const back = make('button', {
  type: 'button',
  textContent: '‹',
  ariaLabel: t('Back', '返回'),
  onclick: () => tell('close'),
});

const group = ({ name, fieldList }) =>
  make(
    'section',
    {},
    make('h2', name),
    make(
      'table',
      {},
      ...fieldList.map(({ key, storageName, value, unit }) =>
        make('tr', {}, make('td', key || storageName), make('td', `${value ?? '--'} ${unit ?? ''}`)),
      ),
    ),
  );

const device = await ask('POST', '/device-s/device/v3/detail', `bearer ${query.get('token')}`, {
  deviceId: query.get('deviceId'),
  siteId: query.get('stationId'),
  language: query.get('language'),
  needRealTimeDataFlag: true,
}).catch(() => undefined);

const header = make('header', {}, back, make('b', device?.name ?? ''));
if (device) show(header, ...(device.paramCategoryList ?? []).map(group));
else show(header, make('p', t('The device cannot be reached at the moment.', '暂时无法连接设备。')));
