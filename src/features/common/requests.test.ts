import { startApp } from '../../../demo-cloud/testApp';
import { EffectActions } from '../../config/EffectActions';
import { watchCommonEffect } from './effects';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchCommonEffect();
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(() => void app.takeRequests());

test.each([
  [EffectActions.REQUEST_DATA_CENTER_LIST, { keyword: 'germ' }, [expect.objectContaining({ code: 'DE' })]],
])('%s', async (type, payload, answer) => {
  expect(await app.ask(type, payload)).toMatchObject({ isSuccess: true, data: answer });
  expect(app.takeRequests()).toEqual([expect.objectContaining({ problem: undefined })]);
});
