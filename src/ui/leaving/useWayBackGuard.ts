import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useBackKeyGuard } from './useBackKeyGuard';

/** Blocks Android's back key and the iPhone's back swipe. */
export function useWayBackGuard(isActive: boolean, onBackKey?: () => void): void {
  const navigation = useNavigation();
  useBackKeyGuard(isActive, onBackKey);
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: !isActive }), [navigation, isActive]);
}
