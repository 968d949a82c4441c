import { writeFile } from 'node:fs/promises';
import type { Picture } from './picture';
import { firstPictures, pictures } from './pictures';

const FOLDERS = { light: 'assets', dark: 'assets_dark' } as const;
type Style = keyof typeof FOLDERS;

export const getFile = (name: string, { seconds }: Picture): string => `${name}.${seconds ? 'gif' : 'png'}`;

/** The formatter breaks longer lines. */
const LINE_LENGTH = 110;

function toRow(name: string, picture: Picture, style: Style): string {
  const path = `@/resources/${FOLDERS[picture.only ?? style]}/${getFile(name, picture)}`;
  const row = `  ${name}: () => require('${path}'),`;
  return row.length > LINE_LENGTH ? row.replace('=> ', '=>\n    ') : row;
}

const toTable = (entries: [string, Picture][], style: Style) =>
  `export const ${style}Assets = {\n${entries.map(([name, picture]) => toRow(name, picture, style)).join('\n')}\n};\n`;

/** Writes the tables by which the app finds its pictures: what the first screens show, and all others. */
export async function writeTables(folder: string): Promise<void> {
  const isFirst = new Set<string>(firstPictures);
  const entries = Object.entries(pictures);
  for (const [file, wanted] of [
    ['firstAssets', true],
    ['moreAssets', false],
  ] as const) {
    const chosen = entries.filter(([name]) => isFirst.has(name) === wanted);
    const tables = [toTable(chosen, 'light'), toTable(chosen, 'dark')].join('\n');
    await writeFile(`${folder}${file}.ts`, `// Written by \`npm run artwork\`.\n\n${tables}`);
  }
}
