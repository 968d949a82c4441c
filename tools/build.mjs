// Builds the app for the browser into dist/, once for each state of its sources.
import { execFileSync, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

const SOURCES = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'metro.config.js',
  'babel.config.js',
  'package-lock.json',
  '.env',
];

const walk = (path) =>
  !existsSync(path)
    ? []
    : statSync(path).isFile()
      ? [path]
      : readdirSync(path).flatMap((name) => walk(join(path, name)));

function hashSources() {
  const hash = createHash('sha1');
  for (const path of SOURCES.flatMap(walk)) hash.update(path).update(readFileSync(path));
  return hash.digest('hex');
}

/** What two lazy screens share must not delay the first one: it loads with the first lazy screen. */
function loadSharedLate(dist) {
  const path = join(dist, 'index.html');
  const html = readFileSync(path, 'utf8');
  writeFileSync(
    path,
    html.replace(/<script src="([^"]*__common-[^"]*)" defer>/, '<script id="shared" type="later" src="$1">'),
  );
}

function compress(dist) {
  for (const path of walk(dist).filter((name) => /\.(js|css|json|svg|wasm)$/.test(name))) {
    const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
    writeFileSync(`${path}.br`, brotliCompressSync(readFileSync(path), { params }));
  }
}

function run(command, args, env) {
  return new Promise((done, fail) => {
    let output = '';
    const child = spawn(command, args, {
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('error', fail);
    child.on('close', (code) => (code === 0 ? done() : fail(new Error(`The build failed.\n${output}`))));
  });
}

export async function buildForBrowser(dist = 'dist') {
  const stamp = join(dist, '.built-from');
  const sources = hashSources();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  console.log('Building the app for the browser. This takes about a minute, once.');
  rmSync(dist, { recursive: true, force: true });
  await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', dist], {
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    EXPO_UNSTABLE_TREE_SHAKING: '1',
  });
  loadSharedLate(dist);
  compress(dist);
  writeFileSync(stamp, sources);
}

/** Installs what the lock file names, unless it is there already. */
export function installPackages() {
  const isCurrent =
    existsSync('node_modules/.package-lock.json') &&
    statSync('node_modules/.package-lock.json').mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (isCurrent) return;
  console.log('Installing packages.');
  try {
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  } catch {
    throw new Error('The packages could not be installed: is the network up and the disk not full?');
  }
}
