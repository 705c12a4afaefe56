import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

/** What a list is asked for. `isBrief`: the service chooses the size of the page. */
type Wanted = { code: string; isBrief?: boolean };

/** The code that an express list is filtered by: typed, read, or given by the route. */
export function useBillSearch(given?: string) {
  const [text, setText] = useState('');
  const [wanted, look] = useState<Wanted>({ code: given ?? '' });
  const typed = useRef('');

  // Whoever comes back finds what the field says.
  useFocusEffect(useCallback(() => look({ code: given || typed.current.trim() }), [given]));

  function change(next: string) {
    typed.current = next;
    setText(next);
  }

  function showAll(isBrief?: boolean) {
    change('');
    look({ code: '', isBrief });
  }

  return { text, change, wanted, look, showAll };
}

export type BillSearch = ReturnType<typeof useBillSearch>;
