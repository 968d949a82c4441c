import { readFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { serve } from '@hono/node-server';
import { getConnInfo } from '@hono/node-server/conninfo';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { control } from './control';
import { createPushServer } from './push';
import { createService } from './service';

interface Options {
  /** 0 takes any free one. */
  port: number;
  /** Folder of the app built for the browser. */
  dist: string;
  host?: string;
}

const isHere = (host: string) => /^(localhost|127\.[\d.]+|\[?::1\]?|::ffff:127\.[\d.]+)$/.test(host);

function createApp(dist: string) {
  const app = new Hono({ getPath: (request) => new URL(request.url).pathname.replace(/\/{2,}/g, '/') });

  // A development build of the app comes from another port of this machine.
  const fromHere = cors({
    origin: (origin) => (URL.canParse(origin) && isHere(new URL(origin).hostname) ? origin : null),
    maxAge: 600,
  });
  app.use('/api/*', fromHere);
  app.use('/_demo/*', fromHere, async (c, next) =>
    isHere(getConnInfo(c).remote.address ?? '') ? next() : c.json({ error: 'only from this machine' }, 403),
  );
  app.route('/_demo', control);
  app.route('/api/china', createService('china'));
  app.route('/api/oversea', createService('oversea'));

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
    c.header('Cache-Control', 'no-cache');
    return c.html(await readFile(`${dist}/index.html`, 'utf8'));
  });
  return app;
}

const reasons: Record<string, string> = {
  EADDRINUSE: 'is in use. Stop the other program or choose another one with --port',
  EACCES: 'may not be opened by this user. Choose one above 1024 with --port',
};

export function startServer({ port, dist, host = '127.0.0.1' }: Options) {
  return new Promise<{ port: number; close: () => Promise<void> }>((done, fail) => {
    const push = createPushServer();
    const server = serve(
      { fetch: createApp(resolve(dist)).fetch, port, hostname: host },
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
    server.on('upgrade', (request, socket, head) =>
      /^\/api\/(china|oversea)\/push$/.test(request.url ?? '')
        ? push.handleUpgrade(request, socket, head, (client) => push.emit('connection', client, request))
        : socket.destroy(),
    );
  });
}

if (process.argv[1] === __filename) {
  const { values } = parseArgs({
    options: { port: { type: 'string', default: '8400' }, dist: { type: 'string', default: 'dist' } },
  });
  startServer({ port: Number(values.port), dist: values.dist }).then(
    ({ port }) => console.log(`Demo cloud: http://localhost:${port}`),
    (error: Error) => {
      console.error(error.message);
      process.exit(1);
    },
  );
}
