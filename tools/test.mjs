// npm test: everything that must hold, on a fresh clone too. `npm test -- unit` runs one part alone.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { buildForBrowser, installPackages } from './build.mjs';

const findOnPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

function findBrowser() {
  const find = () =>
    process.env.CHROMIUM ?? ['chromium', 'chromium-browser', 'google-chrome'].map(findOnPath).find(Boolean);
  if (find()) return find();
  if (!findOnPath('apt-get'))
    throw new Error('The browser tests need Chromium: install it, or name it in CHROMIUM.');
  console.log('Installing Chromium.');
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo'];
  for (const args of [['update'], ['install', '-y', 'chromium']]) {
    const [command, ...rest] = [...asRoot, 'apt-get', ...args];
    execFileSync(command, rest, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  return find();
}

const run = (...command) => {
  console.log(`\n> ${command.join(' ')}`);
  const { status } = spawnSync('npx', command, { stdio: 'inherit', env: process.env });
  if (status !== 0) process.exit(status ?? 1);
};

const parts = {
  types: () => run('tsc', '--noEmit', '-p', '.'),
  lint: () => run('biome', 'check', '--error-on-warnings'),
  unit: () => run('jest'),
  browser: async () => {
    process.env.CHROMIUM = findBrowser();
    await buildForBrowser();
    run('playwright', 'test');
  },
};

try {
  installPackages();
  const wanted = process.argv.slice(2);
  for (const [name, part] of Object.entries(parts)) if (!wanted.length || wanted.includes(name)) await part();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
