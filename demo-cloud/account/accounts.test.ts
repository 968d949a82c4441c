import { type Cloud, startCloud } from '../testClient';
import { digest } from './accounts';

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloud();
});
afterAll(() => cloud.close());
beforeEach(() => cloud.call('POST', '/_demo/reset'));

const human = { sessionId: 's', token: 't1', sign: 'g', scene: 'nc_message_h5', appKey: 'K' };

async function sendCode(to: string, purpose: string, check: Partial<typeof human> = {}) {
  const query = new URLSearchParams({ type: 'mail', captchaPurpose: purpose, system: 'QUORVEL' });
  return cloud.call('POST', `/user-s/acc/user/email/${encodeURIComponent(to)}/captcha?${query}`, check);
}
const userInfo = async () => (await cloud.call('GET', '/user-s/acc/org/login-user')).body.userInfo;

test.each(['demo@example.com', 'DEMO@example.com', '8613800000000', 'demo'])('%s signs in', async (name) => {
  expect((await cloud.signIn(name)).body).toMatchObject({ token_type: 'bearer', mdc: 'FOREIGN_1' });
  expect((await userInfo()).id).toBe('20001');
  await cloud.call('POST', '/oauth2-s/oauth/logout', {});
  expect((await cloud.call('GET', '/user-s/acc/org/login-user')).status).toBe(401);
});

test('a new user registers, recovers the password and cancels the account', async () => {
  const email = 'mia+home@example.com';
  const { body: code } = await sendCode(email, 'reg');
  expect((await cloud.call('GET', '/_demo/codes')).body).toMatchObject([{ to: email, purpose: 'reg', code }]);
  expect((await cloud.confirm(email, 'wrong')).body).toEqual({ code: 'AUTH_INVALID_CAPTCHA' });
  await cloud.confirm(email, code);
  expect((await cloud.call('GET', '/user-s/acc/my/config')).status).toBe(401);
  const account = {
    credential: digest('sunshine 1'),
    userInfo: { name: 'Mia', regArea: 'DE', system: 'QUORVEL', email },
  };
  expect((await cloud.call('POST', '/user-s/acc/register', account)).status).toBe(200);
  expect((await sendCode(email, 'reg')).body).toEqual({ code: 'EMAIL_ALREADY_REGISTED' });

  const { body: second } = await sendCode(email, 'reset_pwd');
  await cloud.confirm(email, second);
  const query = new URLSearchParams({ identifier: email, identityType: '2', captcha: second });
  await cloud.call('POST', `/user-s/acc/my/password/${digest('moonlight 2')}?${query}`, {});
  expect((await cloud.signIn(email, 'sunshine 1')).status).toBe(412);
  expect((await cloud.signIn(email, 'moonlight 2')).status).toBe(200);

  const { id } = await userInfo();
  expect((await cloud.call('GET', `/user-s/cancel/check/${id}`)).body.pass).toBe(true);
  const { body: third } = await sendCode(email, 'confirm_code');
  const end = { captcha: third, identifier: email, identityType: 2, userId: id };
  expect((await cloud.call('POST', `/user-s/cancel/${id}`, end)).body).toEqual({ cancelSuccess: true });
  expect((await cloud.call('GET', '/user-s/acc/org/login-user')).status).toBe(401);
});

test('too many codes or wrong passwords require a human check, whose result works once', async () => {
  for (let i = 0; i < 3; i += 1) expect((await sendCode('a@example.com', 'reg')).status).toBe(200);
  expect((await sendCode('a@example.com', 'reg')).status).toBe(429);
  expect((await sendCode('a@example.com', 'reg', human)).status).toBe(200);
  expect((await sendCode('a@example.com', 'reg', human)).status).toBe(429);

  for (let i = 0; i < 3; i += 1) await cloud.signIn('demo', 'guess');
  expect((await cloud.signIn('demo')).body).toEqual({ code: 'AUTH_SLIDE_ERROR' });
  expect((await cloud.signIn('demo', undefined, { ...human, token: 't2' })).status).toBe(200);
});

