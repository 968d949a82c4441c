import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import type { Need } from './needs';

interface DeviceConfigWifiBleModalViewProps {
  /** False once people have closed the list. */
  isOpen: boolean;
  needs: Need[];
  /** Frequency bands that the device supports. */
  bandText: string;
  onClose(): void;
}

/** Keeps the list open a moment longer, so that people see the last icon turn green. */
const GREEN_MS = 900;

function useLingering(isOn: boolean): boolean {
  const [isLate, setLate] = useState(isOn);
  useEffect(() => {
    const timer = setTimeout(() => setLate(isOn), isOn ? 0 : GREEN_MS);
    return () => clearTimeout(timer);
  }, [isOn]);
  return isOn || isLate;
}

/** Lists what the phone still needs. Each line turns green as soon as it is met. */
export function DeviceConfigWifiBleModalView({
  isOpen,
  needs,
  bandText,
  onClose,
}: DeviceConfigWifiBleModalViewProps) {
  const isShown = useLingering(needs.some(({ isMet }) => !isMet)) && isOpen;
  const first = needs.find(({ isMet }) => !isMet);
  return (
    <CoverModalView visible={isShown} position={ModalViewPostion.Center}>
      <View style={styles.place}>
        <DialogCard
          title={i18nt('device_config_tips_1')}
          buttons={[{ title: i18nt('close'), preset: 'textQuiet', onPress: onClose }]}
        >
          {needs.map((need) => (
            <NeedRow key={need.text} need={need} isFirst={need === first} bandText={bandText} />
          ))}
        </DialogCard>
      </View>
    </CoverModalView>
  );
}

interface NeedRowProps {
  need: Need;
  isFirst: boolean;
  bandText?: string;
}

export function NeedRow({ need, isFirst, bandText }: NeedRowProps) {
  const { appColor } = useUserInterfaceStyle();
  const { icon, text, isMet, detail, picture, action } = need;
  return (
    <View style={styles.need}>
      <View style={styles.row}>
        <Icon name={icon} color={isMet ? appColor.status_success : appColor.text_body} />
        <View style={styles.texts}>
          <SubText>{i18nt(text)}</SubText>
          {detail && (
            <SubText preset="note" tone="normal">
              {detail}
            </SubText>
          )}
        </View>
        <Icon
          name={isMet ? 'Subtract' : 'tishi'}
          color={isMet ? appColor.status_success : appColor.status_warning}
        />
      </View>
      {picture && <HowTo picture={picture} />}
      {picture === 'wifi' && (
        <SubText preset="note" tone="warning">
          {bandText}
        </SubText>
      )}
      {action && (
        <SubmitButton
          title={i18nt(action.title)}
          preset={isFirst ? 'primary' : 'secondary'}
          onPress={action.run}
        />
      )}
    </View>
  );
}

/** Aspect ratios. */
const SHAPES = { wifi: 1 / 0.42, ble: 1 / 0.27 };

function HowTo({ picture }: { picture: 'wifi' | 'ble' }) {
  const assets = useAssets();
  const language = checkCurrentLanguageIsChinese() ? 'zh' : 'en';
  const source = assets[`device_config_${picture}_open_${language}`];
  return (
    <View style={{ aspectRatio: SHAPES[picture] }}>
      <SubImage source={source} style={styles.picture} resizeMode="contain" />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: space.xl },
  need: { gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
  picture: { width: '100%', height: '100%' },
});
