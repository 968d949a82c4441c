import { readdirSync, readFileSync } from 'node:fs';

test('every folder has its place in the order of imports, which the linter checks', () => {
  const rules = readFileSync('tools/layers.grit', 'utf8');
  for (const entry of readdirSync(__dirname, { withFileTypes: true }))
    if (entry.isDirectory()) expect(rules).toContain(`"${entry.name}"`);
});
