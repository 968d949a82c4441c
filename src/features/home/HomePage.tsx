import { lazy, Suspense, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, wayTo } from '@/core/navigation/navigation';
import { getIsSupportDebug } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { NoHouse } from '@/domain/account/NoHouse';
import { DeviceEmptyAddView, HouseDeletedView } from '@/domain/house/current/houseStates';
import { FlowDiagram } from '@/domain/house/flow/FlowDiagram';
import { getFlowRows } from '@/domain/house/flow/items';
import { checkIsNight, type SunTimes } from '@/domain/house/place/weather';
import { QuickRefreshBar } from '@/domain/house/quick-refresh/QuickRefreshBar';
import { QuickRefreshIlluView } from '@/domain/house/quick-refresh/QuickRefreshIlluView';
import { keepLoading } from '@/net/reachability';
import { useAppSelector } from '@/store/hooks';
import { FontSettingTipsView } from '@/ui/overlays/FontSettingTipsView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { SkyView } from '@/ui/page/SkyView';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { DailyCards } from './DailyCards';
import { HomeHeader } from './HomeHeader';
import { LiveState } from './LiveState';
import { isOld, isOutdated } from './live';
import { useHomePage } from './useHomePage';
import { WeatherView } from './WeatherView';

type Home = ReturnType<typeof useHomePage>;

/** Loaded separately, because the set-up of devices is large and few houses need it. */
const NoNetworkCard = lazy(async () => ({
  default: (await keepLoading(() => import('@/domain/device/setup/NoNetworkCard'))).NoNetworkCard,
}));

/**
 * Until the weather of another house is known, the sun of a former one tells whether it is night, if they share a
 * time zone.
 */
function useSun({ memory: { sun }, timezone }: Home): SunTimes | undefined {
  const suns = useRef(new Map<string | undefined, SunTimes>()).current;
  if (sun) suns.set(timezone, sun);
  return suns.get(timezone);
}

/** Home: shows at a glance whether everything is well at the house. */
export function HomePage() {
  const { appColor } = useUserInterfaceStyle();
  const home = useHomePage();
  const sun = useSun(home);
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <SkyView isNight={checkIsNight(sun, home.timezone)} />
      <SafeAreaTopView />
      {home.houseId === null ? <NoHouse whileLooking={<House {...home} />} /> : <House {...home} />}
      <FontSettingTipsView canOpen={useAppSelector(({ dialogConfig }) => dialogConfig.isOver)} />
    </View>
  );
}

function House(home: Home) {
  const { isDeleted, isNoDevice, memory, timezone, outage, isRefreshing, refresh } = home;
  return (
    <ScrollView
      contentContainerStyle={[styles.content, isNoDevice && styles.empty]}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <View>
        <HomeHeader />
        {!isDeleted && (
          <View style={styles.state}>
            <LiveState live={isNoDevice ? undefined : memory.live} timezone={timezone} outage={outage} />
            {!outage && <WeatherView weather={memory.weather} timezone={timezone} />}
          </View>
        )}
      </View>
      {isDeleted ? <HouseDeletedView /> : isNoDevice ? <NoDevice {...home} /> : <Energy {...home} />}
    </ScrollView>
  );
}

function NoDevice({ permission, outage }: Home) {
  // The button comes with the rights, and would move the rest.
  if (!permission && !outage) return null;
  const add = () => {
    addFirebaseLogEvent('house_begin_btn');
    navigateByRoot('AddLoggerGuidePage', { backTo: 'Home' });
  };
  const isAdding = permission?.isAddDeviceEnable;
  return <DeviceEmptyAddView onAdd={isAdding ? add : undefined} onLocal={wayTo('LocalControlTipsPage')} />;
}

function Energy({
  memory,
  extras,
  kind,
  timezone,
  outage,
  isShown,
  refresh,
  currencyName,
  turbo,
  subscribeResponse,
}: Home) {
  const { extrasTime: lastUpdateTime, isLoaded } = memory;
  const waiting = useAppSelector(({ device }) => device.deviceList.find(({ hasNoNetwork }) => hasNoNetwork));
  // A house that has never reported may have no devices.
  const live = memory.live?.lastUpdateTime || isLoaded ? memory.live : undefined;
  if (!live && outage) return <DefaultPageError tips={i18nt(outage)} onRefresh={refresh} />;
  const isCurrent = live && !isOutdated(live);
  return (
    <>
      {live && !live.lastUpdateTime && waiting && (
        <Suspense>
          <NoNetworkCard device={waiting} isNamed />
        </Suspense>
      )}
      <FlowDiagram
        rows={
          live ? getFlowRows({ kind, live, isCurrent, extras, areExtrasOld: isOld({ lastUpdateTime }) }) : []
        }
        updateTime={live?.lastUpdateTime}
        isLive={!live || !(outage || isOld(live))}
        isShown={isShown}
      />
      <DailyCards kind={live && kind} live={live} timezone={timezone} currency={currencyName} />
      <QuickRefreshBar
        // The cards above differ between houses, and would move it.
        state={live && kind ? turbo.quickRefreshState : null}
        onStartPress={turbo.start}
        onIlluPress={turbo.explain}
      />
      <QuickRefreshIlluView isVisible={turbo.isExplained} onClosePress={turbo.closeExplanation} />
      {getIsSupportDebug() && subscribeResponse ? (
        <SubText preset="caption">{subscribeResponse}</SubText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.m },
  content: { flexGrow: 1, padding: space.l, paddingTop: space.s, gap: space.m },
  /** As on the other tabs, which then show the same. */
  empty: { paddingBottom: space.xl },
});
