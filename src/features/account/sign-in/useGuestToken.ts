import { useEffect } from 'react';
import { clearToken, clearTokenTemp } from '../../../core/tokens';

/**
 * Registration and recovery own a token of their own for a while: no other one may go out in its place, and
 * it ends with them, whichever way people leave.
 */
export function useGuestToken({ isFirstStep = false } = {}) {
  useEffect(() => {
    if (isFirstStep) void clearToken().catch(() => {});
    return () => void clearTokenTemp().catch(() => {});
  }, [isFirstStep]);
}
