import { i18nt } from '@/core/i18n';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import { MenuCellView } from '@/ui/controls/cells';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { StaleLine } from '@/ui/states/StaleLine';
import { useSmartMeterSetting, useSmartSocketSetting } from './useSmartDeviceSetting';

export const SmartMeterSettingPage = () => <SettingView {...useSmartMeterSetting()} />;
export const SmartSocketSettingPage = () => <SettingView {...useSmartSocketSetting()} />;

/** The settings of a meter or socket, with the battery unit it is linked to. */
const SettingView = ({ rows, units }: ReturnType<typeof useSmartMeterSetting>) => (
  <PageView refreshControl={<PullRefresh refreshing={units.isRefreshing} onRefresh={units.refresh} />}>
    {rows.map(({ title, onPress, hasUnits }) => (
      <RowsCard key={title}>
        {[
          <MenuCellView key={title} leftTitle={i18nt(title)} onPress={onPress} />,
          ...(hasUnits ? (units.data ?? []) : []).map((unit) => (
            <LinkableDeviceRow
              key={unit.deviceId}
              device={{ ...unit, deviceName: i18nt(DeviceType.MICRO_STORAGE_IN_ONE.title) }}
              status={unit.deviceState}
            />
          )),
        ]}
      </RowsCard>
    ))}
    {(units.state === 'failed' || units.state === 'stale') && <StaleLine onRetry={units.retry} />}
  </PageView>
);
