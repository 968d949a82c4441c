import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { transformHouseDetailInfo } from '@/domain/house/reading/transforms';
import type { Choice } from '@/domain/places/model';
import { useAnswer } from '@/store/useAnswer';
import { useHouseSaving } from '../useHouseSaving';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** With a house it edits its time zone. Without one the choice is returned to the previous page. */
    TimezoneListPage: Partial<HouseToEdit> & { timezone?: string; pageTitle?: string };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    timezone: Choice;
  }
}

export function useTimezoneListPage() {
  const params = useParams('TimezoneListPage');
  const { houseId, originData, pageTitle } = params;
  const navigation = useNavigation();
  const { canSave, save } = useHouseSaving(params);
  const stored = originData && transformHouseDetailInfo(originData).timezone;
  const [code, setCode] = useState(params.timezone ?? stored);
  const zones = useAnswer('zones', (ask) => ask(EffectActions.REQUEST_TIME_ZONE_LIST, {}), { isKept: true });

  useLayoutEffect(() => {
    if (pageTitle) navigation.setOptions({ title: pageTitle });
  }, [navigation, pageTitle]);

  const choose = (zone: Choice) => {
    setCode(zone.code);
    if (!houseId) returnResult('timezone', zone);
  };

  return {
    list: {
      rows: zones.data ?? null,
      isFailed: zones.state === 'failed',
      onReload: zones.retry,
      onPick: choose,
      isSelected: (zone: Choice) => zone.code.toLowerCase() === code?.toLowerCase(),
    },
    isHouse: Boolean(houseId),
    canSave: canSave && Boolean(code),
    save: () => save({ station: { region: { timezone: code } } }),
  };
}
