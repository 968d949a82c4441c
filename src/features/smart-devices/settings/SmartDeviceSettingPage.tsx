import { i18nt } from '@/core/i18n';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import { MenuCellView } from '@/ui/controls/cells';
import { RowsCard } from '@/ui/page/Card';
import { useSmartMeterSetting, useSmartSocketSetting } from './useSmartDeviceSetting';

export const SmartMeterSettingPage = () => <SettingView {...useSmartMeterSetting()} />;
export const SmartSocketSettingPage = () => <SettingView {...useSmartSocketSetting()} />;

/** The settings of a meter or socket, with the battery unit it is linked to. */
const SettingView = ({ rows, units }: ReturnType<typeof useSmartMeterSetting>) => (
  <ValuesPage
    state={units.state === 'failed' ? 'stale' : units.state}
    onRetry={units.retry}
    isRefreshing={units.isRefreshing}
    refresh={units.refresh}
  >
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
  </ValuesPage>
);
