// Splits the English texts for browsers: the first screens need a fifth of them.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

const TABLES = ['src/i18n/en.ts', 'src/i18n/own/en.ts'];
const ENDINGS = ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.tsx', '/index.ts'];
const IMPORT = /(?:^(?:import|export) (?!type )[^;']*from |\brequire\()'([.@][^']+)'/gm;

/** Returns all sources that load with the first screen, by following their plain imports. */
function collectSources(path, found = new Map()) {
  if (found.has(path) || TABLES.includes(path)) return found;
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
const toTable = (rows) => `{\n${rows.join('\n')}\n}`;

export function partTexts(folder) {
  const sources = [...collectSources('index.ts').values()].join('\n');
  const named = new Set([...sources.matchAll(/'([\w-]+)'/g)].map(([, name]) => name));
  // Some keys are composed: `param_day_${word}_value`.
  const composed = [...sources.matchAll(/`(\w+_)\$\{\w+\}(\w*)`/g)].map(
    ([, start, end]) => new RegExp(`^${start}\\w+${end}$`),
  );
  const rows = TABLES.flatMap((table) => readFileSync(table, 'utf8').match(/^ {2}'?[\w-]+'?:\s+.*,$/gm));
  const isFirst = (row) => {
    const [key] = /[\w-]+/.exec(row);
    return named.has(key) || composed.some((pattern) => pattern.test(key));
  };
  mkdirSync(folder, { recursive: true });
  write(folder, 'otherTexts', `export const texts = ${toTable(rows.filter((row) => !isFirst(row)))};\n`);
  write(
    folder,
    'english',
    `export const english = ${toTable(rows.filter(isFirst))};
export const loadOtherTexts = async () => void Object.assign(english, (await import('./otherTexts')).texts);
`,
  );
}
