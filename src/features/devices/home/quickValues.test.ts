import type { DevicePushRecord } from '@/domain/device/model/records';
import { toData } from '@/domain/device/model/testFields';
import { getNewest, getQuickValues } from './quickValues';

const info = { collectionTime: 100, paramCategoryList: toData({ PVTP: 1 }) };
const push = (collectionTime: number | null) =>
  ({ collectionTime, realStatus: { data: toData({ PVTP: 2 }) } }) as DevicePushRecord;

test.each([
  ['newer', info, push(101), 2, 101],
  ['as old as what was asked for', info, push(100), 1, 100],
  ['without its time', info, push(null), 1, 100],
  ['there before the answer', null, push(5), 2, 5],
  ['not there', info, null, 1, 100],
])('a pushed record that is %s', (_, asked, pushed, power, time) => {
  const newest = getNewest(asked, pushed);
  expect(newest.time).toBe(time);
  const { instantData, energyData } = getQuickValues(newest.data);
  expect(instantData[0]?.value.toString()).toBe(`${power}W`);
  expect(energyData[0]?.value.isValid).toBe(false);
});
