import { StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { NoHouse } from '@/domain/account/NoHouse';
import { DeviceEditNameModalView } from '@/domain/device/list/DeviceEditNameModalView';
import type { DeviceId } from '@/domain/device/model/records';
import { DeviceEmptyAddView, HouseDeletedView } from '@/domain/house/current/houseStates';
import { TabHeader } from '@/domain/house/current/TabHeader';
import { useAppSelector } from '@/store/hooks';
import { SubmitButton } from '@/ui/controls/buttons';
import { OperationPopView } from '@/ui/overlays/OperationPopView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { DeviceSections } from './DeviceSections';
import { NoDevices } from './NoDevices';
import { useDevicePage } from './useDevicePage';

/** Devices of the current house, grouped by type. */
export function DevicePage() {
  const { appColor } = useUserInterfaceStyle();
  const houseId = useAppSelector(({ house }) => house.houseId);
  return (
    <View style={[styles.page, { backgroundColor: appColor.background_default }]}>
      <SafeAreaTopView />
      <TabHeader title={i18nt('device_manage')} />
      {houseId === null ? <NoHouse /> : <HouseDevices key={houseId} houseId={houseId} />}
    </View>
  );
}

const openLocalMode = () => {
  addFirebaseLogEvent('device_connect_text');
  navigateByRoot('LocalControlTipsPage');
};
const addDevice = () => {
  addFirebaseLogEvent('device_begin1_btn');
  navigateByRoot('AddLoggerGuidePage', { backTo: 'Device' });
};

function HouseDevices({ houseId }: { houseId: DeviceId }) {
  const page = useDevicePage(houseId);
  const { sections, permission, operations } = page;
  if (page.isDeleted) return <HouseDeletedView />;
  return (
    <>
      <DeviceSections
        sections={sections}
        isOld={page.isFailed}
        onRetry={page.refresh}
        permission={permission}
        onTogglePress={page.toggle}
        onItemPress={page.openDevice}
        onMorePress={operations.openMenu}
        refreshControl={<PullRefresh refreshing={page.isRefreshing} onRefresh={page.refresh} />}
        ListEmptyComponent={<NoDevicesYet {...page} />}
        ListFooterComponent={sections.length > 0 ? <LocalModeLink /> : null}
      />
      <DeviceEditNameModalView ref={operations.nameDialog} onEdit={operations.rename} />
      <OperationPopView ref={operations.menu} onPress={operations.operate} />
    </>
  );
}

function NoDevicesYet({ isFailed, refresh, permission }: ReturnType<typeof useDevicePage>) {
  const canAdd = permission?.isAddDeviceEnable;
  return (
    <NoDevices isFailed={isFailed} onRetry={refresh}>
      <DeviceEmptyAddView onLocal={openLocalMode} onAdd={canAdd ? addDevice : undefined} />
    </NoDevices>
  );
}

const LocalModeLink = () => (
  <SubmitButton
    preset="text"
    icon="control"
    title={i18nt('local_mode_tite')}
    onPress={openLocalMode}
    style={styles.local}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  local: { marginTop: space.m },
});
