import { EventNameType } from '@/config/EventNameType';
import { StorageKeys } from '@/config/StorageKeys';
import { addFirebaseLogEvent } from './analytics';
import { AppAnalysis } from './native/nativeApp';
import { StorageUtil } from './storage';

jest.mock('./native/nativeApp', () => ({ AppAnalysis: { addLogEventWithName: jest.fn() } }));

const settle = () => new Promise((done) => setTimeout(done));

test('sends usage events only once the user has agreed', async () => {
  addFirebaseLogEvent(EventNameType.LOGIN_LOGIN_BTN);
  await settle();
  expect(AppAnalysis?.addLogEventWithName).not.toHaveBeenCalled();

  await StorageUtil.saveDataAsync(StorageKeys.IS_PROTOCOL_AGREED, true);
  addFirebaseLogEvent(EventNameType.MINE_FEEDBACK_TEXT);
  addFirebaseLogEvent('');
  await settle();
  expect(AppAnalysis?.addLogEventWithName).toHaveBeenCalledTimes(1);
  expect(AppAnalysis?.addLogEventWithName).toHaveBeenCalledWith('mine_feback_text', undefined);
});
