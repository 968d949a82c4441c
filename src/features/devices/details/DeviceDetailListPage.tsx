import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { space } from '@/core/theme/layout';
import { DeviceEditNameModalView } from '@/domain/device/list/DeviceEditNameModalView';
import { transformDeviceListMergeByCommStatus } from '@/domain/device/list/transforms';
import type { DeviceId } from '@/domain/device/model/records';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { useAppSelector } from '@/store/hooks';
import { SectionTitle } from '@/ui/page/Card';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { DevicesAge } from '../list/DevicesAge';
import { NoDevices } from '../list/NoDevices';
import { useDeviceOperations } from '../list/useDeviceOperations';
import { useFreshDevices } from '../list/useFreshDevices';
import { DeviceDetailListItemView } from './DeviceDetailListItemView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceDetailListPage: { deviceId?: DeviceId; deviceSn?: string | null };
  }
}

const { NORMAL, OFFLINE, INACTIVATED } = DeviceStatus;
const GROUPS: [status: string, title: TextKey][] = [
  [NORMAL.value, 'device_detail_label_1'],
  [OFFLINE.value, 'device_detail_label_2'],
  [INACTIVATED.value, 'device_detail_label_3'],
];

/** All devices of the house with their actions, online ones first. */
export function DeviceDetailListPage() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  return (
    <PageView
      isScrolling={false}
      style={{ padding: 0 }}
      header={<CommonHeaderView title={i18nt('device_detail_list_1')} />}
    >
      {houseId !== null && <Devices key={houseId} houseId={houseId} />}
    </PageView>
  );
}

function Devices({ houseId }: { houseId: DeviceId }) {
  const { deviceSn } = useParams('DeviceDetailListPage');
  const assets = useAssets();
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const groups = transformDeviceListMergeByCommStatus(deviceList);

  const { isFailed, load } = useFreshDevices(houseId);
  const { nameDialog, operate, rename } = useDeviceOperations(houseId, load, 'DeviceDetailListPage');

  const list = useRef<ScrollView>(null);
  const wanted = useRef<string | null | undefined>(deviceSn);
  /** Only once: later layouts must not scroll the list away under a finger. */
  const showWanted = (sn: string | null, y: number) => {
    if (!sn || sn !== wanted.current) return;
    wanted.current = null;
    list.current?.scrollTo({ y: y - space.l, animated: true });
  };
  return (
    <DevicesAge devices={deviceList} isOld={isFailed} onRetry={load}>
      <ScrollView ref={list} contentContainerStyle={styles.content}>
        {deviceList.length === 0 && (
          <NoDevices isFailed={isFailed} onRetry={load}>
            <NoCardView image={assets.no_card} tips={i18nt('no_device')} />
          </NoDevices>
        )}
        {GROUPS.flatMap(([status, title]) => {
          const devices = groups[status] ?? [];
          if (!devices.length) return [];
          return [
            <SectionTitle key={status}>
              {i18nt(isFailed && status === NORMAL.value ? 'device_list_1' : title)}
            </SectionTitle>,
            ...devices.map((device) => (
              <View
                key={`${device.deviceId} ${device.deviceSn}`}
                onLayout={({ nativeEvent }) => showWanted(device.deviceSn, nativeEvent.layout.y)}
              >
                <DeviceDetailListItemView
                  device={device}
                  isExpand={deviceList.length === 1}
                  onOperate={operate}
                />
              </View>
            )),
          ];
        })}
      </ScrollView>
      <DeviceEditNameModalView ref={nameDialog} onEdit={rename} />
    </DevicesAge>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: space.l, paddingBottom: space.xl, gap: space.m },
});
