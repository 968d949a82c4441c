import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { getDeviceTypeDesc } from '../../../domain/device/model/deviceTypes';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { Icon } from '../../../ui/icons/Icon';
import { Appear } from '../../../ui/motion/Appear';
import { FloatingCard } from '../../../ui/page/Card';
import { useAssets } from '../../../ui/pictures/assets';
import { SubImage } from '../../../ui/pictures/SubImage';
import { SubText } from '../../../ui/text/SubText';
import { ValueText } from '../../../ui/text/ValueText';
import type { LayoutDevicePopupInfo } from './devicePopup';

const or = (value?: string | number | null) =>
  value == null || value === '' ? AppConfig.NO_DATA_SHOW : value;

interface PopProps {
  deviceInfo: LayoutDevicePopupInfo;
  onClosePress(): void;
}

function PopCard({
  title,
  onClosePress,
  children,
}: {
  title: string;
  onClosePress(): void;
  children: ReactNode;
}) {
  return (
    <Appear>
      <FloatingCard style={styles.card}>
        <View style={styles.head}>
          <SubText preset="headline" style={styles.title}>
            {title}
          </SubText>
          <TouchableIconFont name="close1" label={i18nt('close')} size={20} onPress={onClosePress} />
        </View>
        {children}
      </FloatingCard>
    </Appear>
  );
}

/** What a module measures, and how it lies. */
export function PvModuleInfoPopView({ deviceInfo, onClosePress }: PopProps) {
  const { appColor } = useUserInterfaceStyle();
  const { digAngle, picAzimuth } = useAssets();
  const { parentDeviceType, parentDeviceSn, portNum, valueList, isOutputting, dip, azimuth } = deviceInfo;
  const parent = parentDeviceType ? getDeviceTypeDesc(parentDeviceType) : AppConfig.NO_DATA_SHOW;
  return (
    <PopCard title={`${parent} (${or(parentDeviceSn)})-PV${or(portNum)}`} onClosePress={onClosePress}>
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
    </PopCard>
  );
}

/** Which inverter it is, with the way to its own screen. */
export function InverterInfoPopView({
  deviceInfo,
  onClosePress,
  onDetailPress,
}: PopProps & { onDetailPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <PopCard title={`${or(deviceInfo.deviceName)} (${or(deviceInfo.deviceSn)})`} onClosePress={onClosePress}>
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
    </PopCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: space.xs, gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -space.m },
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
