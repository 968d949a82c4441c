import { readdirSync, readFileSync } from 'node:fs';

interface Row {
  modules: string[];
  importers: string[];
}
const { REPLACED, findBrowserModule } = jest.requireActual<{
  REPLACED: Row[];
  findBrowserModule(name: string, importer: string): { type: string } | undefined;
}>('./browserModules');

const browserSvg = jest.requireActual<object>('@/ui/icons/browserSvg');

const root = process.cwd();
const rows = REPLACED.flatMap(({ modules, importers }) =>
  modules.flatMap((name) => importers.map((importer) => [name, importer] as const)),
);

test.each(rows.filter(([, importer]) => !importer.endsWith('/')))(
  '%s is still what %s imports',
  (name, importer) => {
    expect(readFileSync(importer, 'utf8')).toMatch(new RegExp(`from ['"]${name}['"]`));
    for (const path of [importer, importer.replaceAll('/', '\\')])
      expect(findBrowserModule(name, `${root}/${path}`)).toBeDefined();
  },
);

test('no other importer gets a replacement', () => {
  expect(findBrowserModule('react-native-svg', `${root}/node_modules/other/index.js`)).toBeUndefined();
  expect(findBrowserModule('./getStateFromPath.js', `${root}/src/app/App.tsx`)).toBeUndefined();
});

test('browsers can draw everything that the app uses of react-native-svg', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((path) =>
    /\.tsx$/.test(path),
  );
  const names = files.flatMap((path) => {
    const list = /import \w*,? ?(?:{([^}]*)})? ?from 'react-native-svg'/.exec(
      readFileSync(`src/${path}`, 'utf8'),
    );
    return (list?.[1] ?? '').split(',').flatMap((name) => (/^\s*type /.test(name) ? [] : name.trim() || []));
  });
  expect(names).toContain('Path');
  for (const name of names) expect(browserSvg).toHaveProperty(name);
});
