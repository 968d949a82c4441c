// npm start: the app and its demo cloud at one address. npm run dev: the same with live reload.
import { createServer } from 'node:net';
import { parseArgs } from 'node:util';
import { buildForBrowser } from './build.mjs';
import { installPackages } from './packages.mjs';
import { start } from './processes.mjs';

function parse() {
  try {
    const options = { port: { type: 'string' }, dev: { type: 'boolean' } };
    return parseArgs({ allowPositionals: true, options });
  } catch {
    throw new Error('The only option is the port, as in: npm start -- --port 8400');
  }
}

function readOptions() {
  const { values, positionals } = parse();
  // npm keeps `--port` for itself unless "--" precedes it, and passes on at most the number.
  const port = values.port ?? positionals[0] ?? process.env.npm_config_port ?? '8400';
  if (!/^\d+$/.test(port) || port < 1 || port > 65535)
    throw new Error(`"${port}" is no port: give a number from 1 to 65535.`);
  return { port, isDev: values.dev };
}

/** Check first: the build takes a while. */
const checkPort = (port, host) =>
  new Promise((done, fail) => {
    const probe = createServer().listen(port, host, () => probe.close(done));
    probe.on('error', ({ code }) => {
      if (host === '::1' && code !== 'EADDRINUSE') return done(); // No IPv6 here.
      const reason = code === 'EADDRINUSE' ? 'is in use' : `cannot be opened (${code})`;
      fail(new Error(`Port ${port} ${reason}. Choose another one: npm start -- --port 8500`));
    });
  });

try {
  const { port, isDev } = readOptions();
  // Browsers look for localhost at both.
  for (const host of ['127.0.0.1', '::1']) await checkPort(port, host);
  await installPackages();
  if (!isDev) await buildForBrowser();
  const args = ['--import', 'tsx', 'tools/serve.ts', '--port', port, ...(isDev ? ['--dev'] : [])];
  const server = start(process.execPath, args, { stdio: ['ignore', 'inherit', 'inherit'] });
  server.on('exit', (code) => process.exit(code ?? 1));
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
