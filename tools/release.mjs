// npm run release: builds what `.env` describes, for browsers and for phones.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import { buildRelease } from './build.mjs';
import { installPackages } from './packages.mjs';
import { run } from './processes.mjs';

/** A build lists all pictures in a file of properties, and the names of some contain "password". */
const isBuilt = (path) => path.split(sep).includes('build');

/** Whoever loses a signing key or its password can never update the app in some stores. */
const isSecret = (path) =>
  path.endsWith('.properties')
    ? !isBuilt(path) && /password/i.test(readFileSync(path, 'utf8'))
    : /(?<!debug)\.(jks|keystore|p8|p12)$/i.test(path);

function protectKeys() {
  const secrets = ['android', 'ios']
    .filter(existsSync)
    .flatMap((project) => readdirSync(project, { recursive: true }).map((path) => join(project, path)))
    .filter(isSecret);
  if (!secrets.length) return;
  const message = [
    'A release makes android and ios anew. This would delete signing keys or their passwords:',
    ...secrets,
    'Keep keys in another folder, where Android Studio finds them, too, and passwords in ~/.gradle/gradle.properties.',
  ];
  throw new Error(message.join('\n'));
}

try {
  protectKeys();
  await installPackages();
  console.log('Building the release. This takes about two minutes.');
  await buildRelease('build/release');
  const args = ['node_modules/expo/bin/cli', 'prebuild'];
  await run('The projects for phones could not be made', process.execPath, args);
  console.log('Ready: build/release for your web server, android for Android Studio, ios for Xcode.');
  // Expo takes a failed installation for a success. Only a complete one leaves this file.
  if (!existsSync('ios/Podfile.lock'))
    console.log('Xcode still lacks the libraries of the iPhone app: run "pod install" in ios, on a Mac.');
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
