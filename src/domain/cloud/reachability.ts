import { buildSettings } from '@/config/buildSettings';
import { getCurrentApiInfo } from '@/core/environment';

const TIMEOUT_MS = 5_000;

/**
 * Tests the internet connection with a page that is always available. Without such a setting it asks the cloud
 * itself.
 */
export async function testOutsideHostIsOk(): Promise<boolean> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const address = buildSettings.probePage || (await getCurrentApiInfo()).ipPort;
    // Only the network may answer. As for all requests, browsers obey the option and phones the header.
    const asked: RequestInit = { cache: 'no-store', headers: { 'Cache-Control': 'no-store' } };
    return (await fetch(address, { ...asked, signal: controller.signal })).status === 200;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}
