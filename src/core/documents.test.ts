import { getDeviceConfigGuideDocByLocal, getPrivacyAgreementByLocal } from './documents';
import { changeLanguage } from './i18n';

// The addresses are build settings.
jest.mock('@/config/documents', () => {
  const document = { ZH: 'zh', EN: 'en' };
  return {
    OnlineDocUrls: new Proxy(
      { DEVICE_CONFIG_GUIDE_DOC: { ...document, DE: 'de' } },
      { get: (own, name) => Reflect.get(own, name) ?? document },
    ),
  };
});

test.each([
  ['zh', 'zh', 'zh'],
  ['de', 'en', 'de'],
  ['fr', 'en', 'en'],
] as const)('in "%s" the privacy policy is "%s", the device guide "%s"', async (language, policy, guide) => {
  await changeLanguage(language);
  expect([getPrivacyAgreementByLocal(), getDeviceConfigGuideDocByLocal()]).toEqual([policy, guide]);
});
