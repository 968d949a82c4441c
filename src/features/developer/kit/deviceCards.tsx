/*
 * Feeds device components with made-up records and pictures, and answers most presses with a
 * toast. The single device takes the same path as a raw record: readDeviceDetail parses it and
 * transformDeviceHomeInfo prepares it for the view. The explanation of a mode is opened by state,
 * whereas the recommendation dialog is opened through its ref.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { type NpsStatisticsHandle, NpsStatisticsModalView } from '@/domain/account/NpsStatisticsModalView';
import { BatteryImage } from '@/domain/device/home/BatteryImage';
import { DeviceSingleStatusView } from '@/domain/device/home/DeviceSingleStatusView';
import { readDeviceDetail } from '@/domain/device/model/readRecords';
import { DeviceStatusView } from '@/domain/device/status/DeviceStatusView';
import { transformDeviceHomeInfo } from '@/domain/device/values/deviceHome';
import { MicroStorageWorkMode } from '@/domain/micro-storage/model';
import { MicroStorageModeInfoModalView } from '@/domain/micro-storage/views/MicroStorageModeInfoModalView';
import { SubmitButton } from '@/ui/controls/buttons';
import { useAssets } from '@/ui/pictures/assets';
import { LocalDynamicImages } from '@/ui/pictures/LocalDynamicImages';
import { EmptyAddView } from '@/ui/states/EmptyAddView';
import { Part } from './Part';

/**
 * Whole seconds, since Date.now counts milliseconds: 5999 becomes 5.
 */
const now = () => Math.floor(Date.now() / 1000);
/**
 * A function and not a constant, so that each render gives the device a fresh collection time.
 * Values are strings, and each is found by its storageName.
 */
const describe = () =>
  transformDeviceHomeInfo(
    readDeviceDetail({
      name: 'Roof south',
      deviceSn: '2304170118',
      type: 'INVERTER',
      deviceState: 1,
      timeZone: 'Europe/Berlin',
      collectionTime: now(),
      paramCategoryList: [
        {
          fieldList: [
            { storageName: 'Etdy_ge1', orgValue: '16.86' },
            { storageName: 'Et_ge0', orgValue: '34710' },
          ],
        },
      ],
    }),
  );
const { PERSONAL_USE } = MicroStorageWorkMode;
/**
 * "as const" keeps the exact numbers, so the names built from them, config_wifi_speed_1 to
 * config_wifi_speed_5, can be checked against the keys of the assets.
 */
const SPEEDS = [1, 2, 3, 4, 5] as const;
/**
 * The null stands for an unknown level and is passed with isValid false. The entries also serve as
 * keys, so each may occur once.
 */
const LEVELS = ['15', '60', '100', null];

/** Components about devices that no screen uses yet. */
export function DeviceCards() {
  const assets = useAssets();
  // Null until the dialog is mounted, so the button's call is optional.
  const dialog = useRef<NpsStatisticsHandle>(null);
  const [isModeOpen, setModeOpen] = useState(false);
  // Used for both cancelling and confirming, as nothing depends on the answer here.
  const closeMode = () => setModeOpen(false);
  // The second device in the list has no name and a collection time of 1, one second after the
  // epoch, to show an unnamed device with very old data. All batteries get the same picture, so
  // what differs between them comes from soc alone.
  return (
    <>
      <Part title="One device">
        <DeviceSingleStatusView
          device={describe()}
          onControlPress={() => HudUtil.showToast('Remote control')}
        />
      </Part>
      <Part title="States of devices">
        <DeviceStatusView
          deviceList={[
            { deviceSn: '1', deviceName: 'Roof south', deviceStatus: 1, collectionTime: now() },
            { deviceSn: '2', deviceType: 5, deviceStatus: 3, collectionTime: 1 },
          ]}
          onItemPress={(_, health) => HudUtil.showToast(health?.value ?? '')}
        />
      </Part>
      <Part title="Batteries">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          {LEVELS.map((value) => (
            <BatteryImage
              key={value}
              width={60}
              source={assets.battery_big_0}
              soc={{ value, isValid: value !== null }}
            />
          ))}
        </View>
      </Part>
      <Part title="Pictures in turn">
        <LocalDynamicImages
          sourceList={SPEEDS.map((step) => assets[`config_wifi_speed_${step}`])}
          duration={2500}
          resizeMode="contain"
          style={{ width: '100%', height: 100 }}
        />
      </Part>
      <Part title="How a battery unit runs">
        <SubmitButton title="Explain" preset="secondary" onPress={() => setModeOpen(true)} />
        <MicroStorageModeInfoModalView
          visible={isModeOpen}
          title={i18nt(PERSONAL_USE.title)}
          content={i18nt(PERSONAL_USE.desc)}
          imageKey="energyModePersonalUse"
          onCancelPress={closeMode}
          onCofirmPress={closeMode}
        />
      </Part>
      <Part title="Nothing there yet">
        <EmptyAddView
          title="No charger"
          content="Add the charger of your car."
          addText="Add"
          onAdd={() => HudUtil.showToast('Add')}
        />
      </Part>
      <Part title="Recommendation">
        <SubmitButton title="Ask" onPress={() => dialog.current?.showView()} />
        <NpsStatisticsModalView
          ref={dialog}
          onSend={(score, text) => HudUtil.showToast(`${score} ${text}`)}
        />
      </Part>
    </>
  );
}
