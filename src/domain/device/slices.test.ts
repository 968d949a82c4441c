import { microStorageSlice, resetMicroStorage, updateMicroStorageInfo } from './micro-storage/slice';
import { smartSocketSlice, updateSmartSocketInfo } from './socket/slice';
import { toData } from './testFields';
import { readDeviceDetail, readDevicePush } from './transforms/records';

const { reducer } = microStorageSlice;
const detail = readDeviceDetail({
  deviceId: 7,
  collectionTime: 10,
  paramCategoryList: toData({ 6105: '20' }),
  realStatus: { collectionTime: 5, extend: '{"dbxw":3}', data: [] },
  desireStatus: { functionCode: 'EMERGENCY_POWER', data: toData({ 6105: '50' }) },
});

test('a setting shows as ordered until the unit has answered', () => {
  const ordered = reducer(undefined, updateMicroStorageInfo({ ...detail, timezone: 'Asia/Shanghai' }));
  expect(ordered.strategyInfo).toMatchObject({ desireFuncCode: 'EMERGENCY_POWER', emergencyPower: 50 });
  expect(ordered.commonInfo.phaseType.key).toBe('L3');

  const { desireStatus, realStatus } = readDevicePush({
    realStatus: {
      collectionTime: 12,
      functionCode: 'EMERGENCY_POWER',
      executeStatus: 500,
      data: toData({ 6105: '20' }),
    },
  });
  const refused = reducer(ordered, updateMicroStorageInfo({ desireStatus, realStatus }));
  expect(refused.strategyInfo).toMatchObject({
    desireFuncCode: null,
    realFuncCode: 'EMERGENCY_POWER',
    realExecuteStatus: 500,
    emergencyPower: 20,
  });
  expect(refused.info).toMatchObject({ deviceId: 7, timezone: 'Asia/Shanghai' });
  expect(reducer(refused, resetMicroStorage())).toEqual(reducer(undefined, { type: '' }));
});

test('a socket keeps what an answer does not say', () => {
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
