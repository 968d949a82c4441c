const COMPLETE = {
  EXPO_PUBLIC_FLAVOR: 'release',
  EXPO_PUBLIC_API_PRODUCT_CHINA: 'https://api.example.cn',
  EXPO_PUBLIC_API_PRODUCT_OVERSEA: 'https://api.example.com sim=https://sim.example.com',
  EXPO_PUBLIC_DOCUMENT_HOST: 'https://www.example.com',
  EXPO_PUBLIC_CAPTCHA_SITE: 'https://app.example.com',
  EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_CHINA: 'https://check.example.cn/slide.js',
  EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_OVERSEA: 'https://check.example.com/slide.js',
  EXPO_PUBLIC_RECAPTCHA_SCRIPT: 'https://check.example.com/recaptcha.js',
  EXPO_PUBLIC_SLIDE_CHECK_KEY: 'key',
  EXPO_PUBLIC_RECAPTCHA_KEY_ANDROID: 'key',
  EXPO_PUBLIC_RECAPTCHA_KEY_IOS: 'key',
  EXPO_PUBLIC_RECAPTCHA_KEY_WEB: 'key',
};

/** Names of the settings that a release with these changes is refused for. */
function findRefused(changes: Record<string, string>): string[] {
  const { env } = process;
  process.env = { ...env, ...COMPLETE, ...changes };
  try {
    jest.isolateModules(() => jest.requireActual('./checkRelease').checkRelease());
    return [];
  } catch (error) {
    return (error as Error).message.match(/EXPO_PUBLIC_\w+/g) ?? [];
  } finally {
    process.env = env;
  }
}

test('a release needs every setting without which people could not sign in', () => {
  expect(findRefused({})).toEqual([]);
  const names = Object.keys(COMPLETE);
  expect(findRefused(Object.fromEntries(names.map((name) => [name, ''])))).toEqual(names);
});

test.each([
  ['EXPO_PUBLIC_FLAVOR', 'Release'],
  ['EXPO_PUBLIC_API_PRODUCT_CHINA', 'http://api.example.cn'],
  ['EXPO_PUBLIC_API_PRODUCT_CHINA', 'https://api.example.cn, sim=https://sim.example.cn'],
  ['EXPO_PUBLIC_API_PRODUCT_OVERSEA', 'https://api.example.com simm=https://sim.example.com'],
  ['EXPO_PUBLIC_DOCUMENT_HOST', 'https://www.example.com/'],
  ['EXPO_PUBLIC_CUSTOMER_SERVICE_EMIAL', 'help@example.com'],
])('a release is refused for %s=%s', (name, value) => {
  expect(findRefused({ [name]: value })).toEqual([name]);
});
