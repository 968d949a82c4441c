import { startApp } from '../../../demo-cloud/testApp';
import { requestMicroStorageDetailInfo } from './unitData';

test('a unit answers with its record and its live values', async () => {
  const app = await startApp();
  await app.enter('demo@example.com');
  const answer = await requestMicroStorageDetailInfo({
    deviceId: 300101,
    houseId: 1003,
    timezone: 'Asia/Shanghai',
  });
  await app.close();
  expect(answer).toMatchObject({
    isSuccess: true,
    data: {
      originalData: { deviceId: 300101 },
      transformData: { deviceId: 300101, batterySoc: expect.anything() },
    },
  });
});
