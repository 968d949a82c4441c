import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import type { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { type MeterCtData, type MeterPositionRow, MeterSystemType } from '@/domain/device/meter/model';
import { checkDeviceBrandIsBrimwick } from '@/domain/device/model/brands';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import { withFailureTold } from '@/net/client';
import { failure } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { type ClampFault, findFault, findSharedPlace, moveTo, toSaved } from './clamps';

declare module '@/core/navigation/params' {
  interface RouteParams {
    MeterConfigPage: {
      houseId: HouseId;
      deviceId: DeviceId | null;
      deviceSn: string | null;
      deviceName?: string | null;
      deviceBrand?: { type: string | number | null };
    };
  }
}

const EVENTS: Record<string, EventNameType> = {
  GENERATION: 'device_genert_btn',
  UTILITY: 'device_grid_btn',
  CONSUMPTION: 'device_elect_btn',
  BATTERY: 'device_battery_btn',
  '': 'device_not_btn',
};

const { SINGLE_PHASE, THREE_PHASE } = MeterSystemType;

/** Unsaved changes: the system, and the clamps of each system. */
interface Edits {
  systemType?: string;
  clamps: Record<string, MeterCtData[] | undefined>;
}

export function useMeterConfigPage() {
  const { houseId, deviceId, deviceBrand } = useParams('MeterConfigPage');
  const navigation = useNavigation();
  const meter = `${houseId} ${deviceId}`;
  const ask = useAsk(meter);
  const isSmartMeter = AppConfig.IS_SUPPORT_DEVICE_BRAND && checkDeviceBrandIsBrimwick(deviceBrand);
  const answer = useAnswer(
    meter,
    async (load) =>
      deviceId
        ? load(EffectActions.REQUEST_METER_CONFIG_INFO, {
            houseId,
            deviceId,
            isSmartMeter,
          })
        : failure(),
    { isKept: true },
  );
  const [edits, setEdits] = useState<Edits>({ clamps: {} });
  const [fault, setFault] = useState<ClampFault | null>(null);

  const known = answer.data?.configuration;
  const systemType = edits.systemType ?? known?.systemType ?? '';
  const loaded: Edits['clamps'] = {
    [SINGLE_PHASE.key]: known?.singlePhaseCtDataList,
    [THREE_PHASE.key]: known?.threePhaseCtDataList,
  };
  const clamps = edits.clamps[systemType] ?? loaded[systemType] ?? [];

  function setClamps(list: MeterCtData[]): void {
    setEdits({ ...edits, clamps: { ...edits.clamps, [systemType]: list } });
    setFault(null);
  }
  function change(name: string, edit: (clamp: MeterCtData) => MeterCtData): MeterCtData[] {
    const changed = clamps.map((clamp) => (clamp.name === name ? edit(clamp) : clamp));
    setClamps(changed);
    return changed;
  }

  return {
    answer,
    systemType,
    clamps,
    fault,
    canSave: Boolean(answer.data && systemType),
    change,
    chooseSystem(key: string) {
      addFirebaseLogEvent(key === THREE_PHASE.key ? 'device_three_text' : 'device_single_text');
      setEdits({ ...edits, systemType: key });
      setFault(null);
    },
    move(name: string, position: MeterPositionRow) {
      addFirebaseLogEvent(EVENTS[position.key]);
      const moved = change(name, (clamp) => moveTo(clamp, position));
      const sharedPlace = findSharedPlace(moved);
      setFault(sharedPlace);
      if (sharedPlace) HudUtil.showFault(i18nt(sharedPlace.text));
    },
    async save(): Promise<void> {
      const found = findFault(systemType, clamps);
      setFault(found);
      if (found || !deviceId) return;
      const ctDataList = clamps.map(toSaved);
      setClamps(ctDataList);
      const asked = { ...withFailureTold, houseId, deviceId, systemType, ctDataList };
      const saved = await ask(EffectActions.REQUEST_UPDATE_METER_CONFIG_INFO, asked);
      if (saved?.isSuccess) navigation.goBack();
    },
  };
}
