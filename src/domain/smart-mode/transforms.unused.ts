import { toRecord, toRecords } from '@/core/values/json';

export const transformSmartModeEnable = (answer: unknown) => {
  const { stationSmartEnable, userSmartEnable, smartList } = toRecord(answer);
  return {
    isHouseSmartModeOn: stationSmartEnable === true,
    isUserSmartModeOn: userSmartEnable === true,
    smartList: toRecords(smartList).map(({ type, status }) => ({ type, status })),
  };
};
