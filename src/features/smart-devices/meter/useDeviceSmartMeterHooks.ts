import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import { findGridCt, getRealFlowDirection } from '@/domain/device/meter/flow';
import type {
  DaySum,
  FlowDirection,
  MeterValues,
  SmartMeterFormattedInfo,
} from '@/domain/device/meter/model';
import { FLOW_DIRECTION } from '@/domain/device/meter/model';
import { resetSmartMeter, updateSmartMeterInfo } from '@/domain/device/meter/slice';
import { transformFieldListData } from '@/domain/device/meter/transforms';
import { checkDeviceIsThreePhaseMeter, DeviceBrandType } from '@/domain/device/model/brands';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { useWays } from '@/domain/house/current/rights';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { useOpenDevice } from '../home/useOpenDevice';

const KEEPER = { update: updateSmartMeterInfo, reset: resetSmartMeter };
const { UNKNOW } = FLOW_DIRECTION;
/** Near 0 W the direction keeps changing. */
const SETTLE_MS = 800;

/** The directions, once they have been stable for a moment. */
function useSettled(directions: FlowDirection[]): FlowDirection[] {
  const latest = directions.join();
  const [settled, setSettled] = useState(() => directions.map(() => UNKNOW as FlowDirection));
  useEffect(() => {
    const timer = setTimeout(() => setSettled(latest.split(',') as FlowDirection[]), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [latest]);
  return settled;
}

export function useDeviceSmartMeterHooks() {
  const params = useParams('DeviceHomeSmartMeterPage');
  const { deviceId, deviceSn } = params;
  const home = useOpenDevice(params, KEEPER);
  const { device, houseId, houseName, question, asked, revision } = home;
  const wayTo = useWays();
  const {
    info,
    formattedInfo: diagramInfo,
    lastUpdateTimeInfo,
  } = useAppSelector(({ smartMeter }) => smartMeter);
  const config = useAnswer(question, (ask) => ask(EffectActions.REQUEST_METER_CONFIGURED_STATE, asked), {
    isKept: true,
    revision,
  });
  /** The service's answer from before people went to set up the clamps. Only its next one tells whether they did. */
  const [outdated, setOutdated] = useState<typeof config.data>();

  const canEdit = useAppSelector(({ house }) => house.permission?.isEditDeviceEnable);
  const isThreePhaseMeter = checkDeviceIsThreePhaseMeter(DeviceBrandType.BRIMWICK.type, device.model);
  const gridCt = findGridCt(config.data, isThreePhaseMeter);
  /** Renewed by every pushed record, which lacks the sums. */
  const live: Omit<SmartMeterFormattedInfo, DaySum> = home.isOffline
    ? { ...diagramInfo, ...transformFieldListData(null) }
    : diagramInfo;
  const { flowDirection, phaseAFlowDirection, phaseBFlowDirection, phaseCFlowDirection } = live;
  const measured = isThreePhaseMeter
    ? [phaseAFlowDirection, phaseBFlowDirection, phaseCFlowDirection]
    : [flowDirection];
  const directions = useSettled(measured.map((direction) => getRealFlowDirection(direction, gridCt)));

  const sums: Pick<MeterValues, DaySum> = transformFieldListData(home.dayReport);
  const openConfig =
    houseId === null || !canEdit
      ? undefined
      : wayTo('MeterConfigPage', {
          houseId,
          deviceId,
          deviceSn: deviceSn ?? null,
          deviceName: parseDeviceShownName(device),
          deviceBrand: DeviceBrandType.BRIMWICK,
        });

  return {
    home,
    device,
    deviceId,
    diagramInfo: live,
    isThreePhaseMeter,
    directions,
    dayElecValue: sums,
    lastUpdate: isSame(info.deviceId, deviceId) ? lastUpdateTimeInfo : null,
    /** False once the service says that the clamps are not set up. */
    isConfiged: config.data === outdated || (config.data?.isConfiged ?? true),
    /** Only for users who may configure the clamps. */
    gotoConfig:
      openConfig &&
      (() => {
        setOutdated(config.data);
        openConfig();
      }),
    gotoChart: () => navigateByRoot('SmartMeterChartPage', { device: { ...device, deviceId } }),
    gotoSetting:
      houseId === null
        ? undefined
        : wayTo('SmartMeterSettingPage', {
            houseId,
            houseName,
            device: { ...device, deviceId },
            backTo: 'DeviceHomeSmartMeterPage',
            isNeedReloadDevice: true,
          }),
  };
}
