import { StyleSheet, View } from 'react-native';
import { AlertButtonType } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { UnitType, unitConvert } from '@/core/values/units';
import { useWayToAlarms } from '@/domain/device/alarms/useWayToAlarms';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { getMeterStatistics } from '@/domain/device/statistics/meter';
import { DeviceHomeHealthView } from '@/domain/device/status/DeviceHomeHealthView';
import { AlertView } from '@/ui/overlays/AlertView';
import { Frame } from '@/ui/overlays/FrameHost';
import { Card } from '@/ui/page/Card';
import { useCover } from '@/ui/page/Covered';
import { goBack } from '@/ui/page/NavigationBack';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { SmartDeviceHomeView } from '../home/SmartDeviceHomeView';
import { TodayPowerChart } from '../home/TodayPowerChart';
import { ValueCards } from '../home/ValueCards';
import { MeterPhaseInfoView } from './MeterPhaseInfoView';
import { SmartMeterInfoView } from './SmartMeterInfoView';
import { useDeviceSmartMeterHooks } from './useDeviceSmartMeterHooks';

const GRID_POWER = getMeterStatistics().cards[0]!.powers[0]!;
const PHASES = [
  ['meter_config_21', 'A'],
  ['meter_config_22', 'B'],
  ['meter_config_23', 'C'],
] as const;

/** Shows the direction and size of the power at the grid, and the energies of the day. */
export function DeviceHomeSmartMeterPage() {
  const page = useDeviceSmartMeterHooks();
  const { home, device, deviceId, diagramInfo, dayElecValue, isThreePhaseMeter, directions } = page;
  const onAlarmPress = useWayToAlarms({ ...device, deviceId });
  const { ENERGY, POWER } = UnitType;
  return (
    <View style={styles.page}>
      <SmartDeviceHomeView
        home={home}
        device={device}
        orders={diagramInfo}
        lastUpdate={page.lastUpdate}
        gotoChart={page.gotoChart}
        gotoSetting={page.gotoSetting}
        picture={
          <View>
            <DeviceHomeHealthView healthStatus={home.status.healthStatus} onAlarmPress={onAlarmPress} />
            <SmartMeterInfoView isThreePhaseMeter={isThreePhaseMeter} directions={directions} />
          </View>
        }
      >
        <Card style={styles.grid}>
          <SubText preset="headline" style={styles.grow}>
            {i18nt('report_wire_power')}
          </SubText>
          <ValueText value={unitConvert({ value: diagramInfo.gridPower, type: POWER })} />
        </Card>
        <ValueCards
          readings={[
            { title: 'daily_purchased_electricity', value: dayElecValue.dayElecBuyValue, type: ENERGY },
            { title: 'daily_grid_connection_volume', value: dayElecValue.dayElecSellValue, type: ENERGY },
          ]}
        />
        {isThreePhaseMeter &&
          PHASES.map(([title, phase]) => (
            <MeterPhaseInfoView
              key={phase}
              title={title}
              power={diagramInfo[`phase${phase}GridPower`]}
              buy={dayElecValue[`phase${phase}DayElecBuyValue`]}
              sell={dayElecValue[`phase${phase}DayElecSellValue`]}
              current={diagramInfo[`phase${phase}Current`]}
              voltage={diagramInfo[`phase${phase}Voltage`]}
            />
          ))}
        <TodayPowerChart
          deviceId={deviceId}
          value={GRID_POWER}
          timezone={home.timezone}
          revision={home.revision}
        />
      </SmartDeviceHomeView>
      {page.gotoConfig && !page.isConfiged && home.status.commStatus.key !== DeviceStatus.INACTIVATED.key && (
        <ClampsQuestion onSettingsPress={page.gotoConfig} />
      )}
    </View>
  );
}

/**
 * Shown until the clamps are configured, because the values mean nothing before that. People configure them or
 * go back.
 */
function ClampsQuestion({ onSettingsPress }: { onSettingsPress(): void }) {
  useCover(true, goBack);
  return (
    <Frame>
      <AlertView
        content={{
          message: i18nt('meter_config_tips'),
          actionList: [
            { title: i18nt('cancel'), type: AlertButtonType.CANCEL, onPress: goBack },
            { title: i18nt('settings'), type: AlertButtonType.CONFIRM, onPress: onSettingsPress },
          ],
        }}
      />
    </Frame>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  grid: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 12 },
  grow: { flexGrow: 1 },
});
