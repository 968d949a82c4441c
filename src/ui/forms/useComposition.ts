import { type RefObject, useEffect, useRef, useState } from 'react';
import { Platform, type TextInput } from 'react-native';

/**
 * For fields whose value differs from what was typed. `composed` is what people are composing in a browser, or null:
 * the field must show it as it is, since another text would end the composition.
 */
export function useComposition(field: RefObject<TextInput | null>) {
  const isComposing = useRef(false);
  const [composed, setComposed] = useState<string | null>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const element = field.current as unknown as HTMLElement;
    let ending: ReturnType<typeof setTimeout>;
    const begin = () => {
      clearTimeout(ending);
      isComposing.current = true;
    };
    const finish = () => {
      isComposing.current = false;
      setComposed(null);
    };
    // Firefox only tells the last change after the end.
    const end = () => {
      ending = setTimeout(finish);
    };
    element.addEventListener('compositionstart', begin);
    element.addEventListener('compositionend', end);
    return () => {
      clearTimeout(ending);
      element.removeEventListener('compositionstart', begin);
      element.removeEventListener('compositionend', end);
    };
  }, [field]);
  return { composed, keep: (typed: string) => isComposing.current && setComposed(typed) };
}
