import { maskPath, maskSecrets } from './privacy';

test.each([
  ['https://a.de/user-s/acc/my/email/ann%40x.de?captcha=123456', 'https://a.de/user-s/acc/my/email/***'],
  ['/acc/user/phone-number/%2B8613800000000/captcha', '/acc/user/phone-number/***/captcha'],
  [`/acc/my/password/${'ab12'.repeat(16)}/${'CD34'.repeat(16)}`, '/acc/my/password/***/***'],
  ['/acc/my/phone-number/49/1709', '/acc/my/phone-number/***/***'],
  ['/station/1234567/device/2401234567', '/station/1234567/device/2401234567'],
  ['/dict-s/100%/de', '/dict-s/100%/de'],
  ['https://a.de/page#/login?token=t0p', 'https://a.de/page'],
])('the path %s is kept as %s', (address, kept) => {
  expect(maskPath(address)).toBe(kept);
});

test.each([
  [{ credential: 's3c', userInfo: [{ clear_text_pwd: 's3c', name: 'Ann' }] }, 'Ann'],
  [{ sign: 's3c', sessionId: 's3c', access_token: 's3c', code: 'DB_EXCEPTION' }, 'DB_EXCEPTION'],
  [{ orderParams: '{"wifi":{"psk":"s3c,s3c\\"s3c","ssid":"home"}}' }, 'home'],
  ['AT+PASSWORD="s3c,s3c";ssid=home', 'home'],
  ['sent {"password":"s3c","ssid":"home"}', 'home'],
  ['password:s3c,s3c;s3c&s3c}\nssid:home', 'home'],
])('no secret is kept of %j, but all else', (value, rest) => {
  const kept = JSON.stringify(maskSecrets(value));
  expect(kept).not.toContain('s3c');
  expect(kept).toContain(rest);
});
