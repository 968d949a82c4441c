const { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const ROOT = join(__dirname, '..');

function readLicence(folder, name) {
  const texts = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && /^(licen[sc]e|notice|copying)/i.test(entry.name))
    .map((entry) => readFileSync(join(folder, entry.name), 'utf8').trim());
  return texts.join('\n\n') || name;
}

/** Writes the licences of all packages but those for development: most want their text in each copy of the app. */
module.exports = function writeLicences(folder) {
  const { packages } = JSON.parse(readFileSync(join(ROOT, 'package-lock.json'), 'utf8'));
  const owners = {};
  for (const [path, { dev, license }] of Object.entries(packages)) {
    if (!path || dev || !existsSync(join(ROOT, path))) continue;
    const text = readLicence(join(ROOT, path), license);
    owners[text] = [...(owners[text] ?? []), path.replace(/.*node_modules\//, '')];
  }
  const parts = Object.entries(owners).map(([text, names]) => `${names.join(', ')}\n\n${text}\n`);
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'licences.txt'), parts.join(`\n${'-'.repeat(80)}\n\n`));
};
