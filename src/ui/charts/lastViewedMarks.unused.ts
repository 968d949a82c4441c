import {
  checkIsFirstShowChartByLocal,
  checkIsShowChartParamsLastViewedByLocal,
  saveShowChartParamsLastViewedByLocal,
} from './lastViewedMarks';

export const saveShowHouseChartParamsLastViewedByLocal = (isForced?: boolean) =>
  saveShowChartParamsLastViewedByLocal('house', isForced);
export const checkIsFirstShowHouseChartByLocal = () => checkIsFirstShowChartByLocal('house');
export const checkIsShowHouseChartParamsLastViewedByLocal = () =>
  checkIsShowChartParamsLastViewedByLocal('house');

export const saveShowDeviceChartParamsLastViewedByLocal = (isForced?: boolean) =>
  saveShowChartParamsLastViewedByLocal('device', isForced);
export const checkIsFirstShowDeviceChartByLocal = () => checkIsFirstShowChartByLocal('device');
export const checkIsShowDeviceChartParamsLastViewedByLocal = () =>
  checkIsShowChartParamsLastViewedByLocal('device');
