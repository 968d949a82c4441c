import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Navigation } from '../../../core/navigation/navigation';
import { useOnShow } from '../../../core/useOnShow';
import { refreshHouseDevices } from '../../../domain/device/actions';
import type { DeviceId, DeviceListItem } from '../../../domain/device/model/records';
import { handleDeviceHomePage } from '../../../domain/device/routing';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { useDeviceOperations } from './useDeviceOperations';
import { useDeviceSections } from './useDeviceSections';

/** The devices of one house: the page begins anew with another one. */
export function useDevicePage(houseId: DeviceId) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  const isDeleted = useAppSelector(({ house }) => house.isDeleted);
  const permission = useAppSelector(({ house }) => house.permission);
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const isGettingDevice = useAppSelector(({ device }) => device.isGettingDevice);
  const [isFailed, setFailed] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);

  const { sections, toggle } = useDeviceSections(deviceList);

  const load = useCallback(async () => {
    const answer = await dispatch(refreshHouseDevices(houseId));
    setFailed(answer.isFailed);
  }, [dispatch, houseId]);
  // Every question ends, whatever becomes of it, and so does the pull.
  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };

  const operations = useDeviceOperations(houseId, load);
  const { menu } = operations;
  useFocusEffect(useCallback(() => menu.current?.hidden(), [menu]));
  useOnShow(load);

  const openDevice = useCallback(
    (device: DeviceListItem) => handleDeviceHomePage({ navigation, device }),
    [navigation],
  );

  return {
    isDeleted,
    permission,
    sections,
    toggle,
    isLoading: isGettingDevice,
    isFailed,
    isRefreshing,
    refresh,
    openDevice,
    operations,
  };
}
