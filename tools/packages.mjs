import { existsSync, statfsSync, statSync } from 'node:fs';
import { run } from './processes.mjs';

const NEEDED_GB = 1.5;
const INSTALLED = 'node_modules/.package-lock.json';
const changedAt = (path) => (existsSync(path) ? statSync(path).mtimeMs : 0);

/** Installs what the lock file names, unless it is there already. */
export async function installPackages() {
  if (changedAt(INSTALLED) >= changedAt('package-lock.json')) return;
  const { bavail, bsize } = statfsSync('.');
  if (bavail * bsize < NEEDED_GB * 1e9)
    throw new Error(`The disk is full: packages and build need ${NEEDED_GB} GB.`);
  console.log('Installing packages.');
  const patience = ['--fetch-retry-mintimeout=1000', '--fetch-retry-maxtimeout=5000'];
  // On Windows npm is a batch file, which cannot be spawned: Node runs what is behind it.
  const npm = process.platform === 'win32' ? [process.execPath, process.env.npm_execpath] : ['npm'];
  const [command, ...args] = [...npm, 'ci', '--no-audit', '--no-fund', '--loglevel=error', ...patience];
  await run('The packages could not be installed', command, args);
}
