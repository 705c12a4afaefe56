import { useRef, useState } from 'react';

import { showErrorMessage } from '@/utils/messages';

/**
 * A bill, an employee, an asset: the record that belongs to a typed or scanned code. It counts for that code alone and
 * falls when the code changes. A code that has been found, or is being looked for, is not asked for again.
 */
export function useLookup<Item>(find: (code: string) => Promise<Item>, { silent = false } = {}) {
  const [code, setCode] = useState('');
  const [found, setFound] = useState<{ code: string; record: Item }>();
  const [asked, setAsked] = useState<string>();
  const newest = useRef(''); // at once, unlike the state

  function change(typed: string) {
    newest.current = typed.trim();
    setCode(typed);
  }

  /** Answers the record; nothing when there is none, or when another code has been given meanwhile. */
  async function look(typed = code) {
    change(typed);
    const wanted = newest.current;
    if (found?.code === wanted) return found.record;
    if (!wanted || asked === wanted) return undefined;

    setAsked(wanted);
    const isNewest = () => newest.current === wanted;
    try {
      const record = await find(wanted);
      if (!isNewest()) return undefined;
      setFound({ code: wanted, record });
      return record;
    } catch (error) {
      if (isNewest() && !silent) showErrorMessage((error as Error).message);
      return undefined;
    } finally {
      setAsked((latest) => (latest === wanted ? undefined : latest));
    }
  }

  return {
    code,
    change,
    look,
    record: found?.code === code.trim() ? found.record : undefined,
    isLoading: asked !== undefined && asked === code.trim(),
  };
}
