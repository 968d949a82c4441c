import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useBackKeyGuard } from './useBackKeyGuard';

/** Keeps people on this page when they press Android's back key, or swipe back on an iPhone. */
export function useWayBackGuard(isActive: boolean, onBackKey?: () => void): void {
  const navigation = useNavigation();
  useBackKeyGuard(isActive, onBackKey);
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: !isActive }), [navigation, isActive]);
}
