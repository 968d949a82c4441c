import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** How much of the screen the soft keyboard covers; 0 while it is down. */
export function useKeyboard() {
  const [keyboardHeight, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setHeight(event.endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return { isKeyboardShow: keyboardHeight > 0, keyboardHeight };
}
