import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { setDeviceNewAddedList } from '@/domain/device/list/slice';
import { checkDeviceIsCanMeterConfig } from '@/domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';
import { useWays } from '@/domain/house/current/rights';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SubmitButton } from '@/ui/controls/buttons';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { type DeviceNewAddedHandle, DeviceNewAddedModalView } from './DeviceNewAddedModalView';
import { DeviceSections } from './DeviceSections';
import { NoDevices } from './NoDevices';
import { useDeviceSections } from './useDeviceSections';
import { useFreshDevices } from './useFreshDevices';

const openDetails = ({ deviceId, deviceSn }: DeviceListItem) =>
  deviceId && navigateByRoot('DeviceDetailListPage', { deviceId, deviceSn });
const noMenu = () => {};

/** Reports newly found devices while the page is in front. */
function NewDevices() {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const canEdit = Boolean(useAppSelector(({ house }) => house.permission?.isEditDeviceEnable));
  const found = useAppSelector(({ device }) => device.deviceNewAddedList);
  const sheet = useRef<DeviceNewAddedHandle>(null);
  const isShown = useIsFocused() && found.length > 0;
  useEffect(() => {
    if (isShown) sheet.current?.show();
    else sheet.current?.dismiss();
  }, [isShown]);

  const forget = () => dispatch(setDeviceNewAddedList([]));
  const configure = (device: DeviceListItem | undefined) => {
    forget();
    if (!canEdit || !device?.deviceId || !checkDeviceIsCanMeterConfig(device.deviceType)) return;
    const { deviceId, deviceSn, deviceName, brand } = device;
    if (houseId === null) return;
    navigateByRoot('MeterConfigPage', {
      houseId,
      deviceId,
      deviceSn,
      deviceName,
      deviceBrand: { type: brand },
    });
  };
  return (
    <DeviceNewAddedModalView
      ref={sheet}
      editDeviceEnable={canEdit}
      deviceList={found}
      onPress={configure}
      onCancel={forget}
    />
  );
}

/** All devices of the current house, with all groups expanded. */
export function DeviceListPage() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const add = useWays()('AddLoggerGuidePage', { backTo: 'DeviceListPage' });
  return (
    <PageView
      isScrolling={false}
      style={{ padding: 0 }}
      header={<CommonHeaderView title={i18nt('device_list_1')} />}
      footer={add && <SubmitButton icon="tianjiablack" title={i18nt('device_list_2')} onPress={add} />}
    >
      {houseId !== null && <Devices key={houseId} houseId={houseId} />}
      <NewDevices />
    </PageView>
  );
}

function Devices({ houseId }: { houseId: DeviceId }) {
  const assets = useAssets();
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const { sections, toggle } = useDeviceSections(deviceList, true);
  const { isFailed, load } = useFreshDevices(houseId);
  return (
    <DeviceSections
      sections={sections}
      isOld={isFailed}
      onRetry={load}
      permission={null}
      onTogglePress={toggle}
      onItemPress={openDetails}
      onMorePress={noMenu}
      ListEmptyComponent={
        <NoDevices isFailed={isFailed} onRetry={load}>
          <NoCardView image={assets.no_card} tips={i18nt('no_device')} />
        </NoDevices>
      }
    />
  );
}
