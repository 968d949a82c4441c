import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import type { DirectionKey } from '@/domain/panel-layout/model';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Without an id a group is added, with one its angles are changed. */
    SystemLayoutEditModulePage: {
      id?: number;
      dipAngle?: number | null;
      azimuth?: number | null;
      direction?: DirectionKey | null;
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    moduleGroup: ComponentGroupConfig;
  }
}

/** Returned to the editor. */
export interface ComponentGroupConfig {
  /** Absent for a new group. */
  groupId?: number;
  row: number;
  column: number;
  installDirection: DirectionKey;
  /** Tilt and azimuth in degrees. */
  dig: number;
  azimuth: number;
}

const MOST_MODULES = 1000;
export const MAX_TILT = 90;
export const MAX_AZIMUTH = 359;

/** Returns 0 for anything but a whole number, and 99 at most. */
export const assembleInputCountValue = (text: string): number =>
  /^[0-9]+$/.test(text) ? Math.min(Number(text), 99) : 0;

const clamp = (value: number, max: number) => Math.min(Math.max(value, 0), max);

export function useEditModulePage() {
  const { id, dipAngle, azimuth, direction } = useParams('SystemLayoutEditModulePage');
  const isNew = id === undefined;
  const navigation = useNavigation();
  const [config, setConfig] = useState<ComponentGroupConfig>({
    groupId: id,
    row: 0,
    column: 0,
    installDirection: direction ?? 'VERTICAL',
    dig: dipAngle ?? 0,
    azimuth: azimuth ?? 0,
  });
  const change = (part: Partial<ComponentGroupConfig>) => setConfig((known) => ({ ...known, ...part }));

  useLayoutEffect(() => {
    navigation.setOptions({ title: i18nt(isNew ? 'add_module_page' : 'edit_module_page') });
  }, [navigation, isNew]);

  return {
    isNew,
    config,
    canSave: !isNew || (config.row > 0 && config.column > 0),
    save() {
      if (config.row * config.column > MOST_MODULES)
        HudUtil.showToast(interpolate(i18nt('system_layout_module_number_tips'), MOST_MODULES));
      else returnResult('moduleGroup', config, 'SystemLayoutEditPage');
    },
    changeRow: (text: string) => change({ row: assembleInputCountValue(text) }),
    changeColumn: (text: string) => change({ column: assembleInputCountValue(text) }),
    changeDirection: (installDirection: DirectionKey) => change({ installDirection }),
    changeTilt: (value: number) => change({ dig: clamp(value, MAX_TILT) }),
    changeAzimuth: (value: number) => change({ azimuth: clamp(value, MAX_AZIMUTH) }),
  };
}
