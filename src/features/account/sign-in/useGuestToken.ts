import { useEffect } from 'react';
import { clearToken, clearTokenTemp } from '@/core/tokens';

/**
 * Registration and password recovery use a temporary token. No other token may be sent meanwhile, and it is
 * deleted when people leave by any way.
 */
export function useGuestToken({ isFirstStep = false } = {}) {
  useEffect(() => {
    if (isFirstStep) void clearToken().catch(() => {});
    return () => void clearTokenTemp().catch(() => {});
  }, [isFirstStep]);
}
