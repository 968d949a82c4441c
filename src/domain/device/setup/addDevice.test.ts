import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { failure } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { addDeviceToHouse } from './addDevice';

test.each<[object, TextKey]>([
  [{ addedByOther: true }, 'add_device_tips_1'],
  [{ existedInPlant: true }, 'add_device_tips_2'],
  [{}, 'add_device_tips_3'],
])('says why a device could not be added: %j', async (objection, text) => {
  const tell = jest.spyOn(HudUtil, 'tell').mockResolvedValue();
  const ask = (async () => failure(objection)) as unknown as Asker;
  const answer = await addDeviceToHouse(ask, { houseId: 1, deviceSn: 'A' });
  expect(answer).toEqual({ isSuccess: false, data: { deviceSn: 'A' } });
  expect(tell).toHaveBeenLastCalledWith({ message: i18nt(text) });
});
