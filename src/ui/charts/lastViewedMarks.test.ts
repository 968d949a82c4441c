import { StorageUtil } from '@/core/storage';
import {
  checkIsFirstShowHouseChartByLocal,
  checkIsShowHouseChartParamsLastViewedByLocal,
  saveShowHouseChartParamsLastViewedByLocal,
} from './lastViewedMarks.unused';

beforeEach(() => StorageUtil.clearDataAsync());

test('offers the last chart parameters from the second opening until it is taken', async () => {
  const read = () =>
    Promise.all([checkIsFirstShowHouseChartByLocal(), checkIsShowHouseChartParamsLastViewedByLocal()]);
  expect(await read()).toEqual([true, false]);
  await saveShowHouseChartParamsLastViewedByLocal();
  expect(await read()).toEqual([false, true]);
  await saveShowHouseChartParamsLastViewedByLocal(true);
  expect(await read()).toEqual([false, false]);
});
