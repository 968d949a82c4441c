import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { type GrantedPermission, getGrantedPermissions } from '../../../core/phone/permissionStates';

/** Asked anew whenever the app comes back, for instance from the phone's settings. */
export function useSystemPermissionPage(): GrantedPermission[] {
  const [granted, setGranted] = useState<GrantedPermission[]>([]);
  useEffect(() => {
    let isHere = true;
    const check = () =>
      getGrantedPermissions().then(
        (next) => isHere && setGranted(next),
        // What the last answer said is better than nothing.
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
