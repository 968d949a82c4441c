import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { connectClient } from '@/net/client';
import { startApp } from '../../../demo-cloud/testApp';
import { readDrawingFailure } from './drawings';
import { watchLayoutEffect } from './effects';

jest.mock('@/core/phone/formFile', () => ({ readFormFile: async () => new Blob(['photo']) }));

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchLayoutEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

const UPLOAD = '/store-s/v2/uploadObject';
const READING = '/maintain-s/station/layout/photo/recognition/1002';

function upload(path: string, status: number, body?: unknown) {
  if (path === READING) app.plan(UPLOAD, { status: 200, body: { url: 'photo' } });
  app.plan(path, { status, body });
  return app.ask(EffectActions.REQUEST_UPLAOD_RECOGNISE_DRAWINGS, { houseId: '1002', path: 'photo.jpg' });
}

test.each([
  [UPLOAD, 413, 'REFUSED'],
  [READING, 412, 'NOT_RECOGNISED'],
])('%s answers %i: %s', async (path, status, cause) => {
  expect(readDrawingFailure(await upload(path, status))).toMatchObject({ cause });
});

// Neither the photo nor the network is to blame.
test.each([
  [403, 'request_status_403'],
  [429, 'request_status_429'],
  [503, 'request_status_500'],
  [504, 'request_status_500'],
] as const)('says why the service has not looked at a photo: %i', async (status, reason) => {
  for (const path of [UPLOAD, READING])
    expect(await upload(path, status)).toEqual({ isSuccess: false, reason: i18nt(reason) });
});

test("a proxy's message does not mean that a drawing has no labels", async () => {
  expect(await upload(READING, 200, 'upstream request timeout')).toMatchObject({
    data: { cause: 'NETWORK' },
  });
});

test.each([UPLOAD, READING])('a token that %s refuses ends the session', async (path) => {
  const refusedToken = jest.fn();
  connectClient({ refusedToken });
  await upload(path, 401);
  expect(refusedToken).toHaveBeenCalledTimes(1);
});
