import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { isSame } from '@/core/values/json';
import { DeviceType, parseDeviceTypeDesc } from '@/domain/device/model/deviceTypes';
import { DeviceStatus, parseDeviceStatus } from '@/domain/device/model/statuses';
import { DeviceStatusMark } from '@/domain/device/status/DeviceStatusMark';
import { CurrentHouseView } from '@/domain/house/current/CurrentHouseView';
import type { HouseId } from '@/domain/house/model/records';
import { fetchPlantCommunication } from '@/domain/house/networking/api';
import { silent } from '@/net/client';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { RowsCard, SectionTitle } from '@/ui/page/Card';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { getTopologyRows, type TopologyRow, toggleBranch } from './rows';

/** Shows how each device is connected to the cloud, directly or through others. */
export const FamilyDeviceTopologyPage = () => (
  <CurrentHouseView>{(houseId) => <Topology houseId={houseId} />}</CurrentHouseView>
);

function Topology({ houseId }: { houseId: HouseId }) {
  const houseName = useAppSelector(({ house }) => house.houseName);
  const answer = useAnswer(`${houseId}`, () =>
    fetchPlantCommunication({ stationId: houseId, deviceType: DeviceType.COLLECTOR.key, ...silent }),
  );
  const [folded, setFolded] = useState<ReadonlySet<string>>(new Set());
  return (
    <AnswerPage answer={answer}>
      {(roots) => (
        <>
          <SectionTitle>{houseName}</SectionTitle>
          {roots.length ? (
            roots.map((root) => (
              <RowsCard key={root.deviceId}>
                {getTopologyRows([root], folded).map((row) => (
                  <Device key={row.key} row={row} onPress={() => setFolded(toggleBranch(row, folded))} />
                ))}
              </RowsCard>
            ))
          ) : (
            <DefaultPageEmpty />
          )}
        </>
      )}
    </AnswerPage>
  );
}

function Device({ row, onPress }: { row: TopologyRow; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { node, level, isBranch, isFolded } = row;
  const hasNoNetwork = useAppSelector(({ device }) =>
    device.deviceList.some((each) => each.hasNoNetwork && isSame(each.deviceId, node.deviceId)),
  );
  return (
    <SubTouchableOpacity
      disabled={!isBranch}
      role={isBranch ? 'button' : 'none'}
      aria-expanded={isBranch ? !isFolded : undefined}
      onPress={onPress}
      style={[styles.row, { paddingLeft: space.l * (level + 1) }]}
    >
      <View style={styles.arrow}>
        {isBranch && (
          <Icon
            name={isFolded ? 'huisejiantou1' : 'spinner-xia'}
            size={18}
            color={appColor.text_supplementary}
          />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.name}>
          <SubText style={styles.title}>{parseDeviceTypeDesc(node.deviceType)}</SubText>
          <DeviceStatusMark
            status={hasNoNetwork ? DeviceStatus.NO_NETWORK : parseDeviceStatus(node.deviceState)}
          />
        </View>
        <SubText preset="caption" numberOfLines={1} ellipsizeMode="middle" shouldShowPlaceholder>
          {node.deviceSn}
        </SubText>
      </View>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH_SIZE + space.l,
    paddingRight: space.l,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  arrow: { width: 20 },
  texts: { flex: 1, gap: space.xs },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  title: { flexGrow: 1, flexShrink: 1 },
});
