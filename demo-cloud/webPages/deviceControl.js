import { ask, make, query, show, t } from './common.js';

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

if (device) show(make('h1', device.name), ...(device.paramCategoryList ?? []).map(group));
else show(make('p', t('The device cannot be reached at the moment.', '暂时无法连接设备。')));
