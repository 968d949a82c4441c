import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { type DeviceOperation, getDeviceOperations } from '@/domain/device/list/operations';
import { MeterConfigStatusType } from '@/domain/device/meter/model';
import {
  checkDeviceIsGateway,
  parseDeviceShownName,
  parseDeviceType,
} from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { DeviceHealthStatus, parseDeviceAndHealthStatus } from '@/domain/device/model/statuses';
import { DeviceStatusMark } from '@/domain/device/status/DeviceStatusMark';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

interface DeviceDetailListItemViewProps {
  device: DeviceListItem;
  /** Whether it starts open. */
  isExpand: boolean;
  onOperate(operation: DeviceOperation & { device: DeviceListItem }): void;
}

/** The device, completed with details that load when its card opens. */
function useMoreInfo(device: DeviceListItem, isOpen: boolean): DeviceListItem {
  const { deviceId, deviceSn, productId: productKey, deviceType } = device;
  const gatewaySn = device.gatewaySn || (checkDeviceIsGateway(deviceType) ? deviceSn : null);
  const { data } = useAnswer(
    isOpen && deviceId ? String(deviceId) : null,
    (ask) => ask(EffectActions.REQUEST_DEVICE_MORE_INFO, { deviceId, gatewaySn, productKey }),
    { isKept: true },
  );
  return {
    ...device,
    supportControl: data?.deviceCodeInfo?.supportControl ?? device.supportControl,
    gatewayCommunicationMode: data?.deviceConfigInfo?.communicationMode ?? device.gatewayCommunicationMode,
  };
}

/** A device's card. Open, it offers what the user may do with the device. */
export function DeviceDetailListItemView({ device, isExpand, onOperate }: DeviceDetailListItemViewProps) {
  const assets = useAssets();
  const permission = useAppSelector(({ house }) => house.permission);
  const [isOpen, setOpen] = useState(isExpand);
  const known = useMoreInfo(device, isOpen);
  const operations = getDeviceOperations(known, permission);
  const rename = operations.find(({ key }) => key === 'EditDevice');
  const { CONFIGURED, NONE } = MeterConfigStatusType;
  const { commStatus, healthStatus } = parseDeviceAndHealthStatus(device.deviceStatus, device.hasNoNetwork);
  const nameOf = ({ key, title }: DeviceOperation) =>
    i18nt(key === 'ConfigMeter' ? (device.config ? CONFIGURED : NONE).title : title);
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <SubImage
          source={assets[parseDeviceType(device.deviceType).icon]}
          resizeMode="contain"
          style={styles.picture}
        />
        <View style={styles.name}>
          <SubText preset="headline">{parseDeviceShownName(device)}</SubText>
          <View style={styles.state}>
            <DeviceStatusMark status={commStatus} />
            {healthStatus === DeviceHealthStatus.Fault && <DeviceStatusMark status={healthStatus} />}
          </View>
        </View>
        {rename && (
          <TouchableIconFont
            name="bianji3"
            size={20}
            label={i18nt(rename.title)}
            onPress={() => onOperate({ ...rename, device: known })}
          />
        )}
        <TouchableIconFont
          name={isOpen ? 'spinner1shouqi' : 'spinner1zhankai'}
          size={20}
          interval={0}
          label={labelled(
            i18nt(isOpen ? 'device_alarm_monitor_11' : 'device_alarm_monitor_10'),
            parseDeviceShownName(device),
          )}
          onPress={() => setOpen(!isOpen)}
        />
      </View>
      <HorizontalDivideLine />
      <Fact name={i18nt('device_detail_list_4')} value={device.deviceSn} />
      <Fact
        name={i18nt('device_detail_list_7')}
        value={device.gatewaySn || (checkDeviceIsGateway(device.deviceType) ? device.deviceSn : null)}
      />
      {isOpen && (
        <View style={styles.buttons}>
          {operations
            .filter((operation) => operation !== rename)
            .map((operation) => (
              <SubmitButton
                key={operation.key}
                preset={operation.key === 'DeleteDevice' ? 'textDanger' : 'secondary'}
                icon={operation.icon}
                title={nameOf(operation)}
                onPress={() => onOperate({ ...operation, device: known })}
                style={styles.button}
              />
            ))}
        </View>
      )}
    </Card>
  );
}

function Fact({ name, value }: { name: string; value: string | null }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubText preset="note">
      {labelled(name)}
      <SubText preset="note" color={appColor.text_headline} selectable>
        {value || AppConfig.NO_DATA_SHOW}
      </SubText>
    </SubText>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  picture: { width: 40, height: 40 },
  name: { flex: 1, gap: 2 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginTop: space.s },
  button: { flexGrow: 1, flexBasis: '45%' },
});
