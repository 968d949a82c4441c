import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { getIsSupportDebug } from '@/core/settings';
import { isSame } from '@/core/values/json';
import type { RegionInfo } from '@/domain/places/model';
import { silent, withFailureTold } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { failure } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import { wait } from '@/store/waits';
import { addArea, findOfferedArea, type RegionChain, WORLD } from './regionChain';

declare module '@/core/navigation/params' {
  interface RouteParams {
    RegionPickerPage: {
      /** Current choice. */
      region: RegionChain;
      /** Receives the choice. */
      backTo: AnyRoute;
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    region: RegionChain;
  }
}

/** For areas of the service that contradict each other. Others only see that nothing happens. */
const tellTesters = (fault: string) => {
  if (getIsSupportDebug()) HudUtil.showToast(fault);
};

export function useRegionPickerPage() {
  const { region, backTo } = useParams('RegionPickerPage');
  const ask = useAsk();
  const [chain, setChain] = useState(region);
  const [offered, setOffered] = useState<RegionInfo[] | null>(null);
  const [failedAt, setFailedAt] = useState<number | null>(null);

  const offer = useCallback(
    async (from: RegionChain, byItself = false) => {
      setOffered(null);
      if (!byItself) setFailedAt(null);
      const askFor = (regionId: RegionInfo['id']) =>
        ask(EffectActions.REQUEST_REGION_LIST, { regionId, ...silent });
      const parts = await askFor(findOfferedArea(from));
      const isWhole = from.length > 0 && parts?.isSuccess && !parts.data.length;
      const answer = isWhole ? await askFor(from.at(-2)?.id ?? WORLD) : parts;
      if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
      if (answer?.isSuccess) setOffered(answer.data);
    },
    [ask],
  );
  useEffect(() => {
    setChain(region);
    void offer(region);
  }, [region, offer]);

  useRetry(
    failedAt,
    useCallback(() => offer(chain, true), [offer, chain]),
  );

  /** Lists the parts of an area. An area without parts is the final choice. */
  const choose = async (area: RegionInfo) => {
    const answer = await ask(EffectActions.REQUEST_REGION_LIST, {
      regionId: area.id,
      isShowLoading: true,
      ...withFailureTold,
    });
    if (!answer?.isSuccess) return;
    const parts = answer.data.filter(({ parentId }) => isSame(parentId, area.id));
    const chosen = `所选地区${area.name}, id${area.id}`;
    if (answer.data.length && !parts.length) return tellTesters(`${chosen}的下级列表中parentID不一致`);
    const longer = addArea(chain, area);
    if (longer === chain) {
      const last = `${chain.at(-1)?.name} ${chain.at(-1)?.id}`;
      tellTesters(`${chosen}, parentId${area.parentId}的父级不是当前层级列表的最后一级${last}`);
    }
    setChain(longer);
    if (parts.length) setOffered(parts);
  };

  /** Returns to an area of the chain, or with -1 to the countries. */
  const cutAfter = (position: number) => {
    const shorter = chain.slice(0, position + 1);
    setChain(shorter);
    void offer(shorter);
  };

  return {
    chain,
    cutAfter,
    list: {
      rows: offered,
      isFailed: failedAt !== null,
      onReload: () => offer(chain),
      onPick: choose,
      isSelected: ({ id }: RegionInfo) => isSame(id, chain.at(-1)?.id),
      hasMore: ({ level = 0, totalLevel = 0 }: RegionInfo) => level < totalLevel,
    },
    async save() {
      const zoned = chain[1] ?? chain[0];
      if (!zoned) return HudUtil.showFault(i18nt('ah_no_location'));
      // The lists do not always contain the time zone.
      const asked = { areaId: zoned.id, ...silent };
      const answer = await wait(() => ask(EffectActions.REQUEST_REGION_TIME_ZONE_INFO, asked), {
        whenStopped: failure(),
      });
      if (!answer) return;
      const timezone = (answer.isSuccess && answer.data.timezone) || zoned.timezone;
      const result = chain.map((area) => (area === zoned ? { ...area, timezone } : area));
      returnResult('region', result, backTo);
    },
  };
}
