import { renderHook } from '@testing-library/react-native';
import { HudUtil } from '../../../core/hud';
import { failure, success } from '../../../store/effects';
import { useSharedSetting } from './useSharedSetting';

test('asks before it replaces what another phone has saved since the page was opened', async () => {
  let stored = 'as opened';
  const ask = jest.spyOn(HudUtil, 'ask').mockResolvedValue(false);
  const { result } = renderHook(() =>
    useSharedSetting({
      loaded: 'as opened',
      read: async () => success(stored),
      toSent: (plan: string) => ({ plan }),
    }),
  );
  const save = (edited: string, isPublished = true) =>
    result.current(edited, {}, async () => {
      stored = edited;
      return isPublished ? success(edited) : failure();
    });

  // What was saved and could not be published is still one's own.
  expect(await save('mine', false)).toEqual(failure());
  expect(await save('mine, edited')).toEqual(success('mine, edited'));
  expect(ask).not.toHaveBeenCalled();

  stored = 'theirs';
  expect(await save('mine')).toBeNull();
  expect([stored, ask.mock.calls.length]).toEqual(['theirs', 1]);
  ask.mockResolvedValue(true);
  expect(await save('mine')).toEqual(success('mine'));
  expect([stored, ask.mock.calls.length]).toEqual(['mine', 2]);
});
