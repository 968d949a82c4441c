import { HudUtil, hudRef } from '../hud';

const isSiteThere = (): Promise<boolean> =>
  fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

export async function restartApp(): Promise<void> {
  // Without a network the browser would put an error page of its own in the app's place.
  if (hudRef.current && !(await isSiteThere())) return HudUtil.showNetAlert();
  // A dialog that has just closed may still take the browser one page back, which ends the reload.
  addEventListener('popstate', () => location.reload());
  location.reload();
}
