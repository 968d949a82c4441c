import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { UnitType, unitConvert } from '@/core/values/units';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceDetailInfo } from '@/domain/device/model/records';
import { transformFieldListData } from '@/domain/device/socket/transforms';
import { readLive } from '@/domain/micro-storage/home/values';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

interface DeviceSocketListModalViewProps {
  visible: boolean;
  /** Updated with every new value. */
  sockets: DeviceDetailInfo[];
  onClose(): void;
}

const nameOf = (socket?: DeviceDetailInfo) =>
  parseDeviceShownName({ deviceName: socket?.name, deviceType: socket?.type });

/** Lists the power of each socket that is linked to a battery unit. */
export const DeviceSocketListModalView = ({ visible, sockets, onClose }: DeviceSocketListModalViewProps) => (
  <CoverModalView visible={visible} position={ModalViewPostion.Center} onCancel={onClose}>
    <View style={styles.frame}>
      <DialogCard title={nameOf(sockets[0])} buttons={[{ title: i18nt('member_i_know'), onPress: onClose }]}>
        {sockets.map((socket) => (
          <SocketRow key={socket.deviceId} socket={socket} />
        ))}
      </DialogCard>
    </View>
  </CoverModalView>
);

function SocketRow({ socket }: { socket: DeviceDetailInfo }) {
  const { appColor } = useUserInterfaceStyle();
  const { ic_ms_socket } = useAssets();
  const { usePower } = transformFieldListData(readLive(socket));
  return (
    <View style={styles.row}>
      <SubImage source={ic_ms_socket} style={styles.picture} resizeMode="contain" />
      <View style={styles.texts}>
        <SubText>{nameOf(socket)}</SubText>
        <SubText preset="caption" tone="quiet">
          {socket.deviceSn || AppConfig.NO_DATA_SHOW}
        </SubText>
      </View>
      <View style={[styles.power, { backgroundColor: appColor.background_default }]}>
        <ValueText
          preset="figureSmall"
          value={usePower === null ? null : unitConvert({ value: usePower, type: UnitType.POWER })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingHorizontal: space.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.s },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: space.xs },
  power: {
    borderRadius: radius.round,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
  },
});
