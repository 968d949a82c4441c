import { readDeviceDetail } from '../model/readRecords';
import { toData } from '../model/testFields';
import { transformDeviceNetworkInfo } from './network';

test('shows how a gateway is connected', () => {
  const device = readDeviceDetail({
    collectionTime: 5,
    paramCategoryList: toData({ 1133: 'Home', 1131: '192.168.1.7', 7101: '1005' }),
  });
  const network = { wifi: 'Home', ip: '192.168.1.7', dataMode: '1005', useMobileData: true };
  expect(transformDeviceNetworkInfo(device)).toEqual(network);
  expect(transformDeviceNetworkInfo({ ...device, collectionTime: null }).wifi).toBeNull();
});
