import { useState } from 'react';
import { withFailureTold } from '@/net/client';
import { parseErrorCode } from '@/net/errorCodes';

interface Fault<Field extends string> {
  field: Field;
  text: string;
}

/**
 * Texts of a form and the fault of one field. `codes` maps the service's error codes to fields: requests with
 * `hooks` then show these errors at their field, and all others as usual.
 */
export function useForm<Field extends string>(
  start: Record<Field, string>,
  codes: Partial<Record<string, NoInfer<Field>>> = {},
) {
  const [texts, setTexts] = useState(start);
  const [fault, setFault] = useState<Fault<Field> | null>(null);
  const change = (field: Field, text: string) => {
    setTexts((others) => ({ ...others, [field]: text }));
    setFault((former) => (former?.field === field ? null : former));
  };
  return {
    texts,
    change,
    setFault,
    /** Props for the `SectionTextInput` of a field. */
    propsOf: (field: Field) => ({
      value: texts[field],
      errorText: fault?.field === field ? fault.text : undefined,
      onChangeText: (text: string) => change(field, text),
    }),
    hooks: {
      ...withFailureTold,
      errorHandler(status: number, code?: string): boolean | undefined {
        const field = code && codes[code];
        if (!field) return withFailureTold.errorHandler(status);
        setFault({ field, text: parseErrorCode(code) });
        return true;
      },
    },
  };
}
