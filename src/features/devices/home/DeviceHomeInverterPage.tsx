import { i18nt } from '@/core/i18n';
import { INVERTER } from '@/domain/device/home/homeKinds';
import { QuickRefreshBar } from '@/domain/house/quick-refresh/QuickRefreshBar';
import { QuickRefreshIlluView } from '@/domain/house/quick-refresh/QuickRefreshIlluView';
import { DayCards, DeviceHomePage } from './DeviceHomePage';
import { DeviceQuickRefreshView } from './DeviceQuickRefreshView';
import { useDeviceHome } from './useDeviceHome';
import { useDeviceQuickMode } from './useDeviceQuickMode';

/** The home screen of an inverter, with live values every second on request. */
export function DeviceHomeInverterPage() {
  const home = useDeviceHome(INVERTER);
  const turbo = useDeviceQuickMode(home);
  const { isOn, values, collectionTime } = turbo;
  const refresh = () => {
    home.refresh();
    void turbo.requestState();
  };
  const times = { reportTime: collectionTime, lastReportTime: collectionTime };
  const frame = isOn ? { ...home.frame, ...times } : home.frame;
  return (
    <>
      <DeviceHomePage home={{ ...home, refresh, frame }}>
        {isOn ? (
          <>
            <DeviceQuickRefreshView
              title={i18nt('quick_refresh_tips_14')}
              data={values.instantData}
              collectionTime={collectionTime}
            />
            <DeviceQuickRefreshView
              title={i18nt('quick_refresh_tips_15')}
              data={values.energyData}
              collectionTime={collectionTime}
            />
          </>
        ) : (
          <DayCards {...home} />
        )}
        <QuickRefreshBar isPlaceKept {...turbo.bar} />
      </DeviceHomePage>
      <QuickRefreshIlluView {...turbo.explanation} />
    </>
  );
}
