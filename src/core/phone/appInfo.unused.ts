import { Platform } from 'react-native';
import { checkIsNeedAppUpgrade4Auto } from './appInfo';

/** Whether people may look for a new version themselves: on iPhones the App Store has it. */
export const checkIsNeedAppUpgrade4Manual = async (): Promise<boolean> =>
  Platform.OS !== 'ios' && (await checkIsNeedAppUpgrade4Auto());
