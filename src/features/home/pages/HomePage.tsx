import { ScrollView, StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { canOpen, navigateByRoot } from '../../../core/navigation';
import { getIsSupportDebug } from '../../../core/settings';
import { useUserInterfaceStyle } from '../../../core/theme';
import { useAssets } from '../../../ui/assets';
import { FontSettingTipsView } from '../../../ui/FontSettingTipsView';
import { DeviceEmptyAddView, HouseDeletedView, NoFamilyView } from '../../../ui/houseStates';
import { space } from '../../../ui/layout';
import { NoCardView } from '../../../ui/NoCardView';
import { PullRefresh } from '../../../ui/PullRefresh';
import { QuickRefreshBar } from '../../../ui/QuickRefreshBar';
import { QuickRefreshIlluView } from '../../../ui/QuickRefreshIlluView';
import { SkyView } from '../../../ui/SkyView';
import { SubText } from '../../../ui/SubText';
import { SafeAreaTopView } from '../../../ui/safeArea';
import { FlowDiagram } from '../flow/FlowDiagram';
import { getFlowRows } from '../flow/items';
import { isOld, isOutdated } from '../live';
import { DailyCards } from '../views/DailyCards';
import { HomeHeader } from '../views/HomeHeader';
import { LiveState } from '../views/LiveState';
import { WeatherView } from '../views/WeatherView';
import { useHomePage } from './useHomePage';

type Home = ReturnType<typeof useHomePage>;

/** Is all well at my house? */
export function HomePage() {
  const { appColor } = useUserInterfaceStyle();
  const home = useHomePage();
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <SkyView />
      <SafeAreaTopView />
      {home.houseId === null && home.firstHouse.search !== 'underWay' ? (
        <NoHouse {...home} />
      ) : (
        <House {...home} />
      )}
      <FontSettingTipsView />
    </View>
  );
}

const Unreachable = ({ onRetry }: { onRetry(): void }) => (
  <NoCardView
    image={useAssets().networkErrorImg}
    tips={i18nt('net_connect_failed_tips')}
    buttonText={i18nt('retry')}
    onButtonPress={onRetry}
  />
);

function NoHouse({ firstHouse: { search, findHouse } }: Home) {
  if (search === 'failed') return <Unreachable onRetry={findHouse} />;
  const start = () => navigateByRoot('AddHousePage', { isFromRegister: false });
  return (
    // Somebody may have shared a house meanwhile.
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={false} onRefresh={findHouse} />}
    >
      <NoFamilyView onStartPress={canOpen('AddHousePage') ? start : undefined} />
    </ScrollView>
  );
}

function House(home: Home) {
  const { isDeleted, isNoDevice, memory, isLost, isRefreshing, refresh } = home;
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<PullRefresh refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <View>
        <HomeHeader />
        {!isDeleted && (
          <View style={styles.state}>
            <LiveState
              live={isNoDevice ? undefined : memory.live}
              timezone={memory.timezone}
              isLost={isLost}
            />
            {!isLost && <WeatherView weather={memory.weather} />}
          </View>
        )}
      </View>
      {isDeleted ? <HouseDeletedView /> : isNoDevice ? <NoDevice {...home} /> : <Energy {...home} />}
    </ScrollView>
  );
}

function NoDevice({ permission }: Home) {
  const add = () => {
    addFirebaseLogEvent('house_begin_btn');
    navigateByRoot('AddLoggerGuidePage', { backTo: 'Home' });
  };
  const isAdding = permission?.isAddDeviceEnable && canOpen('AddLoggerGuidePage');
  return (
    <DeviceEmptyAddView
      onAdd={isAdding ? add : undefined}
      onLocal={canOpen('LocalControlTipsPage') ? () => navigateByRoot('LocalControlTipsPage') : undefined}
    />
  );
}

function Energy({ memory, isLost, isShown, refresh, currencyName, turbo, subscribeResponse }: Home) {
  const { kind, extras, timezone, isLoaded } = memory;
  // A house that has never reported may turn out to have no devices.
  const live = memory.live?.lastUpdateTime || isLoaded ? memory.live : undefined;
  if (!live && isLost) return <Unreachable onRetry={refresh} />;
  const isCurrent = live && !isOutdated(live);
  return (
    <>
      <FlowDiagram
        rows={live ? getFlowRows({ kind, live, extras, isCurrent }) : []}
        updateTime={live?.lastUpdateTime}
        isLive={!live || !(isLost || isOld(live))}
        isShown={isShown}
      />
      <DailyCards kind={live && kind} live={live} timezone={timezone} currency={currencyName} />
      <QuickRefreshBar
        state={turbo.quickRefreshState}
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
});
