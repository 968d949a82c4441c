import { readFile } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { resolve } from 'node:path';
import type { Duplex } from 'node:stream';
import { parseArgs } from 'node:util';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { proxy } from 'hono/proxy';
import { control } from './control';
import { labels } from './labels';
import { pages } from './pages';
import { createPushServer } from './push';
import { createService } from './service';
import { sheets } from './sheets';

interface Options {
  /** 0 takes any free one. */
  port: number;
  /** Folder of the app built for the browser. */
  dist?: string;
  /** Port of a bundler on this machine, which serves the app with live reload instead. */
  bundler?: number;
  /** Kind of the served app: "demo" behaves like a release, "test" runs in debug mode. */
  flavor?: 'demo' | 'test';
}

const nameIn = (address: string) => (URL.canParse(address) ? new URL(address).hostname : '');
const isHere = (name: string) => /^(localhost|127\.[\d.]+|\[::1\])$/.test(name);
/** Address of this machine as Android's emulator sees it. */
const EMULATOR_HOST = '10.0.2.2';

/**
 * Websites that are open on this machine can send requests here. If their host name pointed here, they could
 * also read the answers, which include typed passwords.
 */
function isWelcome(host = '', origin?: string): boolean {
  const name = nameIn(`http://${host}`);
  const asker = origin === undefined ? name : nameIn(origin);
  return (isHere(name) || name === EMULATOR_HOST) && (isHere(asker) || asker === name);
}

const nameFlavor = (html: string, flavor: string) =>
  html.replace("APP_FLAVOR = ''", `APP_FLAVOR = '${flavor}'`);

function serveFromBundler(app: Hono, bundler: number, flavor: string) {
  app.all('*', async (c) => {
    const { pathname, search } = new URL(c.req.url);
    const answer = await proxy(`http://127.0.0.1:${bundler}${pathname}${search}`, c.req);
    const isPage = answer.headers.get('content-type')?.startsWith('text/html');
    return isPage ? c.html(nameFlavor(await answer.text(), flavor)) : answer;
  });
}

function serveBuild(app: Hono, dist: string, flavor: string) {
  const page = async () => nameFlavor(await readFile(`${dist}/index.html`, 'utf8'), flavor);
  app.get('/', async (c) => c.html(await page(), { headers: { 'Cache-Control': 'no-cache' } }));
  app.use(
    serveStatic({
      root: dist,
      precompressed: true,
      onFound: (path, c) =>
        c.header(
          'Cache-Control',
          /[.-][0-9a-f]{16,}\./.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ),
    }),
  );
  app.get('*', async (c) => {
    if (/\.\w+$/.test(c.req.path)) return c.notFound();
    return c.html(await page(), { headers: { 'Cache-Control': 'no-cache' } });
  });
}

function createApp({ dist = 'dist', bundler, flavor = 'demo' }: Omit<Options, 'port'>) {
  const app = new Hono({ getPath: (request) => new URL(request.url).pathname.replace(/\/{2,}/g, '/') });

  app.use(async (c, next) => {
    if (!isWelcome(c.req.header('host'), c.req.header('origin')))
      return c.json({ error: 'This demo answers only to pages of localhost.' }, 403);
    await next();
    // Scripts and pictures are loaded without an origin.
    c.header('Cross-Origin-Resource-Policy', 'same-site');
  });
  // Development builds of the app have another port on this machine.
  const fromHere = cors({ origin: (origin) => origin, maxAge: 600 });
  app.use('/api/*', fromHere);
  app.use('/_demo/*', fromHere);
  app.route('/_demo', control);
  app.route('/api/china', createService('china'));
  app.route('/api/oversea', createService('oversea'));
  for (const path of ['/api/*', '/_demo/*']) app.all(path, (c) => c.json({ error: 'unknown path' }, 404));
  app.route('/', pages);
  app.route('/', labels);
  app.route('/', sheets);

  if (bundler) serveFromBundler(app, bundler, flavor);
  else serveBuild(app, resolve(dist), flavor);
  return app;
}

const reasons: Record<string, string> = {
  EADDRINUSE: 'is in use. Stop the other program or choose another one: npm start -- --port 8500',
  EACCES: 'may not be opened by this user. Choose one above 1024: npm start -- --port 8500',
};

/** Live reload has its own WebSocket to the bundler. */
function passOn(request: IncomingMessage, socket: Duplex, head: Buffer, port: number) {
  const bundler = connect(port, '127.0.0.1', () => {
    const headers = request.rawHeaders.flatMap((name, i) =>
      i % 2 ? [] : `${name}: ${request.rawHeaders[i + 1]}`,
    );
    bundler.write(`${[`GET ${request.url} HTTP/1.1`, ...headers].join('\r\n')}\r\n\r\n`);
    bundler.write(head);
    socket.pipe(bundler).pipe(socket);
  });
  bundler.on('error', () => socket.destroy());
  socket.on('error', () => bundler.destroy());
}

export function startServer({ port, ...source }: Options) {
  return new Promise<{ port: number; close: () => Promise<void> }>((done, fail) => {
    const push = createPushServer();
    const server = serve(
      { fetch: createApp(source).fetch, port, hostname: '127.0.0.1' },
      (info: AddressInfo) =>
        done({
          port: info.port,
          close: () =>
            new Promise((closed) => {
              for (const socket of push.clients) socket.terminate();
              server.close(() => closed());
              if ('closeAllConnections' in server) server.closeAllConnections();
            }),
        }),
    );
    server.on('error', (error: NodeJS.ErrnoException) =>
      fail(new Error(`Port ${port} ${reasons[error.code ?? ''] ?? `cannot be opened: ${error.message}`}.`)),
    );
    server.on('upgrade', (request, socket, head) => {
      if (!isWelcome(request.headers.host, request.headers.origin)) socket.destroy();
      else if (/^\/api\/(china|oversea)\/push$/.test(request.url ?? ''))
        push.handleUpgrade(request, socket, head, (client) => push.emit('connection', client, request));
      else if (source.bundler) passOn(request, socket, head, source.bundler);
      else socket.destroy();
    });
  });
}

if (process.argv[1] === __filename) {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '8400' },
      dist: { type: 'string', default: 'dist' },
      debug: { type: 'boolean' },
    },
  });
  const flavor = values.debug ? 'test' : 'demo';
  startServer({ port: Number(values.port), dist: values.dist, flavor }).then(
    ({ port }) => console.log(`Demo cloud: http://localhost:${port}`),
    (error: Error) => {
      console.error(error.message);
      process.exit(1);
    },
  );
}
