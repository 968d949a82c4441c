import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { useBackKey } from './useBackKey';

jest.useFakeTimers();

function App() {
  useBackKey();
  return null;
}

test('a browser that is slow to go back is not told twice', () => {
  history.replaceState({ steps: 1 }, '');
  const go = jest.spyOn(history, 'go').mockReturnValue();
  flushSync(() => createRoot(document.createElement('div')).render(<App />));
  jest.advanceTimersByTime(3000);
  expect(go.mock.calls).toEqual([[-1]]);
});
