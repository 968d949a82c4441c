import { useMemo } from 'react';
import type { PeriodType } from '@/config/enums';
import { useParams } from '@/core/navigation/params';
import type { DeviceId } from '@/domain/device/model/records';
import { getBatteryUnitStatistics } from '@/domain/device/statistics/batteryUnit';
import { getMeterStatistics } from '@/domain/device/statistics/meter';
import { SOCKET_STATISTICS } from '@/domain/device/statistics/socket';
import { StatisticsView } from './StatisticsView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Starts with today if there is no period. */
    MicroStorageChartPage: { deviceId: DeviceId; isPartsConfigOn: boolean; period?: PeriodType };
    /** The model says whether the meter measures three phases. */
    SmartMeterChartPage: { device: { deviceId: DeviceId; model?: string | null } };
    SmartSocketChartPage: { deviceId: DeviceId };
  }
}

export function MicroStorageChartPage() {
  const { deviceId, isPartsConfigOn, period } = useParams('MicroStorageChartPage');
  const statistics = useMemo(() => getBatteryUnitStatistics(isPartsConfigOn), [isPartsConfigOn]);
  return <StatisticsView deviceId={deviceId} statistics={statistics} openedPeriod={period} />;
}

export function SmartMeterChartPage() {
  const { deviceId, model } = useParams('SmartMeterChartPage').device;
  const statistics = useMemo(() => getMeterStatistics(model), [model]);
  return <StatisticsView deviceId={deviceId} statistics={statistics} />;
}

export function SmartSocketChartPage() {
  const { deviceId } = useParams('SmartSocketChartPage');
  return <StatisticsView deviceId={deviceId} statistics={SOCKET_STATISTICS} />;
}
