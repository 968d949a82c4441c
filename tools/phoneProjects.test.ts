import { appendFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const { findChanges, remember } = jest.requireActual<{
  findChanges(project: string): string[];
  remember(project: string): void;
}>('./phoneProjects');

test('a release knows what people have put into the project of the last one', () => {
  const project = mkdtempSync(join(tmpdir(), 'android-'));
  const build = `${project}/app/build.gradle`;
  const key = `${project}/app/upload.jks`;
  mkdirSync(`${project}/app/release`, { recursive: true });
  writeFileSync(build, 'signingConfig signingConfigs.debug');
  expect(findChanges(project)).toEqual([project]);

  remember(project);
  writeFileSync(`${project}/local.properties`, 'sdk.dir=/sdk');
  writeFileSync(`${project}/app/release/app-release.aab`, '');
  expect(findChanges(project)).toEqual([]);

  appendFileSync(build, '\nsigningConfig signingConfigs.upload');
  writeFileSync(key, 'key');
  expect(findChanges(project).sort()).toEqual([build, key]);

  rmSync(project, { recursive: true });
  expect(findChanges(project)).toEqual([]);
});
