import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { FirmwareUpgradeState } from '@/domain/device/firmware/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { CommonLoadingView } from '@/ui/states/loading';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import type { FirmwareRow } from './rows';
import { useDeviceFirmwareVersion } from './useDeviceFirmwareVersion';

/** The firmware of a device and its logger, to upgrade over the air one part at a time. */
export function DeviceVersionPage() {
  const { firmware, busyFirmware, step, upgradeDevice } = useDeviceFirmwareVersion();
  return (
    <AnswerPage answer={firmware}>
      {(rows) =>
        rows.length ? (
          rows.map((row) => (
            <FirmwareCard
              key={`${row.deviceId} ${row.versionId}`}
              row={row}
              step={busyFirmware && isSamePart(row, busyFirmware) ? step : null}
              canUpgrade={!busyFirmware && Boolean(row.newestVersion)}
              onUpgradePress={() => upgradeDevice(row)}
            />
          ))
        ) : (
          <DefaultPageEmpty />
        )
      }
    </AnswerPage>
  );
}

const isSamePart = (a: FirmwareRow, b: FirmwareRow) =>
  a.deviceId === b.deviceId && a.versionId === b.versionId;

const { PREPARING, DOWNLOADING, UPGRADING } = FirmwareUpgradeState;
const STEPS: Partial<Record<number, TextKey>> = {
  [PREPARING]: 'upgrade_step_0',
  [DOWNLOADING]: 'upgrade_step_0',
  [UPGRADING]: 'upgrade_step_1',
};

interface FirmwareCardProps {
  row: FirmwareRow;
  /** Step of the running upgrade, if any. */
  step: number | null;
  canUpgrade: boolean;
  onUpgradePress(): void;
}

function FirmwareCard({ row, step, canUpgrade, onUpgradePress }: FirmwareCardProps) {
  const { title, categoryName, currentVersion, newestVersion, categoryRemark } = row;
  const stepText = step === null ? undefined : STEPS[step];
  return (
    <Card style={styles.card}>
      <View>
        <SubText preset="headline">{categoryName || title}</SubText>
        {categoryName && title ? <SubText preset="note">{title}</SubText> : null}
      </View>
      <View style={styles.row}>
        <Version title="version_newest" version={newestVersion} />
        {step === null && <Version title="version_current" version={currentVersion} />}
      </View>
      {step === null ? (
        <SubmitButton
          preset={newestVersion && newestVersion !== currentVersion ? 'primary' : 'secondary'}
          title={i18nt('upgrade')}
          enable={canUpgrade}
          onPress={onUpgradePress}
        />
      ) : (
        <View style={styles.row}>
          <CommonLoadingView size={20} />
          <SubText preset="note" aria-live="polite" style={styles.step}>
            {[stepText && i18nt(stepText), i18nt('upgrade_tips_1')].filter(Boolean).join('\n')}
          </SubText>
        </View>
      )}
      {categoryRemark ? (
        <>
          <HorizontalDivideLine />
          <SubText preset="note">{categoryRemark}</SubText>
        </>
      ) : null}
    </Card>
  );
}

const Version = ({ title, version }: { title: TextKey; version: string | null }) => (
  <View style={styles.version}>
    <SubText preset="caption" tone="normal">
      {labelled(i18nt(title))}
    </SubText>
    <SubText preset="figureSmall">{version || AppConfig.NO_DATA_SHOW}</SubText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.m },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  version: { flexGrow: 1, flexBasis: '40%' },
  step: { flex: 1 },
});
