import { useState } from 'react';

import type { FieldProps } from '@/components/fields/FieldBase';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { localize } from '@/utils/localize';
import { CodeScanner } from './CodeScanner';

type Props = Pick<FieldProps, 'isError' | 'textError' | 'style' | 'onSubmit'> & {
  /** What `useLookup` gives. Without `look`, a code is taken as it is. */
  lookup: {
    code: string;
    change: (code: string) => void;
    /** Gets a code that is complete: typed to its end, or read. */
    look?: (code: string, isRead: boolean) => unknown;
  };
  placeholder?: string;
};

/** Takes the code of a bill or of a delivery order: typed, or read by the reader that fits the user's camera mode. */
export function CodeField({ lookup: { code, change, look }, placeholder = localize('nhapmado'), ...field }: Props) {
  const [isReading, setReading] = useState(false);

  function take(read: string) {
    change(read);
    look?.(read, true);
  }

  return (
    <>
      <ScanTextInput
        {...field}
        placeholder={placeholder}
        value={code}
        onChangeText={change}
        onEndEditing={() => look?.(code, false)}
        onPress={() => setReading(true)}
      />
      <CodeScanner visible={isReading} onClose={() => setReading(false)} onCode={take} />
    </>
  );
}
