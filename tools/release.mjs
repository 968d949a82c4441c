// npm run release: builds what `.env` describes, for browsers and for phones.
import { buildRelease } from './build.mjs';
import { installPackages } from './packages.mjs';
import { run } from './processes.mjs';

try {
  await installPackages();
  console.log('Building the release. This takes about two minutes.');
  await buildRelease('build/release');
  const args = ['node_modules/expo/bin/cli', 'prebuild'];
  await run('The projects for phones could not be made', process.execPath, args);
  console.log('Ready: build/release for your web server, android for Android Studio, ios for Xcode.');
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
