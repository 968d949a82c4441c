import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { getDeviceTypeDesc } from '@/domain/device/model/deviceTypes';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { DetailsCard } from '@/ui/page/DetailsCard';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import type { LayoutDevicePopupInfo } from './devicePopup';

const or = (value?: string | number | null) =>
  value == null || value === '' ? AppConfig.NO_DATA_SHOW : value;

interface PopProps {
  deviceInfo: LayoutDevicePopupInfo;
  onClosePress(): void;
}

/** A module's measurements and angles. */
export function PvModuleInfoPopView({ deviceInfo, onClosePress }: PopProps) {
  const { appColor } = useUserInterfaceStyle();
  const { digAngle, picAzimuth } = useAssets();
  const { parentDeviceType, parentDeviceSn, portNum, valueList, isOutputting, dip, azimuth } = deviceInfo;
  const parent = parentDeviceType ? getDeviceTypeDesc(parentDeviceType) : AppConfig.NO_DATA_SHOW;
  return (
    <DetailsCard title={`${parent} (${or(parentDeviceSn)})-PV${or(portNum)}`} onClose={onClosePress}>
      <View style={styles.values}>
        {valueList.map(({ title, value, unit }, index) => (
          <View key={title}>
            <SubText preset="note" tone="quiet">
              {title}
            </SubText>
            <ValueText value={{ value, unit }} preset={index ? 'figureSmall' : 'figure'} />
          </View>
        ))}
      </View>
      <View style={styles.foot}>
        {isOutputting !== undefined && (
          <View style={styles.state} aria-label={i18nt('system_layout_state')}>
            <View
              style={[
                styles.dot,
                { backgroundColor: isOutputting ? appColor.status_success : appColor.status_off },
              ]}
            />
            <SubText preset="note">
              {i18nt(
                isOutputting
                  ? 'system_layout_device_status_outputing'
                  : 'system_layout_device_status_stop_output',
              )}
            </SubText>
          </View>
        )}
        <View style={styles.angles}>
          <SubImage source={digAngle} style={styles.sign} />
          <SubText preset="note">{`${or(dip)}°`}</SubText>
          <SubImage source={picAzimuth} style={styles.sign} />
          <SubText preset="note">{`${or(azimuth)}°`}</SubText>
        </View>
      </View>
    </DetailsCard>
  );
}

/** An inverter's name, with a link to its own screen. */
export function InverterInfoPopView({
  deviceInfo,
  onClosePress,
  onDetailPress,
}: PopProps & { onDetailPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <DetailsCard title={`${or(deviceInfo.deviceName)} (${or(deviceInfo.deviceSn)})`} onClose={onClosePress}>
      {onDetailPress && (
        <SubTouchableOpacity
          onPress={() => {
            onDetailPress();
            onClosePress();
          }}
          style={styles.details}
        >
          <SubText style={styles.title}>{i18nt('system_layout_page5')}</SubText>
          <Icon name="right-into" size={18} color={appColor.text_supplementary} />
        </SubTouchableOpacity>
      )}
    </DetailsCard>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  values: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: space.m,
  },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  state: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 8, height: 8, borderRadius: 4 },
  angles: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginLeft: 'auto' },
  sign: { width: 18, height: 18 },
  details: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_SIZE },
});
