import { setTimeout as sleep } from 'node:timers/promises';
import { Hono } from 'hono';
import { filled, maybe, number, oneOf, record, text, truth } from '../check';
import { page } from '../pages';
import { bringOnline } from '../world/arrivals';
import { HOME_NETWORK, joinedNetwork, networksAround, phone } from './phone';
import { Code, isRightPassword, isSettingUp, play, stopSetUp } from './setUps';

const takesChange = record({
  isWifiOn: maybe(truth),
  network: maybe(text),
  isBluetoothOn: maybe(truth),
  isLocationOn: maybe(truth),
  nextResult: maybe(number),
  second: maybe(number),
});
const takesPassword = record({ sn: filled, password: text });
const over = oneOf('wifi', 'bluetooth');
const takesStop = record({ over });
const takesSetUp = record({
  over,
  sn: filled,
  devicePassword: text,
  ssid: text,
  password: text,
  isOnlyCheckPassword: maybe(truth),
  isOnlyChangeAuth: maybe(truth),
  deviceDataMode: maybe(number),
});

const STYLE = `
@font-face { font-family: Phone; src: url(/inter.woff2); font-weight: 400 700 }
body { font-family: Phone, system-ui, sans-serif }
header { display: flex; justify-content: space-between; align-items: center; gap: 12px } h1 { font-size: 18px }
button { font: inherit; font-weight: 600; min-height: 44px; padding: 0 16px; white-space: nowrap; border: 0; border-radius: 24px; background: var(--accent); color: #fff }
section { background: #8881; border-radius: 12px; padding: 4px 16px; margin: 16px 0 }
label { display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 48px } label + label { border-top: 1px solid var(--faint) }
input { width: 22px; height: 22px; accent-color: var(--accent) } select { font: inherit; min-height: 44px; max-width: 60% }
small { color: #888 }
`;
const screen = (title: string, name: string) =>
  page(title, `<style>${STYLE}</style><main></main><script type="module" src="/web/${name}.js"></script>`);

const shown = () => ({
  ...phone.current,
  joined: joinedNetwork(),
  networks: networksAround(),
  isSettingUp: isSettingUp(),
});

async function checkPassword(sn: string, password: string) {
  await sleep(4 * phone.current.second);
  if (!phone.current.isBluetoothOn) return Code.NO_DEVICE;
  return isRightPassword(sn, password) ? Code.PASSWORD_CORRECT : Code.WRONG_DEVICE_PASSWORD;
}

/** The simulated phone: its radios, its settings, and the devices that it reaches. */
export const phoneRoutes = new Hono()
  .get('/', (c) => c.json(shown()))
  .post('/', async (c) => {
    const change = takesChange(await c.req.json(), 'phone');
    for (const [name, value] of Object.entries(change))
      if (value !== undefined) Object.assign(phone.current, { [name]: value });
    return c.json(shown());
  })
  .post('/password', async (c) => {
    const { sn, password } = takesPassword(await c.req.json(), 'password');
    return c.json({ result: await checkPassword(sn, password) });
  })
  .post('/set-up', async (c) => c.json(await play(takesSetUp(await c.req.json(), 'set-up'))))
  .post('/stop', async (c) => {
    stopSetUp(takesStop(await c.req.json(), 'stop').over);
    return c.json({});
  })
  .post('/online/:sn', async (c) => {
    await sleep(8 * phone.current.second);
    bringOnline(c.req.param('sn'), { wifi: HOME_NETWORK, isMobile: false });
    return c.json({});
  })
  .get('/settings', () => screen('Phone settings', 'phoneSettings'))
  .get('/native-set-up', () => screen('Set-up', 'nativeSetUp'));
