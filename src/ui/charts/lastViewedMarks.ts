import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from '@/core/storage';
import { toText } from '@/core/values/json';

type ChartKind = 'house' | 'device';

/** One text of marks: "house," says that the chart was opened, "house_force," that the offer was taken. */
const loadChartMarks = () =>
  readStored(StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED, (stored) => toText(stored) ?? '');

export async function saveShowChartParamsLastViewedByLocal(kind: ChartKind, isForced = false): Promise<void> {
  const marks = await loadChartMarks();
  const mark = isForced ? `${kind}_force,` : `${kind},`;
  if (!marks.includes(mark)) {
    await StorageUtil.saveDataAsync(StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED, marks + mark);
  }
}

export const checkIsFirstShowChartByLocal = async (kind: ChartKind): Promise<boolean> =>
  !(await loadChartMarks()).includes(`${kind},`);

export async function checkIsShowChartParamsLastViewedByLocal(kind: ChartKind): Promise<boolean> {
  const marks = await loadChartMarks();
  return marks.includes(`${kind},`) && !marks.includes(`${kind}_force,`);
}
