import { BackHandler } from 'react-native';

/** Takes Android's back key until the returned function is called; `current` says what it then does. */
export function guardBackKey(guard: { current?: () => void }): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    guard.current?.();
    return true;
  });
  return () => subscription.remove();
}
