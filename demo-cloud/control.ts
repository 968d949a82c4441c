import { Hono } from 'hono';
import { codes } from './account/codes';
import { anything, id, list, Mismatch, maybe, number, oneOf, record, text, truth } from './check';
import { setClock } from './clock';
import { notify, sentNotices } from './device/notices';
import { phoneRoutes } from './phone/routes';
import { dropAll, push } from './push';
import { planned, seen } from './requests';
import { Refusal } from './route';
import { resetAll } from './state';
import { raise, setOnline, settle } from './world/alarms';
import { findDevice } from './world/houses';
import { refusals, silences, turnKnob } from './world/orders';

const takesPlan = record({
  method: maybe(text),
  path: text,
  status: maybe(number),
  body: anything,
  delay: maybe(number),
  isLost: maybe(truth),
  isCut: maybe(truth),
  times: maybe(number),
});
const takesFrame = record({ topic: text, data: anything });
const takesRefusals = record({ next: number });
const takesSilences = record({ next: number, seconds: maybe(number) });
const takesTime = record({ now: (value, name) => (value === null ? null : number(value, name)) });
const takesAlarm = record({ deviceId: id, level: maybe(oneOf(0, 1, 2)) });
const takesEnd = record({ deviceId: id });
const takesNetwork = record({ deviceId: id, isOnline: truth });
const takesKnob = record({ deviceId: id, isPortable: truth });
const takesStart = record({ now: maybe(number) });

/** Replaces files in a form by their description. */
const readable = (body: unknown) =>
  JSON.parse(
    JSON.stringify(body ?? null, (_key, value) =>
      value instanceof File ? { name: value.name, type: value.type, size: value.size } : value,
    ),
  );

/** Controls for tests and developers below `/_demo`. Only this machine can use them. */
export const control = new Hono()
  .route('/phone', phoneRoutes)
  .post('/answers', async (c) => {
    const body = await c.req.json();
    const plans = list(takesPlan)(Array.isArray(body) ? body : [body], 'answers');
    planned.current.push(
      ...plans.map((plan) => ({
        ...plan,
        method: plan.method?.toUpperCase() ?? '*',
        times: plan.times ?? 1,
      })),
    );
    return c.json({});
  })
  .get('/requests', (c) =>
    c.json(seen.current.map((request) => ({ ...request, body: readable(request.body) }))),
  )
  .get('/codes', (c) => c.json(codes.current))
  .post('/push', async (c) => {
    const { topic, data } = takesFrame(await c.req.json(), 'push');
    return c.json({ receivers: push(topic, data) });
  })
  .post('/drop', (c) => {
    dropAll();
    return c.json({});
  })
  .post('/clock', async (c) => {
    setClock(takesTime(await c.req.json(), 'clock').now);
    return c.json({});
  })
  // Makes devices refuse the next orders, including upgrades.
  .post('/refusals', async (c) => {
    refusals.current = takesRefusals(await c.req.json(), 'refusals').next;
    return c.json({});
  })
  // Makes devices ignore the next orders, for some seconds or for ever.
  .post('/silences', async (c) => {
    const { next, seconds = Number.POSITIVE_INFINITY } = takesSilences(await c.req.json(), 'silences');
    silences.current = Array(next).fill(seconds);
    return c.json({});
  })
  // Turns the knob of a battery unit, which no order can do.
  .post('/knob', async (c) => {
    const { deviceId, isPortable } = takesKnob(await c.req.json(), 'knob');
    turnKnob(findDevice(deviceId).device, isPortable);
    return c.json({});
  })
  // Starts an alarm, ends all alarms of a device, or disconnects it. `GET /notices` lists the notifications.
  .post('/alarms', async (c) => {
    const { deviceId, level } = takesAlarm(await c.req.json(), 'alarm');
    const { house, device } = findDevice(deviceId);
    const alarm = raise(device, level);
    notify(house, alarm);
    return c.json({ id: alarm.id });
  })
  .post('/alarms/end', async (c) => {
    settle(findDevice(takesEnd(await c.req.json(), 'alarm').deviceId).device);
    return c.json({});
  })
  .post('/network', async (c) => {
    const { deviceId, isOnline } = takesNetwork(await c.req.json(), 'network');
    setOnline(findDevice(deviceId).device, isOnline);
    return c.json({});
  })
  .get('/notices', (c) => c.json(sentNotices()))
  // Resets everything, if requested to a certain time. The past of the world ends there.
  .post('/reset', async (c) => {
    const { now } = takesStart(JSON.parse((await c.req.text()) || '{}'), 'reset');
    dropAll();
    setClock(now);
    resetAll();
    return c.json({});
  })
  .onError((error, c) => {
    if ([Mismatch, Refusal, SyntaxError].some((kind) => error instanceof kind))
      return c.json({ error: error.message }, 400);
    throw error;
  });
