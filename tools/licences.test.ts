import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { dependencies } from '../package.json';

const writeLicences = jest.requireActual<(folder: string) => void>('./licences');

test('each copy of the app has the licences of all its packages', () => {
  const folder = mkdtempSync(join(tmpdir(), 'licences-'));
  writeLicences(folder);
  const text = readFileSync(join(folder, 'licences.txt'), 'utf8');
  rmSync(folder, { recursive: true });
  expect(Object.keys(dependencies).filter((name) => !text.includes(name))).toEqual([]);
  expect(text).toContain('Copyright (c) Meta Platforms, Inc. and affiliates.');
});
