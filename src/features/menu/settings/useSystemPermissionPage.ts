import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { type GrantedPermission, getGrantedPermissions } from '@/core/phone/permissionStates';

/**
 * Checks the permissions again whenever the app becomes active, for example after a visit to the phone's
 * settings.
 */
export function useSystemPermissionPage(): GrantedPermission[] {
  const [granted, setGranted] = useState<GrantedPermission[]>([]);
  useEffect(() => {
    let isHere = true;
    const check = () =>
      getGrantedPermissions().then(
        (next) => isHere && setGranted(next),
        // On failure keep the last result.
        () => {},
      );
    void check();
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && check());
    return () => {
      isHere = false;
      subscription.remove();
    };
  }, []);
  return granted;
}
