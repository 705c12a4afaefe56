import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

/** What a list is asked for. `isBrief`: the service chooses the size of the page. */
type Wanted = { code: string; isBrief?: boolean };

/** The code that an express list is filtered by: typed, read, or given by the route until the field changes. */
export function useBillSearch(route?: { barcodes?: string }) {
  const [text, setText] = useState('');
  const [wanted, look] = useState<Wanted>({ code: route?.barcodes ?? '' });
  /** What the list is filtered by for whoever comes back. */
  const standing = useRef('');
  const taken = useRef<typeof route>(undefined);

  useFocusEffect(
    useCallback(() => {
      if (route?.barcodes && route !== taken.current) standing.current = route.barcodes;
      taken.current = route;
      look({ code: standing.current });
    }, [route]),
  );

  function change(next: string) {
    standing.current = next.trim();
    setText(next);
  }

  function showAll(isBrief?: boolean) {
    change('');
    look({ code: '', isBrief });
  }

  return { text, change, wanted, look, showAll };
}

export type BillSearch = ReturnType<typeof useBillSearch>;
