import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Context, Hono } from 'hono';
import { accountRoutes } from './account/routes';
import { accountOfToken } from './account/tokens';
import { Mismatch } from './check';
import { cloudRoutes } from './cloud/routes';
import { deviceRoutes } from './device/routes';
import { houseRoutes } from './house/routes';
import { localeOf } from './languages';
import { placesRoutes } from './places/routes';
import { complain, type SeenRequest, seen, takePlanned } from './requests';
import { type DataCenter, Refusal, refuse } from './route';

const routes = [...accountRoutes, ...placesRoutes, ...houseRoutes, ...deviceRoutes, ...cloudRoutes];

type Env = { Bindings: HttpBindings; Variables: { request: SeenRequest } };

const sleep = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** The demo's own pictures are stored by path, but the app needs the full address. */
const addressPictures = (origin: string) => (_key: string, value: unknown) =>
  typeof value === 'string' && value.startsWith('/pictures/') ? origin + value : value;

function respond(answer: unknown, status = 200, origin = ''): Response {
  if (answer instanceof Response) return answer;
  if (answer === undefined) return new Response('', { status, headers: { 'content-length': '0' } });
  if (typeof answer === 'string')
    return new Response(answer, { status, headers: { 'content-type': 'text/plain; charset=utf-8' } });
  return new Response(JSON.stringify(answer, addressPictures(origin)), {
    status,
    headers: { 'content-type': 'application/json' },
  });
}

/** The connection ends within the answer. Without any answer, browsers would repeat the request by themselves. */
const breakOff = () => new Response(' ', { headers: { 'content-length': '2', connection: 'close' } });

async function readBody(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (type.startsWith('multipart/')) return Object.fromEntries((await c.req.formData()).entries());
  const body = await c.req.text();
  if (type.startsWith('application/x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(body));
  return type.startsWith('application/json') && body ? JSON.parse(body) : body;
}

/** All services of one data centre, below `/api/china` or `/api/oversea`. */
export function createService(dataCenter: DataCenter) {
  const service = new Hono<Env>();
  const base = `/api/${dataCenter}`;

  service.use(async (c, next) => {
    const request: SeenRequest = {
      method: c.req.method,
      path: decodeURIComponent(c.req.path.slice(base.length)),
      dataCenter,
      // Repeated names become a list.
      query: Object.fromEntries(
        Object.entries(c.req.queries()).map(([name, values]) => [name, values.join(',')]),
      ),
      headers: c.req.header(),
      body: undefined,
    };
    seen.current.push(request);
    c.set('request', request);
    try {
      request.body = await readBody(c);
    } catch {
      // The app may abort a request while sending it.
      if (!c.req.raw.signal.aborted) complain(request, 'the body cannot be read as its content type says');
      return respond({ code: 'PARAM_ERROR' }, 400);
    }
    const plan = takePlanned(request.method, request.path);
    if (plan?.delay) await sleep(plan.delay);
    if (plan?.status) return respond(plan.body, plan.status);
    await next();
    if (!plan?.isLost && !plan?.isCut) return;
    // Without this step, the new answer would take over the length of the old one.
    c.res = undefined;
    if (plan.isCut) c.env.incoming.socket.destroy();
    c.res = plan.isCut ? RESPONSE_ALREADY_SENT : breakOff();
  });

  for (const { method, path, query, body, isOpen, answer } of routes)
    service.on(method, path, async (c) => {
      const request = c.get('request');
      const token = c.req.header('authorization')?.match(/^bearer (.+)$/i)?.[1] ?? '';
      const account = accountOfToken(token);
      if (!isOpen && !account) return respond({ code: 'quorvel_token_invalid' }, 401);
      const { lan, language = lan } = request.query;
      const locale = localeOf(language || request.headers['log-lan']);
      try {
        const result = await answer({
          params: c.req.param() as Record<string, string>,
          query: query?.(request.query, 'query') as never,
          body: body?.(request.body, 'body') as never,
          get account() {
            return account ?? refuse(401, 'quorvel_token_invalid');
          },
          language: locale === 'zh' ? 'zh' : 'en',
          locale,
          dataCenter,
          base: new URL(base, c.req.url).href,
          token,
          header: (name) => c.req.header(name),
        });
        return respond(result, 200, new URL(c.req.url).origin);
      } catch (error) {
        if (error instanceof Refusal) return respond({ code: error.code }, error.status);
        if (!(error instanceof Mismatch)) throw error;
        complain(request, error.message);
        return respond({ code: 'PARAM_ERROR' }, 400);
      }
    });

  service.all('*', (c) => {
    complain(c.get('request'), 'the service has no such path');
    return respond({ code: 'NOT_FOUND' }, 404);
  });
  return service;
}
