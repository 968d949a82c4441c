import { Hono } from 'hono';
import { codes } from './account/codes';
import { anything, list, Mismatch, maybe, number, record, text } from './check';
import { setClock } from './clock';
import { dropAll, push } from './push';
import { planned, seen } from './requests';
import { resetAll } from './state';
import { refusals } from './world/orders';

const takesPlan = record({
  method: maybe(text),
  path: text,
  status: maybe(number),
  body: anything,
  delay: maybe(number),
  times: maybe(number),
});
const takesFrame = record({ topic: text, data: anything });
const takesRefusals = record({ next: number });
const takesTime = record({ now: (value, name) => (value === null ? null : number(value, name)) });
const takesStart = record({ now: maybe(number) });

/** Files of a form become their description. */
const readable = (body: unknown) =>
  JSON.parse(
    JSON.stringify(body ?? null, (_key, value) =>
      value instanceof File ? { name: value.name, type: value.type, size: value.size } : value,
    ),
  );

/** How tests and curious developers steer the cloud: below `/_demo`, from this machine only. */
export const control = new Hono()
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
  // Devices refuse this many of the next orders.
  .post('/refusals', async (c) => {
    refusals.current = takesRefusals(await c.req.json(), 'refusals').next;
    return c.json({});
  })
  // All begins anew, at a time of one's choice: the world's past is counted from there.
  .post('/reset', async (c) => {
    const { now } = takesStart(JSON.parse((await c.req.text()) || '{}'), 'reset');
    dropAll();
    setClock(now);
    resetAll();
    return c.json({});
  })
  .onError((error, c) => {
    if (error instanceof Mismatch || error instanceof SyntaxError)
      return c.json({ error: error.message }, 400);
    throw error;
  });
