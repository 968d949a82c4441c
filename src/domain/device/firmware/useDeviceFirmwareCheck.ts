import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { silent } from '@/net/client';
import { type Asker, useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { checkDeviceBrandIsBrimwick } from '../model/brands';
import { parseDeviceShownName, parseDeviceType } from '../model/deviceTypes';
import type { DeviceListItem } from '../model/records';
import { type DeviceFirmwareVersion, FirmwareUpgradeState } from './model';
import {
  checkIsShowFirmwareUpgradeByLocal4List,
  parseDeviceFirmwareVersionKey,
  parseDeviceKeyBySnAndType,
  saveDeviceFirmwareVersionByLocal4List,
} from './shownFirmware';
import { joinDeviceVersions } from './transforms';

type Device = Partial<DeviceListItem>;

/** Offers each version until people answer, and never again for this device. */
async function offerOnce(device: Device, isHere: () => boolean, news: DeviceFirmwareVersion[]) {
  // Screens pass the type as a number or as a name.
  const deviceKey = parseDeviceKeyBySnAndType(device.deviceSn ?? '', parseDeviceType(device.deviceType).type);
  const versionKeys = news.map(parseDeviceFirmwareVersionKey);
  const isDue = await checkIsShowFirmwareUpgradeByLocal4List(deviceKey, versionKeys);
  if (!isDue || !isHere()) return false;
  const isWanted = await HudUtil.ask({
    title: i18nt('device_micro_storage_77'),
    message: i18nt('firmware_upgrade_tips_1'),
    cancelText: i18nt('device_config_network_check_10'),
    confirmText: i18nt('firmware_upgrade_tips_2'),
  });
  void saveDeviceFirmwareVersionByLocal4List(deviceKey, versionKeys);
  return isWanted;
}

const { PREPARING, DOWNLOADING, UPGRADING } = FirmwareUpgradeState;
const RUNNING: number[] = [PREPARING, DOWNLOADING, UPGRADING];
const refused = new Set<string>();
/**
 * Offers each version until people refuse it or it is being installed. After a restart they are asked again, since
 * nothing else leads to the firmware of these devices.
 */
async function offerPartner(ask: Asker, device: Device, isHere: () => boolean, news: DeviceFirmwareVersion) {
  const key = `${device.deviceSn} ${news.newestVersion}`;
  if (refused.has(key)) return false;
  const asked = { deviceIdList: [device.deviceId, device.parentId], ...silent };
  const orders = await ask(EffectActions.REQUEST_DEVICE_MULTI_FIRMWARE_UPGRADE_STATE, asked);
  if (!orders || !isHere()) return false;
  if (orders.isSuccess && Object.values(orders.data).some(({ state }) => RUNNING.includes(state)))
    return false;
  const isWanted = await HudUtil.ask({
    title: i18nt('device_micro_storage_77'),
    message: interpolate(i18nt('device_micro_storage_78'), news.newestVersion),
    confirmText: i18nt('upgrade'),
  });
  if (!isWanted) refused.add(key);
  return isWanted;
}

/**
 * Looks for new firmware when a device's screen opens and whenever `checkDeviceFirmwareVersion` is called, if the
 * user may edit the device.
 */
export function useDeviceFirmwareCheck(device: Device) {
  const { deviceId, deviceSn, parentId, gatewaySn, brand } = device;
  const navigation = useNavigation();
  const isAllowed =
    useAppSelector(({ house }) => house.permission?.isEditDeviceEnable) &&
    AppConfig.IS_NEED_DEVICE_FIRMWARE_UPGRADE;
  const isPartner = checkDeviceBrandIsBrimwick({ type: brand });
  const { data, retry, renew } = useAnswer(
    isAllowed && deviceId ? `${deviceId} ${parentId}` : null,
    (ask) =>
      ask(EffectActions.REQUEST_DEVICE_FIRMWARE_VERSION, {
        deviceIdList: isPartner ? [deviceId, parentId] : [deviceId],
      }),
    { isKept: true },
  );
  const { allVersionList, newVersionList } = useMemo(() => joinDeviceVersions(data ?? {}), [data]);
  /** The versions that the user has gone to install. */
  const [taken, setTaken] = useState(newVersionList);

  // After the upgrade page only the red dot has to be updated: the offer was already made.
  const isComingBack = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isComingBack.current) renew();
    }, [renew]),
  );

  const openUpgrade = (news: DeviceFirmwareVersion[] = []) => {
    if (!deviceId) return;
    isComingBack.current = true;
    navigateByRoot('DeviceFirmwareUpgradePage', {
      deviceInfo: { ...device, deviceId, firmwareVersion: news[0], firmwareVersionList: news },
    });
  };

  const ask = useAsk(deviceId);
  const isHere = () => navigation.isFocused();
  const offer = async () => {
    const [first] = newVersionList;
    if (!first || !isAllowed) return;
    if (!isPartner) {
      if (await offerOnce(device, isHere, newVersionList)) openUpgrade(newVersionList);
    } else if (await offerPartner(ask, device, isHere, first)) {
      setTaken(newVersionList);
      const logger = {
        title: i18nt('device_type_18'),
        deviceId: parentId ?? null,
        deviceSn: gatewaySn ?? null,
      };
      const own = {
        title: parseDeviceShownName(device),
        deviceId: deviceId ?? null,
        deviceSn: deviceSn ?? null,
      };
      navigateByRoot('DeviceVersionPage', { deviceList: [logger, own] });
    }
  };
  const latestOffer = useRef(offer);
  latestOffer.current = offer;
  /** While people have not answered yet, another check must not ask them again. */
  const isOffering = useRef(false);
  useEffect(() => {
    if (isComingBack.current) isComingBack.current = false;
    else if (newVersionList.length && !isOffering.current) {
      isOffering.current = true;
      void latestOffer.current().finally(() => {
        isOffering.current = false;
      });
    }
  }, [newVersionList]);

  return {
    checkDeviceFirmwareVersion: retry,
    hasNewVersion: newVersionList.length > 0 && taken !== newVersionList,
    /** Undefined if the service names no firmware. Until it answers, the row keeps its place. */
    onFirmwareUpgradePress:
      isAllowed && (!data || allVersionList.length > 0) ? () => openUpgrade() : undefined,
  };
}
