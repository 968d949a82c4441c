import { BackHandler } from 'react-native';

/** Intercepts Android's back key until the returned function is called. `current` then handles it. */
export function guardBackKey(guard: { current?: () => void }): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    guard.current?.();
    return true;
  });
  return () => subscription.remove();
}
