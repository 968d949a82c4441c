import { EffectActions } from '@/config/EffectActions';
import { startApp } from '../../../demo-cloud/testApp';
import { watchLayoutEffect } from './effects';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchLayoutEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

const path = '/maintain-s/power/system/1002/optimizer';
const replace = () =>
  app.ask(EffectActions.REQUEST_ADD_OPTIMIZER, {
    houseId: '1002',
    gatewayId: 200301,
    oldSn: '3410017919',
    newSn: '34100215838',
  });

test('an optimizer counts as replaced if only the new one is listed, whatever has become of the answer', async () => {
  app.plan(`${path}/add`, { status: 500 });
  expect(await replace()).not.toHaveProperty('isLost');
  // The service may still be at it.
  app.plan(`${path}/add`, { status: 504 });
  expect(await replace()).toMatchObject({ isSuccess: false, isLost: true });
  app.plan(`${path}/add`, { isLost: true });
  app.plan('*/device-list', { status: 500 });
  expect(await replace()).toMatchObject({ isSuccess: false, isLost: true });
  app.plan(`${path}/add`, { status: 412 });
  app.plan('*/device-list', { status: 200, body: [{ deviceSn: '34100323757' }] });
  expect(await replace()).toMatchObject({ isSuccess: false });
  // The service refuses to do it twice.
  expect(await replace()).toMatchObject({ isSuccess: true });
});
