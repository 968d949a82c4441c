import { useEffect, useState } from 'react';
import { DataCenterType } from '@/config/ApiConfig';
import { EffectActions } from '@/config/EffectActions';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

/**
 * Returns the options for `sendWithCheck` that fit the phone's location. On request also finds out whether
 * signing in requires a check.
 */
export function useAwsc({ isCheckSlideEnable = false } = {}) {
  const dcKey = useAppSelector(({ dataCenter }) => dataCenter.key);
  const ask = useAsk(dcKey);
  const region = useAnswer('region', (askFor) => askFor(EffectActions.REQUEST_CURRENT_REGION_INFO, {}), {
    isKept: true,
    revision: dcKey,
  });
  const isInChina = region.data?.isInChina ?? null;
  const [isAwsc, setIsAwsc] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each data centre answers for itself
  useEffect(() => {
    if (!isCheckSlideEnable) return;
    void ask(EffectActions.REQUEST_CHECK_SLIDE_VERIFY, {}).then(
      (answer) => answer && setIsAwsc(answer.isSuccess && answer.data.isUsingAwsc),
    );
  }, [ask, dcKey, isCheckSlideEnable]);

  const isChinaDataCenter = dcKey === DataCenterType.CHINA.key;
  return {
    isAwsc,
    setIsAwsc,
    check: {
      isUseGoogle: isInChina === false && !isChinaDataCenter,
      foreign: isInChina === null ? !isChinaDataCenter : !isInChina,
    },
  };
}
