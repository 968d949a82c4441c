import { useRef } from 'react';
import { View } from 'react-native';
import { HudUtil } from '../../../core/hud';
import {
  type NpsStatisticsHandle,
  NpsStatisticsModalView,
} from '../../../domain/account/NpsStatisticsModalView';
import { BatteryImage } from '../../../domain/device/home/BatteryImage';
import { DeviceSingleStatusView } from '../../../domain/device/home/DeviceSingleStatusView';
import { transformDeviceHomeInfo } from '../../../domain/device/transforms/deviceHome';
import { readDeviceDetail } from '../../../domain/device/transforms/records';
import { DeviceStatusView } from '../../../domain/device/views/DeviceStatusView';
import { SubmitButton } from '../../../ui/controls/buttons';
import { useAssets } from '../../../ui/pictures/assets';
import { EmptyAddView } from '../../../ui/states/EmptyAddView';
import { Part } from './Part';

const now = () => Math.floor(Date.now() / 1000);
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
const LEVELS = ['15', '60', '100', null];

/** What shows devices and no screen uses yet. */
export function DeviceCards() {
  const { battery_big_0: battery } = useAssets();
  const dialog = useRef<NpsStatisticsHandle>(null);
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
          onItemPress={(_, health) => HudUtil.showToast(health.value)}
        />
      </Part>
      <Part title="Batteries">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          {LEVELS.map((value) => (
            <BatteryImage key={value} width={60} source={battery} soc={{ value, isValid: value !== null }} />
          ))}
        </View>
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
