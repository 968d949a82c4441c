import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { SubText } from './SubText';

test('a value still changes after the browser has translated the page', () => {
  const page = document.createElement('div');
  const root = createRoot(page);
  const show = (power: number) => flushSync(() => root.render(<SubText>{power} W</SubText>));
  show(700);
  const texts = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
  const found: Text[] = [];
  while (texts.nextNode()) found.push(texts.currentNode as Text);
  for (const text of found) {
    const translated = document.createElement('font');
    translated.textContent = text.data;
    text.replaceWith(translated);
  }
  show(1200);
  expect(page.textContent).toBe('1200 W');
});
