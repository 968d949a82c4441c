import { readdirSync } from 'node:fs';
import { overrides } from '../../biome.json';

test('every folder has its place in the order of imports, which the linter checks', () => {
  const folders = readdirSync(__dirname, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? entry.name : [],
  );
  const getHigher = (folder: string) => {
    const row = overrides.find(({ includes }) => includes.includes(`src/domain/${folder}/**`));
    const [pattern] = row?.linter.rules.style.noRestrictedImports.options.patterns ?? [];
    return folders.filter((other) => pattern?.group.includes(`../**/${other}/**`));
  };
  const order = [...folders].sort((a, b) => getHigher(b).length - getHigher(a).length);
  expect(order.map(getHigher)).toEqual(
    order.map((_, index) => folders.filter((other) => order.indexOf(other) > index)),
  );
});
