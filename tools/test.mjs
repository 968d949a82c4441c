// npm test: everything that must hold, on a fresh clone too. `npm test -- unit` runs one part alone.
import { once } from 'node:events';
import { findBrowser } from './browser.mjs';
import { buildForBrowser } from './build.mjs';
import { installPackages } from './packages.mjs';
import { start } from './processes.mjs';

const run = async (...command) => {
  console.log(`\n> ${command.join(' ')}`);
  const [code] = await once(start('npx', command, { stdio: ['ignore', 'inherit', 'inherit'] }), 'exit');
  if (code !== 0) process.exit(code ?? 1);
};

const parts = {
  types: () => run('tsc', '--noEmit', '-p', '.'),
  lint: () => run('biome', 'check', '--error-on-warnings'),
  unit: () => run('jest'),
  browser: async () => {
    process.env.CHROMIUM = await findBrowser();
    await buildForBrowser();
    await run('playwright', 'test');
  },
};

try {
  const wanted = process.argv.slice(2);
  const unknown = wanted.find((name) => !(name in parts));
  if (unknown) throw new Error(`There is no part "${unknown}", only ${Object.keys(parts).join(', ')}.`);
  await installPackages();
  for (const name of wanted.length ? wanted : Object.keys(parts)) await parts[name]();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
