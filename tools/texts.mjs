// Splits the English texts for browsers: the first screens need a fifth of them.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

const TEXTS = 'src/i18n/english.ts';
const ENDINGS = ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.tsx', '/index.ts'];
const IMPORT = /(?:^(?:import|export) (?!type )[^;']*from |\brequire\()'([.@][^']+)'/gm;

/** Returns all sources that load with the first screen, by following their plain imports. */
function collectSources(path, found = new Map()) {
  if (found.has(path) || path === TEXTS) return found;
  const source = readFileSync(path, 'utf8');
  found.set(path, source);
  for (const [, name] of source.matchAll(IMPORT)) {
    const target = name.startsWith('@/') ? join('src', name.slice(2)) : join(dirname(path), name);
    const ending = ENDINGS.find((end) => existsSync(target + end));
    if (ending) collectSources(target + ending, found);
  }
  return found;
}

const write = (folder, name, code) => writeFileSync(join(folder, `${name}.ts`), code);
const toTable = (texts) => JSON.stringify(Object.fromEntries(texts), null, 2);

export async function partTexts(folder) {
  const sources = [...collectSources('index.ts').values()].join('\n');
  const named = new Set([...sources.matchAll(/'([\w-]+)'/g)].map(([, name]) => name));
  // Some keys are composed: `param_day_${word}_value`.
  const composed = [...sources.matchAll(/`(\w+_)\$\{\w+\}(\w*)`/g)].map(
    ([, start, end]) => new RegExp(`^${start}\\w+${end}$`),
  );
  const isFirst = ([key]) => named.has(key) || composed.some((pattern) => pattern.test(key));
  // On a fresh clone this package is only there by now.
  const { tsImport } = await import('tsx/esm/api');
  const texts = Object.entries((await tsImport(`../${TEXTS}`, import.meta.url)).english);
  mkdirSync(folder, { recursive: true });
  write(folder, 'otherTexts', `export const texts = ${toTable(texts.filter((text) => !isFirst(text)))};\n`);
  write(
    folder,
    'english',
    `export const english = ${toTable(texts.filter(isFirst))};
export const loadOtherTexts = async () => void Object.assign(english, (await import('./otherTexts')).texts);
`,
  );
}
