import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** Puts the cursor into a field half a second after `cause` has changed, when a sheet or a menu has come to rest. */
export function useLateFocus(cause: unknown) {
  const field = useRef<TextInput>(null);

  useEffect(() => {
    if (!cause) return;
    const timer = setTimeout(() => field.current?.focus(), 500);
    return () => clearTimeout(timer);
  }, [cause]);

  return field;
}
