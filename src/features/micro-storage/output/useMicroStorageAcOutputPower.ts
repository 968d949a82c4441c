import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { DeviceBrandType } from '@/domain/device/model/brands';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import { useOrder } from '@/domain/device/orders/sendOrder';
import type { HouseId } from '@/domain/house/model/records';
import { type MicroStorageOutputSource, MicroStorageOutputSourceMode } from '@/domain/micro-storage/model';
import { readConsumePeriods } from '@/domain/micro-storage/plans/demand';
import { useAnswer } from '@/store/useAnswer';
import { goBack } from '@/ui/page/NavigationBack';
import { useUnit } from '../useUnit';
import { estimateDemand } from './levels';
import { findLack, type Lack, loadOutputDevices, type MisplacedMeter } from './outputDevices';

declare module '@/core/navigation/params' {
  interface RouteParams {
    MicroStorageACOutputPowerPage: { houseId: HouseId; deviceId: DeviceId; gatewayId?: DeviceId | null };
  }
}

const { MANUAL } = MicroStorageOutputSourceMode;

export function useMicroStorageAcOutputPower(onLack: (lack: Lack, meters: MisplacedMeter[]) => void) {
  const { houseId, deviceId, gatewayId } = useParams('MicroStorageACOutputPowerPage');
  const subject = `${houseId} ${deviceId}`;
  const { info, strategyInfo } = useUnit({ houseId, deviceId });
  const publish = useOrder(deviceId);
  const linked = useAnswer(subject, (load) => loadOutputDevices(load, { houseId, deviceId }));
  const demand = useAnswer(subject, (load) =>
    load(EffectActions.REQUEST_ESTIMATED_CONSUMPTION, { houseId, deviceId }),
  );

  // The choice applies until the unit reports another one.
  const reported = strategyInfo?.outputSourcePolicyMode ?? MANUAL;
  const [choice, setChoice] = useState<{ reported: typeof reported; source: typeof reported }>();
  const chosen = choice?.reported.key === reported.key ? choice.source : undefined;
  const selected = chosen ?? reported;

  /** Checked when choosing and again when saving, because devices may have been unlinked meanwhile. */
  const canUse = ({ key }: MicroStorageOutputSource): boolean => {
    if (key === MANUAL.key) return true;
    if (linked.state !== 'ready' || !linked.data) return false;
    const lack = findLack(key, linked.data);
    if (lack) onLack(lack, linked.data.misplacedMeters);
    return !lack;
  };

  return {
    linked,
    selected,
    /** An unknown setting must not be overwritten. */
    canSave: (chosen ?? strategyInfo) !== null && (selected.key === MANUAL.key || linked.state === 'ready'),
    segments: estimateDemand(strategyInfo?.eleDemandHourDetails ?? [], readConsumePeriods(demand.data)),
    isDemandPending: strategyInfo?.desireFuncCode === 'ELECTRICITY_DEMAND',
    choose(source: MicroStorageOutputSource) {
      if (canUse(source)) setChoice({ reported, source });
    },
    async save() {
      if (!canUse(selected)) return;
      const asked = {
        houseId,
        deviceId,
        policyMode: selected.mode,
        isAutomatic: false,
        isShowLoading: false,
      };
      const isPublished = await publish((ask, hooks) =>
        ask(EffectActions.REQUEST_SET_MICRO_STORAGE_OUTPUT_SOURCE, { ...asked, ...hooks }),
      );
      if (isPublished) goBack();
    },

    openDemand: () =>
      navigateByRoot('MicroStorageConsumePeriodPage', { houseId, deviceId, isFromAdd: false }),
    openMeter: (meter: MisplacedMeter) =>
      navigateByRoot('MeterConfigPage', { houseId, ...meter, deviceBrand: DeviceBrandType.BRIMWICK }),
    openLinking: () =>
      navigateByRoot('DeviceLinkPreparePage', {
        parentDeviceInfo: {
          deviceId,
          deviceSn: info.deviceSn ?? '',
          deviceType: DeviceType.MICRO_STORAGE_IN_ONE.type,
          productId: info.productId,
          deviceName: info.name,
          gatewayId: info.parDeviceId ?? gatewayId,
          gatewaySn: info.parDeviceSn,
          deviceBrand: DeviceBrandType.BRIMWICK,
        },
      }),
  };
}
