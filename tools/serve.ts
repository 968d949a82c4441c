// Serves the built app with the demo cloud; with --dev the app comes from the bundler, with live reload.
import { type ChildProcess, spawn } from 'node:child_process';
import { connect, createServer } from 'node:net';
import { parseArgs } from 'node:util';
import { startServer } from '../demo-cloud/server';
import { prepareHistories } from '../demo-cloud/world/houses';

const { values } = parseArgs({ options: { port: { type: 'string' }, dev: { type: 'boolean' } } });
const port = Number(values.port);

const findFreePort = () =>
  new Promise<number>((done) => {
    const probe = createServer().listen(0, '127.0.0.1', () => {
      const { port: free } = probe.address() as { port: number };
      probe.close(() => done(free));
    });
  });

const waitForPort = async (wanted: number) => {
  const isOpen = () =>
    new Promise<boolean>((done) => {
      const socket = connect(wanted, '127.0.0.1');
      socket.on('connect', () => done(true)).on('error', () => done(false));
      socket.on('connect', () => socket.end());
    });
  while (!(await isOpen())) await new Promise((done) => setTimeout(done, 200));
};

let bundler: ChildProcess | undefined;
async function startBundler(): Promise<number> {
  const bundlerPort = await findFreePort();
  bundler = spawn('npx', ['expo', 'start', '--web', '--port', String(bundlerPort)], {
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      BROWSER: 'none',
    },
    stdio: ['ignore', 'ignore', 'inherit'],
    detached: true,
  });
  await waitForPort(bundlerPort);
  return bundlerPort;
}

async function start() {
  const source = values.dev ? { bundler: await startBundler(), flavor: 'test' as const } : { dist: 'dist' };
  const server = await startServer({ port, ...source });
  console.log(`Ready: http://localhost:${server.port}`);
  void prepareHistories();
}

const stop = () => {
  // The bundler has workers of its own: the whole group ends.
  if (bundler?.pid) process.kill(-bundler.pid, 'SIGTERM');
  process.exit(0);
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
start().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
