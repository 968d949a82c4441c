import { renderHook } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { useKeyboard } from './useKeyboard';

test('knows about a keyboard that was open before', () => {
  jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  jest.spyOn(Keyboard, 'metrics').mockReturnValue({ screenX: 0, screenY: 544, width: 390, height: 300 });
  expect(renderHook(useKeyboard).result.current.keyboardHeight).toBe(300);
});
