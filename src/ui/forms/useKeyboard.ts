import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** iOS reports the keyboard before it moves, so that the content can move along. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** For views that open while the keyboard is already open. */
const getHeight = () => (Keyboard.isVisible() && Keyboard.metrics()?.height) || 0;

/** Height of the screen that the keyboard covers. 0 while it is closed. */
export function useKeyboard() {
  const [keyboardHeight, setHeight] = useState(getHeight);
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
