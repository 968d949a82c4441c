import { InputAccessoryView, Keyboard, Platform, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { SubmitButton } from '../controls/buttons';

/** Button above the keyboard that closes it. On iOS multi-line fields have no other way. */
export function KeyboardDoneBar({ id }: { /** The `inputAccessoryViewID` of the input. */ id: string }) {
  const { appColor } = useUserInterfaceStyle();
  if (Platform.OS !== 'ios') return null;
  return (
    <InputAccessoryView nativeID={id}>
      <View style={[styles.bar, { backgroundColor: appColor.card_bg_search }]}>
        <SubmitButton preset="text" title={i18nt('complete')} onPress={Keyboard.dismiss} />
      </View>
    </InputAccessoryView>
  );
}

const styles = StyleSheet.create({ bar: { flexDirection: 'row', justifyContent: 'flex-end' } });
