import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';

const SECONDS = 30;

/** Says that updates for the local connection need the network. Closes by itself. */
export function LocalModeUpdateTipsView({ onClose }: { onClose(): void }) {
  const [seconds, setSeconds] = useState(SECONDS);
  useEffect(() => {
    const timer = setTimeout(() => (seconds > 0 ? setSeconds(seconds - 1) : onClose()), 1000);
    return () => clearTimeout(timer);
  }, [seconds, onClose]);
  return (
    <CoverModalView visible position={ModalViewPostion.Center}>
      <View style={styles.place}>
        <DialogCard
          title={i18nt('local_mode_update_tips_1')}
          message={interpolate(i18nt('local_mode_update_tips_2'), seconds)}
          buttons={[{ title: i18nt('local_mode_update_tips_3'), onPress: onClose }]}
        />
      </View>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({ place: { paddingHorizontal: space.xl } });
