import { useRef, useState } from 'react';

import { showFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

/**
 * A bill, an employee, an asset: the record that belongs to a typed or scanned code. It counts for that code alone and
 * falls when the code changes. A code that has been found, or is being looked for, is not asked for again.
 */
export function useLookup<Item>(find: (code: string, isRead: boolean) => Promise<Item>, { silent = false } = {}) {
  const [code, setCode] = useState('');
  const [found, setFound] = useState<{ code: string; record: Item }>();
  const [asked, setAsked] = useState<string>();
  const newest = useRef({ code: '', question: 0 }); // at once, unlike the state

  function change(typed: string) {
    newest.current.code = typed.trim();
    setCode(typed);
  }

  async function ask(wanted: string, isRead: boolean) {
    const question = ++newest.current.question;
    const isNewest = () => newest.current.code === wanted && newest.current.question === question;
    setAsked(wanted);
    try {
      const record = await find(wanted, isRead);
      if (!isNewest()) return undefined;
      setFound({ code: wanted, record });
      return record;
    } catch (error) {
      if (!isNewest()) return undefined;
      if (error instanceof Refusal) setFound(undefined);
      if (!silent) showFailure(error);
      return undefined;
    } finally {
      if (newest.current.question === question) setAsked(undefined);
    }
  }

  return {
    code,
    change,

    /** Answers the record; nothing when there is none, or when another code has been given meanwhile. */
    async look(given = code, isRead = false) {
      change(given);
      const wanted = newest.current.code;
      if (found?.code === wanted) return found.record;
      return wanted && asked !== wanted ? ask(wanted, isRead) : undefined;
    },

    /** Asks anew, since the record may have changed. Until the answer is there, the old one stays. */
    async refresh(given = code) {
      change(given);
      return newest.current.code ? ask(newest.current.code, false) : undefined;
    },

    /** For the next code: what has been found would be asked for anew. */
    clear() {
      change('');
      setFound(undefined);
    },

    record: found?.code === code.trim() ? found.record : undefined,
    isLoading: asked !== undefined && asked === code.trim(),
  };
}
