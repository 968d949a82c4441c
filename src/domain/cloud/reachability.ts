import { ApiConfig } from '@/config/ApiConfig';
import { buildSettings } from '@/config/buildSettings';
import { getCurrentApiInfo } from '@/core/environment';
import { isWebPage } from '@/net/client';

const TIMEOUT_MS = 5_000;
/** Open to everybody. */
const OPEN_PATH = `${ApiConfig.NGINX.REGION}/ip/getCountryCode`;

/**
 * Tests the internet connection with a page that is always available. Without such a setting it asks the cloud
 * itself.
 */
export async function testOutsideHostIsOk(): Promise<boolean> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const address = buildSettings.probePage || (await getCurrentApiInfo()).hostPort + OPEN_PATH;
    // Only the network may answer. As for all requests, browsers obey the option and phones the header.
    const asked: RequestInit = { cache: 'no-store', headers: { 'Cache-Control': 'no-store' } };
    const answer = await fetch(address, { ...asked, signal: controller.signal });
    if (buildSettings.probePage) return answer.status === 200;
    // The service may refuse so bare a request, and has been reached all the same.
    return answer.status === 200 ? !isWebPage(await answer.text()) : answer.status < 500;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}
