import { Platform } from 'react-native';
import { nativeApp } from '../native/nativeApp';
import { checkIsCanShowInsurance, checkIsNeedAppUpgrade4Auto } from './appInfo';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', 'googleplay', true, false],
  ['android', 'HUAWEI', false, true],
  ['android', '', true, true],
  ['ios', 'googleplay', true, true],
  ['web', '', true, false],
] as const)('on %s from "%s": insurance %s, own upgrades %s', async (os, channel, isInsured, isUpgraded) => {
  jest.replaceProperty(Platform, 'OS', os as typeof Platform.OS);
  jest.spyOn(nativeApp, 'getChannelValue').mockResolvedValue(channel);
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue('release');
  expect([await checkIsCanShowInsurance(), await checkIsNeedAppUpgrade4Auto()]).toEqual([
    isInsured,
    isUpgraded,
  ]);
});
