// Builds the app for the browser into dist/, once for each state of its sources.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import writeLicences from './licences.js';
import { run } from './processes.mjs';
import { partTexts } from './texts.mjs';

const SOURCES = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'metro.config.js',
  'babel.config.js',
  'tsconfig.json',
  'package-lock.json',
  'tools/build.mjs',
  'tools/browserModules.js',
  'tools/texts.mjs',
];

const walk = (path) =>
  !existsSync(path)
    ? []
    : statSync(path).isFile()
      ? [path]
      : readdirSync(path).flatMap((name) => walk(join(path, name)));

function hashSources() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha1').update(JSON.stringify(settings.sort()));
  for (const path of SOURCES.flatMap(walk).filter((name) => !/\.test\.tsx?$/.test(name)))
    hash.update(path).update(readFileSync(path));
  return hash.digest('hex');
}

/** Code that two lazy screens share must not delay the first screen, so it loads with the first lazy one. */
const loadSharedLazily = (html) =>
  html.replace(/<script src="([^"]*__common-[^"]*)" defer>/, '<script id="shared" type="later" src="$1">');

const nameBuildTime = (html) =>
  html.replace("BUILD_TIME = ''", `BUILD_TIME = '${new Date().toLocaleString('sv')}'`);

/**
 * Most of the first script runs at once. This comment makes Chromium compile it while it is still loading.
 * Other browsers ignore it.
 */
function compileEarly(dist, html) {
  const [address] = /[^"]*\/index-\w+\.js/.exec(html);
  const path = join(dist, address);
  writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
}

function finishPage(dist) {
  const path = join(dist, 'index.html');
  const html = readFileSync(path, 'utf8');
  compileEarly(dist, html);
  writeFileSync(path, nameBuildTime(loadSharedLazily(html)));
}

/** Some hosts leave out all folders of this name. */
function renamePackages(dist) {
  const [from, to] = ['assets/node_modules', 'assets/packages'];
  if (!existsSync(join(dist, from))) return;
  renameSync(join(dist, from), join(dist, to));
  for (const path of walk(join(dist, '_expo'))) {
    const code = readFileSync(path, 'utf8');
    if (code.includes(from)) writeFileSync(path, code.replaceAll(from, to));
  }
}

function compress(dist) {
  for (const path of walk(dist).filter((name) => /\.(js|css|json|svg|wasm)$/.test(name))) {
    const params = { [constants.BROTLI_PARAM_QUALITY]: 11 };
    writeFileSync(`${path}.br`, brotliCompressSync(readFileSync(path), { params }));
  }
}

/** `.env` describes releases only. */
const DEMO = { EXPO_NO_DOTENV: '1', EXPO_PUBLIC_FLAVOR: 'demo' };

/** Bundles the project in a folder. Code that several lazy screens share loads with the first of them. */
export async function bundleForBrowser(folder, dist, settings = DEMO) {
  rmSync(dist, { recursive: true, force: true });
  const expo = resolve('node_modules/expo/bin/cli');
  const args = ['export', '--platform', 'web', '--output-dir', resolve(dist)];
  await run('The app could not be built', process.execPath, [expo, ...args], {
    cwd: folder,
    env: {
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
      PARTED_TEXTS: resolve('build/texts/english.ts'),
      ...settings,
    },
  });
  finishPage(dist);
  renamePackages(dist);
  compress(dist);
}

export async function buildForBrowser(dist = 'dist') {
  const stamp = join(dist, '.built-from');
  const sources = hashSources();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  console.log('Building the app for the browser. This takes about a minute, once.');
  await partTexts('build/texts');
  // Whoever opens or tests the former app meanwhile still needs it. Another build may run at the same time.
  const folder = `build/next/${process.pid}`;
  const next = join(folder, 'app');
  const clean = () => rmSync(folder, { recursive: true, force: true });
  process.on('exit', clean);
  await bundleForBrowser('.', next);
  writeFileSync(join(next, '.built-from'), sources);
  // Deleting it first would leave a moment in which no file is there.
  if (existsSync(dist)) renameSync(dist, join(folder, 'former'));
  renameSync(next, dist);
  clean();
}

export async function buildRelease(dist) {
  await partTexts('build/texts');
  await bundleForBrowser('.', dist, {});
  writeLicences(dist);
}
