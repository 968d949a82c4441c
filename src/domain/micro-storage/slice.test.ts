import { readDeviceDetail, readDevicePush } from '@/domain/device/model/readRecords';
import { toData } from '@/domain/device/model/testFields';
import { microStorageSlice, resetMicroStorage, updateMicroStorageInfo } from './slice';

const { reducer } = microStorageSlice;
const detail = readDeviceDetail({
  deviceId: 7,
  collectionTime: 10,
  paramCategoryList: toData({ 6105: '20' }),
  realStatus: { collectionTime: 5, extend: '{"dbxw":3}', data: [] },
  desireStatus: { functionCode: 'EMERGENCY_POWER', data: toData({ 6105: '50' }) },
});

test('shows an ordered setting until the unit has answered', () => {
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
