import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { useSecondsUntil } from '@/core/useSecondsUntil';
import { testOutsideHostIsOk } from '@/domain/cloud/reachability';
import { useIsScreenShown } from '@/ui/leaving/useIsScreenShown';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { type DialogButton, DialogCard } from '@/ui/overlays/DialogCard';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

interface DeviceConfigNetworkCheckModalViewProps {
  visible: boolean;
  onCancel(): void;
  /** Called if the Wi-Fi has internet access, or if people continue anyway. */
  onPass(): void;
}

/** Checks the internet access of the Wi-Fi that the device will use. */
export const DeviceConfigNetworkCheckModalView = ({
  visible,
  ...actions
}: DeviceConfigNetworkCheckModalViewProps) => (
  <CoverModalView visible={visible} position={ModalViewPostion.Center}>
    <View style={styles.place}>
      <NetworkCheck {...actions} isActive={visible} />
    </View>
  </CoverModalView>
);

/** Minimum milliseconds, so that people can read what is checked. */
const SHORTEST_MS = 2000;
const IGNORE_AFTER_MS = 3000;

/** Mounted each time the sheet opens, so each opening runs a new check. */
function NetworkCheck({
  isActive,
  onCancel,
  onPass,
}: Omit<DeviceConfigNetworkCheckModalViewProps, 'visible'> & { isActive: boolean }) {
  const { config_wifi_speed, device_config_network_failed } = useAssets();
  /** Time from which people can continue without internet access. Null while checking. */
  const [ignoreAt, setIgnoreAt] = useState<number | null>(null);
  const secondsLeft = useSecondsUntil(ignoreAt);
  // A tapped notification opens another page meanwhile. The check begins anew when people return.
  const isWatched = useIsScreenShown() && isActive;

  // biome-ignore lint/correctness/useExhaustiveDependencies: one check for each opening
  useEffect(() => {
    if (!isWatched) return;
    let isWanted = true;
    setIgnoreAt(null);
    const shown = new Promise((done) => setTimeout(done, SHORTEST_MS));
    void Promise.all([testOutsideHostIsOk(), shown]).then(([isOk]) => {
      if (!isWanted) return;
      if (isOk) onPass();
      else setIgnoreAt(Date.now() + IGNORE_AFTER_MS);
    });
    return () => {
      isWanted = false;
    };
  }, [isWatched]);

  const cancel: DialogButton = { title: i18nt('cancel'), preset: 'secondary', onPress: onCancel };
  if (ignoreAt === null)
    return (
      <DialogCard title={i18nt('device_config_network_check_1')} buttons={[cancel]}>
        <SubText preset="note" style={styles.middle}>
          {i18nt('device_config_network_check_2')}
        </SubText>
        <SubImage source={config_wifi_speed} style={styles.speed} resizeMode="contain" />
        <SubText style={styles.middle}>{i18nt('device_config_network_check_3')}</SubText>
      </DialogCard>
    );
  const ignore: DialogButton = secondsLeft
    ? { title: interpolate(i18nt('device_config_network_check_9'), secondsLeft), enable: false }
    : { title: i18nt('device_config_network_check_10'), onPress: onPass };
  return (
    <DialogCard title={i18nt('device_config_network_check_4')} buttons={[cancel, ignore]} isStacked>
      <SubImage source={device_config_network_failed} style={styles.failed} resizeMode="contain" />
      <SubText style={styles.middle}>{i18nt('device_config_network_check_5')}</SubText>
      <SubText preset="note">{i18nt('device_config_network_check_6')}</SubText>
      <SubText preset="note">{i18nt('device_config_network_check_7')}</SubText>
      <SubText preset="note">{i18nt('device_config_network_check_8')}</SubText>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: space.xl },
  middle: { textAlign: 'center' },
  speed: { width: 118, height: 102, alignSelf: 'center' },
  failed: { width: 100, height: 100, alignSelf: 'center' },
});
