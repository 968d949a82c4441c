// npm run release: builds what `.env` describes, for browsers and for phones.
import { buildRelease } from './build.mjs';
import { installPackages } from './packages.mjs';
import { findChanges, remember } from './phoneProjects.js';
import { run } from './processes.mjs';

const PROJECTS = ['android', 'ios'];

function checkProjects() {
  const changes = PROJECTS.flatMap(findChanges);
  if (!changes.length) return;
  const message = [
    'A release makes android and ios anew. This would delete what has been added or changed there:',
    ...changes,
    'Keep what you need of it elsewhere, delete both folders, and start again. Signing needs nothing there: Android',
    'Studio takes keys from any folder (Generate Signed App Bundle), Xcode the team from ios.appleTeamId in app.json.',
  ];
  throw new Error(message.join('\n'));
}

try {
  await installPackages();
  checkProjects();
  console.log('Building the release. This takes about two minutes.');
  await buildRelease('build/release');
  const args = ['node_modules/expo/bin/cli', 'prebuild'];
  await run('The projects for phones could not be made', process.execPath, args).finally(() =>
    PROJECTS.forEach(remember),
  );
  console.log('Ready: build/release for your web server, android for Android Studio, ios for Xcode.');
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
