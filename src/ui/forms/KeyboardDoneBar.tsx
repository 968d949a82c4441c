import { InputAccessoryView, Keyboard, Platform, StyleSheet, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { SubmitButton } from '../controls/buttons';

/** Puts the keyboard away, above it: on iOS a text of several lines has no other button for that. */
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
