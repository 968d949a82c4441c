import { readDeviceDetail, readDevicePush } from '../model/readRecords';
import { toData } from '../model/testFields';
import { smartSocketSlice, updateSmartSocketInfo } from './slice';

test('a socket keeps values that are missing in an answer', () => {
  const first = smartSocketSlice.reducer(
    undefined,
    updateSmartSocketInfo(readDeviceDetail({ deviceState: 3 })),
  );
  const { realStatus } = readDevicePush({
    realStatus: { collectionTime: 1, data: toData({ 7133: '1000' }) },
  });
  const second = smartSocketSlice.reducer(first, updateSmartSocketInfo({ realStatus }));
  expect(second).toMatchObject({
    info: { deviceState: 3 },
    formattedInfo: { switchOn: true, usePower: null },
  });
});