test('a changed password ends every session; an account with homes cannot be cancelled', async () => {
  await cloud.signIn('demo');
  expect((await cloud.call('GET', '/user-s/cancel/check/20001')).body).toMatchObject({
    pass: false,
    exisitUserStationRel: true,
  });
  const change = (old: string) =>
    cloud.call('POST', `/user-s/acc/my/password/${digest(old)}/${digest('new secret')}`, {});
  expect((await change('wrong')).body).toEqual({ code: 'OLD_PASSWORD_WRONG' });
  expect((await change('Demo1234')).status).toBe(200);
  expect((await cloud.call('GET', '/user-s/acc/org/login-user')).status).toBe(401);
});

test('accepts a new phone number with either form of the path', async () => {
  await cloud.signIn('new@example.com');
  const query = 'type=sms&captchaPurpose=bind&system=QUORVEL';
  for (const slash of ['/', '//']) {
    const phone = `15112345${slash.length}0`;
    const { body: code } = await cloud.call(
      'POST',
      `/user-s/acc/user/phone-number/49${phone}/captcha?${query}`,
      {},
    );
    await cloud.call('POST', `/user-s/acc/my${slash}phone-number/49/${phone}?captcha=${code}`, {});
    expect(await userInfo()).toMatchObject({ countryCode: '49', phoneNumber: phone });
  }
});

test('a picture is stored and served; other files are refused', async () => {
  await cloud.signIn('demo');
  const upload = (type: string) => {
    const form = new FormData();
    form.append('file', new File(['picture'], 'me.png', { type }));
    return cloud.call('POST', '/store-s/v2/uploadObject', form);
  };
  expect((await upload('text/html')).body).toEqual({ code: 'INVALID_FILE_TYPE' });
  const { url } = (await upload('image/png')).body;
  expect(await (await fetch(url)).text()).toBe('picture');
});

test('finds people by their exact name, and adds each relation once', async () => {
  await cloud.signIn('demo');
  const search = async (keyword: string) => {
    const query = new URLSearchParams({ keyword, keywordType: '5', page: '1', size: '100', queryMode: 'EQ' });
    return (await cloud.call('GET', `/user-s/acc/users?${query}`)).body.data;
  };
  expect(await search('lena')).toBeUndefined();
  const [{ userInfo: lena, entityRel }] = await search('lena.hoffmann@example.com');
  expect(entityRel).toBeUndefined();
  const relate = (roleId: number) =>
    cloud.call('POST', '/user-s/acc/entity-rel/target-personal', { roleId, targetEntityId: lena.id });
  const { body: id } = await relate(3);
  expect((await relate(10)).body).toBe(id);
  expect((await search('lenahoffmann'))[0].entityRel).toMatchObject({ id, roleId: 10 });
});

test('shows an announcement during its time, and an upgrade to older apps only', async () => {
  const app = { channel: 'Android', platformCode: 'QUORVEL_INTELLGENT', innerVersion: '1' };
  const announcement = () =>
    cloud.call(
      'POST',
      '/announcement-s/announcement/content',
      { ...app, version: '2.1.0', startTime: Date.now(), lan: 'zh' },
      { 'log-lan': 'zh' },
    );
  await cloud.call('POST', '/_demo/clock', { now: Date.parse('2026-05-01') });
  expect((await announcement()).body).toEqual({});
  await cloud.call('POST', '/_demo/clock', { now: Date.parse('2026-06-02') });
  expect((await announcement()).body).toMatchObject({ announcementId: '502', language: 'zh' });

  const newest = async (version: string) =>
    (
      await cloud.call('POST', '/announcement-s/app/upgrade/latest-version', {
        ...app,
        version,
        platform: 'Kestrune',
        type: 1,
      })
    ).body.upgradeType;
  expect([await newest('2.0.9'), await newest('2.1.0'), await newest('2.10.0')]).toEqual([
    'NORMAL_UPGRADE',
    undefined,
    undefined,
  ]);
});
