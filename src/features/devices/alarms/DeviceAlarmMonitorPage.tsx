import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { getLeastWidth } from '@/core/metrics';
import { useParams } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { getAlertStatusTabList, parseAlertLevel } from '@/domain/device/alarms/levels';
import type { HouseId } from '@/domain/house/model/records';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { UnderlineTabbar } from '@/ui/controls/UnderlineTabbar';
import { Icon } from '@/ui/icons/Icon';
import { type ControlFrame, measureControl } from '@/ui/overlays/OperationPopView';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { SubText } from '@/ui/text/SubText';
import { AlarmDevicePickerModalView } from './AlarmDevicePickerModalView';
import { AlarmLevelPickerModalView, getLevelTitle } from './AlarmLevelPickerModalView';
import { AlarmList } from './AlarmList';
import { type AlarmMonitorParams, getDeviceTitle } from './filter';
import { useAlarmMonitor } from './useAlarmMonitor';
import { useAlarmRight } from './useAlarmRight';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceAlarmMonitorPage: AlarmMonitorParams;
  }
}

/** Alarms of the last seven days. */
export function DeviceAlarmMonitorPage() {
  const params = useParams('DeviceAlarmMonitorPage');
  // Opening the page again, for instance from a second push notification, starts it afresh.
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  const { houseId, isAllowed, house } = useAlarmRight();
  const { no_card } = useAssets();
  if (houseId !== null && isAllowed)
    return <AlarmMonitor key={`${houseId} ${opening.count}`} houseId={houseId} opened={params} />;
  if (isAllowed !== false) return <AnswerPage answer={house}>{() => null}</AnswerPage>;
  return (
    <PageView isScrolling={false}>
      <NoCardView image={no_card} tips={i18nt('request_status_403')} />
    </PageView>
  );
}

const TABS = getAlertStatusTabList();

function AlarmMonitor({ houseId, opened }: { houseId: HouseId; opened: AlarmMonitorParams }) {
  const monitor = useAlarmMonitor(houseId, opened);
  const { filter, device, deviceList, changeTab, changeDevice, changeLevel } = monitor;
  const [picker, setPicker] = useState<{ name: 'device' | 'level' | null; topMargin: number }>({
    name: null,
    topMargin: 0,
  });
  const openPicker = (name: 'device' | 'level') => (frame: ControlFrame) =>
    setPicker({ name, topMargin: frame.pageY + frame.height + space.xs });
  const close = () => setPicker({ ...picker, name: null });
  const closeThen =
    <Picked,>(change: (picked: Picked) => void) =>
    (picked: Picked) => {
      close();
      change(picked);
    };
  return (
    <PageView isScrolling={false} style={styles.page}>
      <UnderlineTabbar
        tabs={TABS.map(({ label }) => i18nt(label))}
        selectedIndex={monitor.tab}
        onChangeIndex={changeTab}
      />
      <View style={styles.filters}>
        <FilterButton
          title={device.deviceId ? getDeviceTitle(device) : i18nt('device_alarm_monitor_2')}
          onPress={openPicker('device')}
        />
        <FilterButton title={getLevelTitle(parseAlertLevel(filter.level))} onPress={openPicker('level')} />
      </View>
      <AlarmList
        key={JSON.stringify(filter)}
        filter={filter}
        device={device}
        deviceList={deviceList}
        timeZone={monitor.shownZone}
      />
      <AlarmDevicePickerModalView
        visible={picker.name === 'device'}
        topMargin={picker.topMargin}
        deviceList={deviceList}
        selected={device}
        onItemPress={closeThen(changeDevice)}
        onCancel={close}
      />
      <AlarmLevelPickerModalView
        visible={picker.name === 'level'}
        topMargin={picker.topMargin}
        level={filter.level}
        onItemPress={closeThen(changeLevel)}
        onCancel={close}
      />
    </PageView>
  );
}

/** Zero-width space: lets the serial number wrap to the next line if it does not fit after the name. */
const BREAK_BEFORE_NUMBER = '\u200B(';

/** Shows the current choice and opens the list of choices below itself. */
function FilterButton({ title, onPress }: { title: string; onPress(frame: ControlFrame): void }) {
  const { appColor } = useUserInterfaceStyle();
  const text = title.replace('(', BREAK_BEFORE_NUMBER);
  // With large type a serial number takes a whole line.
  const minWidth = getLeastWidth(14, text) + FRAME;
  return (
    <SubTouchableOpacity
      onPress={(event) => measureControl(event, onPress)}
      style={[styles.filter, { minWidth, backgroundColor: appColor.card_bg_1 }]}
    >
      <SubText preset="note" tone="strong" style={styles.title}>
        {text}
      </SubText>
      <Icon name="sppinerzhankai" size={ICON} color={appColor.text_body} />
    </SubTouchableOpacity>
  );
}

const ICON = 16;
/** Width of a filter without its text. */
const FRAME = ICON + space.xs + 2 * space.m;
const styles = StyleSheet.create({
  page: { padding: 0, gap: 0 },
  filters: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  filter: {
    flexGrow: 1,
    flexBasis: '40%',
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    borderRadius: radius.card,
  },
  title: { flex: 1, minWidth: 0 },
});
