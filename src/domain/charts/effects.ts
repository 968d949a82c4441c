import { EffectActions } from '@/config/EffectActions';
import type { ZoneName } from '@/core/values/dates';
import { failure, latest, type RequestsOf, type Result, success, watch } from '@/store/effects';
import {
  fetchHouseChartData,
  fetchHouseChartParameter,
  fetchHouseEnergySaving,
  fetchPowerAnalysisData,
  fetchPowerAnalysisVersion,
  type HousePeriod,
} from './api';
import { type HouseChartAnswer, transformReportChartData } from './houseChartTransforms';
import {
  type HousePowerAnalysisRecord,
  HousePowerAnalysisType,
  transformHousePowerAnalysisData,
} from './powerAnalysis';

interface HouseChartQuestion extends HousePeriod {
  timezone?: ZoneName;
  parameterList: readonly { key: string }[];
}

/** Loads the chart of a period and the fields that have data. Succeeds if one of the two arrives. */
async function getHouseChart({
  parameterList,
  ...period
}: HouseChartQuestion): Promise<Result<HouseChartAnswer & { parameterKeyList: string[] }>> {
  const { year, month, day, timezone, periodKey } = period;
  const [chart, fields] = await Promise.all([fetchHouseChartData(period), fetchHouseChartParameter(period)]);
  if (!chart.isSuccess && !fields.isSuccess) return failure();
  const answer: HouseChartAnswer = chart.isSuccess
    ? transformReportChartData(chart.data, parameterList, year, month ?? 1, day ?? 1, timezone, periodKey)
    : {};
  const measured = Object.entries(answer.chartData ?? {}).filter(([, { max }]) => Number.isFinite(max));
  return success({
    ...answer,
    parameterKeyList: fields.isSuccess ? fields.data : measured.map(([key]) => key),
  });
}

async function getPowerAnalysisData(period: HousePeriod): Promise<Result<HousePowerAnalysisRecord>> {
  const version = await fetchPowerAnalysisVersion(period);
  if (!version.isSuccess) return failure();
  const types = Object.values(HousePowerAnalysisType);
  const type = types.find(({ value }) => value === version.data) ?? HousePowerAnalysisType.COMMON;
  const answer = await fetchPowerAnalysisData({ ...period, apiType: type.value });
  return answer.isSuccess
    ? success(transformHousePowerAnalysisData(answer.data, type, period.periodKey))
    : failure();
}

const requests = {
  [EffectActions.REQUEST_HOUSE_CHART]: latest(getHouseChart),
  [EffectActions.REQUEST_POWER_ANALYSIS_DATA]: latest(getPowerAnalysisData),
  [EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO]: latest(fetchHouseEnergySaving),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchChartEffect = () => watch(requests);
