import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ApiEnvironmentList, createApiInfo, type DomainType } from '../src/config/apiEnvironments';

// People must accept the terms, and after some wrong passwords nobody signs in without a human check.
const ADDRESSES = [
  'EXPO_PUBLIC_DOCUMENT_HOST',
  'EXPO_PUBLIC_CAPTCHA_SITE',
  'EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_CHINA',
  'EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_OVERSEA',
  'EXPO_PUBLIC_RECAPTCHA_SCRIPT',
];
const KEYS = [
  'EXPO_PUBLIC_SLIDE_CHECK_KEY',
  'EXPO_PUBLIC_RECAPTCHA_KEY_ANDROID',
  'EXPO_PUBLIC_RECAPTCHA_KEY_IOS',
  'EXPO_PUBLIC_RECAPTCHA_KEY_WEB',
];
const KNOWN = readFileSync(join(__dirname, '../src/config/buildSettings.ts'), 'utf8').match(
  /EXPO_PUBLIC_\w+/g,
);

function* findFaults({ env } = process) {
  if (env['EXPO_PUBLIC_FLAVOR'] !== 'release') yield 'EXPO_PUBLIC_FLAVOR must be demo, test or release.';
  for (const name of Object.keys(env))
    if (name.startsWith('EXPO_PUBLIC_') && !KNOWN?.includes(name)) yield `The app has no setting ${name}.`;
  for (const domainType of ['CHINA', 'OVERSEA'] satisfies DomainType[])
    try {
      createApiInfo(ApiEnvironmentList.PRODUCT, domainType, 'release', '');
    } catch (error) {
      yield (error as Error).message;
    }
  for (const name of ADDRESSES)
    if (!/^https:\/\/[^/?#,;]+(\/.*[^/])?$/.test(env[name] ?? ''))
      yield `${name} needs an https address, without a slash at its end.`;
  for (const name of KEYS) if (!env[name]) yield `${name} is missing.`;
}

/** Throws an error that names all settings with which a release would not work. */
export function checkRelease(): void {
  const faults = [...findFaults()];
  const message = [
    'This release would not work. .env.example explains the settings of .env.',
    ...faults,
  ].join('\n');
  if (faults.length) throw Object.assign(new Error(message), { stack: '' });
}
