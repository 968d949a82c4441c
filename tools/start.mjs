// npm start: the app and its demo cloud at one address. npm run dev: the same with live reload.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { parseArgs } from 'node:util';

const fail = (error) => {
  console.error(error.message);
  process.exit(1);
};

const { values: options } = (() => {
  try {
    return parseArgs({ options: { port: { type: 'string', default: '8400' }, dev: { type: 'boolean' } } });
  } catch (error) {
    return fail(error);
  }
})();

const checkPort = (port) =>
  new Promise((done, refuse) => {
    if (!/^\d+$/.test(port) || port < 1 || port > 65535)
      refuse(new Error(`"${port}" is no port: give a number from 1 to 65535.`));
    const probe = createServer();
    probe.on('error', () =>
      refuse(new Error(`Port ${port} is in use. Stop the other program or choose another with --port.`)),
    );
    probe.listen(port, '127.0.0.1', () => probe.close(done));
  });

try {
  await checkPort(options.port);
  const { buildForBrowser, installPackages } = await import('./build.mjs');
  installPackages();
  if (!options.dev) await buildForBrowser();
} catch (error) {
  fail(error);
}

const args = ['--import', 'tsx', 'tools/serve.ts', '--port', options.port, ...(options.dev ? ['--dev'] : [])];
const server = spawn(process.execPath, args, { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
