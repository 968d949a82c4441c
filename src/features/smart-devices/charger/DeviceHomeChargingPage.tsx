import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { ChargingState } from '@/domain/device/model/statuses';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { Card, RowsCard } from '@/ui/page/Card';
import { HeaderFrame } from '@/ui/page/CommonHeaderView';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { ChargingPicture, type ChargingStateRow } from './ChargingPicture';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceHomeChargingPage: { device?: { deviceSn?: string | null } };
  }
}

const STATES: ChargingStateRow[] = Object.values(ChargingState);
const { NO_DATA_SHOW } = AppConfig;

/** Preview of a charger's home screen. No charger can be linked yet: the button goes through the states. */
export function DeviceHomeChargingPage() {
  const { device } = useParams('DeviceHomeChargingPage');
  const { appColor } = useUserInterfaceStyle();
  const [state, setState] = useState<ChargingStateRow>(ChargingState.CHARGING);
  const isCharging = state.key === ChargingState.CHARGING.key;
  const showNext = () => setState((shown) => STATES[(STATES.indexOf(shown) + 1) % STATES.length]!);
  return (
    <PageView
      header={
        <HeaderFrame title="充电桩" left={<NavigationBack />}>
          <SubText
            preset="caption"
            style={styles.middle}
          >{`SN: ${device?.deviceSn || NO_DATA_SHOW}`}</SubText>
        </HeaderFrame>
      }
    >
      <ChargingPicture state={state} />
      <SubText preset="title" style={styles.middle} color={isCharging ? appColor.c00B57E : undefined}>
        {i18nt(state.title)}
      </SubText>
      <SubmitButton
        icon={isCharging ? 'zanting' : 'kaishi'}
        title={isCharging ? '停止充电' : '开始充电'}
        onPress={showNext}
      />
      <View style={styles.cards}>
        <Card style={styles.card}>
          <SubText preset="note">本次充电量</SubText>
          <ValueText value={null} />
          <SubText preset="caption">{`开始充电时间: ${NO_DATA_SHOW}`}</SubText>
        </Card>
        <Card style={styles.card}>
          <SubText preset="note">今日充电量</SubText>
          <ValueText value={null} />
        </Card>
      </View>
      <RowsCard>
        {[
          <MenuCellView
            key="plan"
            leftIcon="chongdiandingshi"
            leftTitle="定时充电"
            onPress={() => navigateByRoot('ChargingPlanPage')}
          />,
          <MenuCellView
            key="records"
            leftIcon="chongdianjilu"
            leftTitle="充电记录"
            onPress={() => navigateByRoot('ChargingRecordPage')}
          />,
        ]}
      </RowsCard>
      <SubText preset="caption" style={styles.middle}>{`数据更新时间: ${NO_DATA_SHOW}`}</SubText>
    </PageView>
  );
}

const styles = StyleSheet.create({
  middle: { textAlign: 'center' },
  cards: { flexDirection: 'row', gap: space.m },
  card: { flex: 1, gap: space.xs },
});
