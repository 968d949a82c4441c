import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** iOS tells beforehand: what makes room then moves together with the keyboard. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of the screen the soft keyboard covers; 0 while it is down. */
export function useKeyboard() {
  const [keyboardHeight, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(SHOW, (event) => setHeight(event.endCoordinates.height)),
      Keyboard.addListener(HIDE, () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return { isKeyboardShow: keyboardHeight > 0, keyboardHeight };
}
