import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Pressable } from 'react-native';
import { DoubleTapGuard, useDoubleTapGuard } from './DoubleTapGuard';

const press = jest.fn();
function Opener() {
  const [isOpen, setOpen] = useState(false);
  useDoubleTapGuard(isOpen);
  return (
    <Pressable
      role="button"
      onPress={() => {
        press();
        setOpen(true);
      }}
    />
  );
}

test('the second half of a slow double click does nothing to what the first one has opened', () => {
  const page = document.body.appendChild(document.createElement('div'));
  flushSync(() =>
    createRoot(page).render(
      <DoubleTapGuard>
        <Opener />
      </DoubleTapGuard>,
    ),
  );
  const click = (detail: number, timeStamp: number) => {
    for (const type of ['mousedown', 'mouseup', 'click']) {
      const event = new MouseEvent(type, { bubbles: true, cancelable: true, buttons: 1, detail });
      Object.defineProperty(event, 'timeStamp', { value: timeStamp });
      flushSync(() => void page.querySelector('button')!.dispatchEvent(event));
    }
    return press.mock.calls.length;
  };
  expect([click(1, 1000), click(2, 1450), click(1, 3000), click(2, 3450)]).toEqual([1, 1, 2, 3]);
});
