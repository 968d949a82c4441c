import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Navigation } from '@/core/navigation/navigation';
import { handleDeviceHomePage } from '@/domain/device/home/routing';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';
import { useAppSelector } from '@/store/hooks';
import { useDeviceOperations } from './useDeviceOperations';
import { useDeviceSections } from './useDeviceSections';
import { useFreshDevices } from './useFreshDevices';

/** Device list of one house. Mount it anew for another house. */
export function useDevicePage(houseId: DeviceId) {
  const navigation = useNavigation<Navigation>();
  const isDeleted = useAppSelector(({ house }) => house.isDeleted);
  const permission = useAppSelector(({ house }) => house.permission);
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const [isRefreshing, setRefreshing] = useState(false);

  const { sections, toggle } = useDeviceSections(deviceList);

  const { isFailed, load } = useFreshDevices(houseId);
  // All requests always end, so the refresh does too.
  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };

  const operations = useDeviceOperations(houseId, load);
  const { menu } = operations;
  useFocusEffect(useCallback(() => menu.current?.hidden(), [menu]));

  const openDevice = useCallback(
    (device: DeviceListItem) => handleDeviceHomePage({ navigation, device }),
    [navigation],
  );

  return {
    isDeleted,
    permission,
    sections,
    toggle,
    isFailed,
    isRefreshing,
    refresh,
    openDevice,
    operations,
  };
}
