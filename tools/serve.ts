// Serves the built app with the demo cloud; with --dev the app comes from the bundler, with live reload.
// `start.mjs` runs it, and ends it together with the bundler.
import { spawn } from 'node:child_process';
import { connect, createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { startServer } from '../demo-cloud/server';
import { prepareHistories } from '../demo-cloud/world/houses';

const { values } = parseArgs({ options: { port: { type: 'string' }, dev: { type: 'boolean' } } });

const fail = (reason: string) => {
  console.error(reason);
  process.exit(1);
};

const findFreePort = () =>
  new Promise<number>((done) => {
    const probe = createServer().listen(0, '127.0.0.1', () => {
      const { port } = probe.address() as { port: number };
      probe.close(() => done(port));
    });
  });

const isOpen = (port: number) =>
  new Promise<boolean>((done) => {
    const socket = connect(port, '127.0.0.1', () => done(Boolean(socket.end())));
    socket.on('error', () => done(false));
  });

async function startBundler(): Promise<number> {
  const port = await findFreePort();
  const settings = {
    EXPO_OFFLINE: '1',
    EXPO_NO_DOTENV: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  };
  // Without "--localhost" the whole network could read the sources.
  const args = ['start', '--web', '--localhost', '--port', String(port)];
  const bundler = spawn(process.execPath, ['node_modules/expo/bin/cli', ...args], {
    env: { ...process.env, ...settings, BROWSER: 'none' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  bundler.on('exit', () => fail('The bundler has ended.'));
  while (!(await isOpen(port))) await wait(200);
  return port;
}

async function start() {
  const source = values.dev ? { bundler: await startBundler(), flavor: 'test' as const } : { dist: 'dist' };
  const server = await startServer({ port: Number(values.port), ...source });
  console.log(`Ready: http://localhost:${server.port}`);
  void prepareHistories();
}

start().catch((error: Error) => fail(error.message));
