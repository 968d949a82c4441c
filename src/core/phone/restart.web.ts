export async function restartApp(): Promise<void> {
  // A dialog that has just closed may still take the browser one page back, which ends the reload.
  addEventListener('popstate', () => location.reload());
  location.reload();
}
