import { EffectActions } from '@/config/EffectActions';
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

function upload(path: string, status: number) {
  if (path === READING) app.plan(UPLOAD, { status: 200, body: { url: 'photo' } });
  app.plan(path, { status });
  return app.ask(EffectActions.REQUEST_UPLAOD_RECOGNISE_DRAWINGS, { houseId: '1002', path: 'photo.jpg' });
}

test.each([
  [UPLOAD, 413, 'REFUSED'],
  [UPLOAD, 429, 'NETWORK'],
  [UPLOAD, 500, 'NETWORK'],
  [READING, 412, 'NOT_RECOGNISED'],
  // The photo is fine, but people may not do that, the service is too busy, or its gateway does not wait.
  [READING, 403, 'NETWORK'],
  [READING, 429, 'NETWORK'],
  [READING, 503, 'NETWORK'],
  [READING, 504, 'NETWORK'],
])('%s answers %i: %s', async (path, status, cause) => {
  expect(readDrawingFailure(await upload(path, status))).toMatchObject({ cause });
});

test.each([UPLOAD, READING])('a token that %s refuses ends the session', async (path) => {
  const refusedToken = jest.fn();
  connectClient({ refusedToken });
  await upload(path, 401);
  expect(refusedToken).toHaveBeenCalledTimes(1);
});
