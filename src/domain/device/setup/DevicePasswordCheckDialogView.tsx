import { useState } from 'react';
import { type ImageSourcePropType, Keyboard, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import type { DevicePasswordOptions } from '@/core/dialogs';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { type DialogButton, DialogCard } from '@/ui/overlays/DialogCard';
import type { GlobalDialogProps } from '@/ui/overlays/GlobalDialog';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

/** Asks for the password on a device's label. The caller defines the rule and checks the password. */
export function DevicePasswordCheckDialogView({
  options,
  isVisible,
  close,
}: GlobalDialogProps<DevicePasswordOptions>) {
  const {
    content = i18nt('add_device_to_plant_5'),
    contentView = <LabelGuide />,
    valueError,
    inputErrorTips = i18nt('add_device_to_plant_10'),
    checkInputValueCallback,
    inputCheckErrorTips,
    positiveClick,
    negativeClick,
    onScanClick,
    onDismiss,
  } = options;
  const [value, setValue] = useState(options.value ?? '');
  const [errorText, setErrorText] = useState(valueError ? inputErrorTips : undefined);

  // Close first: the action may open the dialog again at once.
  const closeThen = (action: () => void) => () => {
    close();
    action();
    onDismiss?.();
  };
  const confirm = () => {
    Keyboard.dismiss();
    const isAccepted = checkInputValueCallback ? checkInputValueCallback(value) : value !== '';
    if (isAccepted) closeThen(() => positiveClick?.(value))();
    else setErrorText((checkInputValueCallback && inputCheckErrorTips) || inputErrorTips);
  };
  const change = (text: string) => {
    setValue(text);
    if (text) setErrorText(undefined);
  };

  const buttons: DialogButton[] = [];
  if (negativeClick) {
    buttons.push({
      title: i18nt('add_device_to_plant_11'),
      preset: 'secondary',
      onPress: closeThen(negativeClick),
    });
  }
  if (positiveClick) buttons.push({ title: i18nt('add_device_to_plant_12'), onPress: confirm });

  return (
    <CoverModalView visible={isVisible} position={ModalViewPostion.Center}>
      <View style={styles.place}>
        <DialogCard title={i18nt('add_device_to_plant_4')} buttons={buttons}>
          <View style={styles.content}>
            <SubText preset="note">{i18nt('add_device_to_plant_8')}</SubText>
            <SubTextInput
              value={value}
              onChangeText={change}
              placeholder={i18nt('add_device_to_plant_9')}
              errorText={errorText}
              maxLength={AppConfig.INPUT.TEXT_LENGTH_MAX}
              autoCapitalize="none"
              autoComplete="off"
              autoCorrect={false}
              autoFocus
              onSubmitEditing={confirm}
              RightComponent={
                onScanClick && (
                  <TouchableIconFont
                    name="saoma1"
                    label={i18nt('scan_qr_code_1')}
                    onPress={closeThen(onScanClick)}
                  />
                )
              }
            />
          </View>
          <SubText preset="note">{content}</SubText>
          {contentView}
        </DialogCard>
      </View>
    </CoverModalView>
  );
}

/** Shows where the label is, on devices with and without a built-in logger. */
function LabelGuide() {
  const { device_add_guide_outer, device_add_guide_inner } = useAssets();
  return (
    <>
      <GuidePicture source={device_add_guide_outer} text={i18nt('add_device_to_plant_6')} />
      <GuidePicture source={device_add_guide_inner} text={i18nt('add_device_to_plant_7')} />
    </>
  );
}

const GuidePicture = ({ source, text }: { source: ImageSourcePropType; text: string }) => (
  <View style={styles.guide}>
    <SubImage source={source} resizeMode="contain" style={styles.picture} />
    <SubText preset="caption" style={styles.caption}>
      {text}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  place: { paddingHorizontal: space.xl },
  content: { gap: space.s },
  guide: { alignItems: 'center', gap: space.s },
  picture: { width: 180, height: 94 },
  caption: { textAlign: 'center' },
});
