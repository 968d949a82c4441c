// npm test: everything that must hold, on a fresh clone too. `npm test -- unit` runs one part alone.
import { once } from 'node:events';
import { findBrowser } from './browser.mjs';
import { buildForBrowser } from './build.mjs';
import { installPackages } from './packages.mjs';
import { start } from './processes.mjs';

// CI services may hand the settings of releases to every job.
for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];

const run = async (program, ...args) => {
  const options = { stdio: ['ignore', 'inherit', 'inherit'] };
  const [code] = await once(start(process.execPath, [`node_modules/${program}`, ...args], options), 'exit');
  if (code !== 0) process.exit(code ?? 1);
};

const parts = {
  types: () => run('typescript/bin/tsc', '--noEmit', '-p', '.'),
  lint: () => run('@biomejs/biome/bin/biome', 'check', '--error-on-warnings'),
  unit: () => run('jest/bin/jest.js'),
  browser: async () => {
    await buildForBrowser();
    await run('@playwright/test/cli.js', 'test');
  },
};

try {
  const wanted = process.argv.slice(2);
  const unknown = wanted.find((name) => !(name in parts));
  if (unknown) throw new Error(`There is no part "${unknown}", only ${Object.keys(parts).join(', ')}.`);
  const chosen = wanted.length ? wanted : Object.keys(parts);
  // A second download of a ZIP is in such a folder. The mocks of jest-expo are not found there.
  if (chosen.includes('unit') && /[()]/.test(process.cwd()))
    throw new Error('The unit tests need a folder without parentheses in its path.');
  // Look first: the other parts take minutes.
  if (chosen.includes('browser')) process.env.CHROMIUM = await findBrowser();
  await installPackages();
  for (const name of chosen) {
    console.log(`\n> ${name}`);
    await parts[name]();
  }
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
