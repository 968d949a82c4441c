import { HudUtil, hudRef } from '../hud';

export const isSiteThere = (): Promise<boolean> =>
  fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

export function reload(): void {
  // A dialog that has just closed may still take the browser one page back, which ends the reload.
  addEventListener('popstate', () => location.reload());
  location.reload();
}

export async function restartApp(): Promise<void> {
  // Without a network the browser would put an error page of its own in the app's place.
  if (hudRef.current && !(await isSiteThere())) return HudUtil.showNetAlert();
  reload();
}
