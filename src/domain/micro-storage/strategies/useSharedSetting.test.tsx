import { renderHook } from '@testing-library/react-native';
import { DialogHelper } from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { success } from '@/store/effects';
import { useSharedSetting } from './useSharedSetting';

test('asks before it replaces a setting that another phone has saved meanwhile', async () => {
  let stored = 'as opened';
  let isCovered = false;
  jest.spyOn(DialogHelper, 'showSetLoading').mockImplementation(() => {
    isCovered = true;
  });
  jest.spyOn(DialogHelper, 'hideSet').mockImplementation(() => {
    isCovered = false;
  });
  let isWanted = false;
  const ask = jest.spyOn(HudUtil, 'ask').mockImplementation(async () => {
    // People may leave without answering the question. Nothing may cover the app then.
    expect(isCovered).toBe(false);
    return isWanted;
  });
  const { result } = renderHook(() =>
    useSharedSetting({
      loaded: 'as opened',
      read: async () => success(stored),
      toSent: (plan: string) => ({ plan }),
    }),
  );
  const save = async (edited: string) => {
    if (await result.current(edited)) stored = edited;
    return [stored, ask.mock.calls.length];
  };

  // Changes by this page itself need no question.
  await save('mine');
  expect(await save('mine, edited')).toEqual(['mine, edited', 0]);

  stored = 'theirs';
  expect(await save('mine')).toEqual(['theirs', 1]);
  isWanted = true;
  expect(await save('mine')).toEqual(['mine', 2]);
});
