import type { GrantedPermission } from './permissionStates';

const ASKED: [GrantedPermission, string][] = [
  ['location', 'geolocation'],
  ['camera', 'camera'],
];

/** Not every browser knows both. */
export async function getGrantedPermissions(): Promise<GrantedPermission[]> {
  const states = await Promise.all(
    ASKED.map(([, name]) =>
      navigator.permissions.query({ name: name as PermissionName }).then(
        ({ state }) => state,
        () => null,
      ),
    ),
  );
  return ASKED.filter((_, position) => states[position] === 'granted').map(([name]) => name);
}
