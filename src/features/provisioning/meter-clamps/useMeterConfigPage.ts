import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import type { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { type MeterPositionRow, MeterSystemType } from '@/domain/device/meter/model';
import { checkDeviceBrandIsBrimwick } from '@/domain/device/model/brands';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import { failure } from '@/store/effects';
import { finish, StepFailure } from '@/store/finish';
import { useAppDispatch } from '@/store/hooks';
import { inTurn } from '@/store/turns';
import { useAnswer } from '@/store/useAnswer';
import {
  applyEdits,
  type ClampEdit,
  type ClampEdits,
  type ClampFault,
  findFault,
  findSharedPlace,
  moveTo,
  toSaved,
} from './clamps';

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

export function useMeterConfigPage() {
  const { houseId, deviceId, deviceBrand } = useParams('MeterConfigPage');
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isSmartMeter = AppConfig.IS_SUPPORT_DEVICE_BRAND && checkDeviceBrandIsBrimwick(deviceBrand);
  const answer = useAnswer(
    `${houseId} ${deviceId}`,
    async (load) =>
      deviceId
        ? load(EffectActions.REQUEST_METER_CONFIG_INFO, { houseId, deviceId, isSmartMeter })
        : failure(),
    { isKept: true },
  );
  const [edits, setEdits] = useState<ClampEdits>({ clamps: {} });
  const [fault, setFault] = useState<ClampFault | null>(null);
  const { systemType, clamps } = applyEdits(answer.data, edits);

  function change(name: string, edit: ClampEdit): ClampEdits {
    const changed = { ...edits, clamps: { ...edits.clamps, [name]: { ...edits.clamps[name], ...edit } } };
    setEdits(changed);
    setFault(null);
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
      addFirebaseLogEvent(
        key === MeterSystemType.THREE_PHASE.key ? 'device_three_text' : 'device_single_text',
      );
      setEdits({ ...edits, systemType: key });
      setFault(null);
    },
    move(name: string, position: MeterPositionRow) {
      addFirebaseLogEvent(EVENTS[position.key]);
      const moved = change(name, moveTo(position));
      const sharedPlace = findSharedPlace(applyEdits(answer.data, moved).clamps);
      setFault(sharedPlace);
      if (sharedPlace) HudUtil.showFault(i18nt(sharedPlace.text));
    },
    /** Others may have changed the rest meanwhile. The service accepts only the whole configuration. */
    async save(): Promise<void> {
      const found = findFault(systemType, clamps);
      setFault(found);
      if (found || !deviceId) return;
      const meter = { houseId, deviceId };
      const end = await finish(dispatch, (send) =>
        inTurn('meter', async () => {
          const asked = { ...meter, isSmartMeter };
          const newest = await send(EffectActions.REQUEST_METER_CONFIG_INFO, asked, 'own_not_saved');
          const changed = applyEdits(newest, edits);
          const isFitting = changed.systemType === systemType && !findFault(systemType, changed.clamps);
          if (!isFitting) throw new StepFailure('own_not_saved');
          const ctDataList = changed.clamps.map(toSaved);
          const config = { ...meter, systemType, ctDataList };
          await send(EffectActions.REQUEST_UPDATE_METER_CONFIG_INFO, config, 'own_not_saved');
        }),
      );
      if (end?.isSuccess) navigation.goBack();
      else answer.renew();
    },
  };
}
