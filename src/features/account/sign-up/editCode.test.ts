import { editCode, findBox } from './editCode';

/** Types like a keyboard: `<` deletes a character. The cursor stands at the end, whatever the box. */
function type(code: string, chosen: number | null, keys: string[]) {
  let state: { code: string; next: number | null } = { code, next: chosen };
  for (const key of keys) {
    const box = findBox(state.code, state.next);
    state = editCode(state.code, box, key === '<' ? state.code.slice(0, -1) : state.code + key, 6);
  }
  return state.code;
}

test.each([
  ['a wrong digit is deleted and typed anew', '236241', 1, ['<', '2'], '226241'],
  ['or overwritten', '236241', 1, ['2'], '226241'],
  ['its box stays empty meanwhile', '236241', 1, ['<'], '2 6241'],
  ['deleting in an empty box leads to the one before', '236241', 2, ['<', '<', '<'], '2  241'],
  ['typing on overwrites the next boxes', '236241', 3, ['9', '8', '7'], '236987'],
  ['without a chosen box, a gap is filled first', '23 62', null, ['5'], '23562'],
  ['a part is pasted into a box', '236241', 2, ['98'], '239841'],
  ['a whole code is pasted into any box', '236241', 3, ['12 34 56'], '123456'],
  ['and otherwise typing goes on at the end', '2362', null, ['4', '<', '5'], '23625'],
])('%s', (_what, code, chosen, keys, expected) => {
  expect(type(code, chosen, keys)).toBe(expected);
});
