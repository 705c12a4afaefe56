import { useRef, useState } from 'react';

import { commonFailure, showFailure } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';

/**
 * A bill, an employee, an asset: the record that belongs to a typed or scanned code. It counts for that code alone and
 * falls when the code changes. A code that has been found, or is being looked for, is not asked for again.
 */
export function useLookup<Item>(
  find: (code: string, isRead: boolean) => Promise<Item>,
  /** Failures that are not heard: none, all, or those that it names. */
  { silent = false }: { silent?: boolean | ((error: unknown) => boolean) } = {},
) {
  const [code, setCode] = useState('');
  const [found, setFound] = useState<{ code: string; record: Item }>();
  const [failure, setFailure] = useState<{ code: string; error: unknown }>();
  const [asked, setAsked] = useState<string>();
  // At once, unlike the states.
  const newest = useRef('');
  const running = useRef<{ code: string; answer: Promise<Item> }>(undefined);
  const unanswered = useRef<string>(undefined);

  function change(typed: string) {
    newest.current = typed.trim();
    setCode(typed);
  }

  async function answerTo(question: { code: string; answer: Promise<Item> }) {
    const isNewest = () => running.current === question && newest.current === question.code;
    try {
      const record = await question.answer;
      if (!isNewest()) return undefined;
      setFound({ code: question.code, record });
      setFailure(undefined);
      return record;
    } catch (error) {
      if (!isNewest()) return undefined;
      setFailure({ code: question.code, error });
      if (!isDeclined(error)) unanswered.current = question.code;
      if (error instanceof Refusal) setFound(undefined);
      if (!(typeof silent === 'function' ? silent(error) : silent)) showFailure(error);
      return undefined;
    }
  }

  function ask(wanted: string, isRead: boolean) {
    const question = { code: wanted, answer: find(wanted, isRead) };
    running.current = question;
    unanswered.current = undefined;
    setAsked(wanted);
    return answerTo(question).finally(() => {
      if (running.current !== question) return;
      running.current = undefined;
      setAsked(undefined);
    });
  }

  return {
    code,
    change,

    /** Answers the record; nothing when there is none, or when another code has been given meanwhile. */
    async look(given = code, isRead = false) {
      change(given);
      const wanted = newest.current;
      if (!wanted) return undefined;
      if (found?.code === wanted) return found.record;
      const answer =
        running.current?.code === wanted ? running.current.answer.catch(() => undefined) : ask(wanted, isRead);
      const record = await answer;
      return newest.current === wanted ? record : undefined;
    },

    /** What to say when `look` has brought nothing: `missing`, unless the service has not answered. */
    whyNone: (missing: string) => (newest.current === unanswered.current ? commonFailure : missing),

    /** Asks anew, since the record may have changed. Until the answer is there, the old one stays. */
    async reload(given = code) {
      change(given);
      return newest.current ? ask(newest.current, false) : undefined;
    },

    /** Shows the record of this code as it has been read elsewhere. */
    renew(record: Item) {
      setFound({ code: newest.current, record });
    },

    /** For a field that shows the record in place of its code: a longer code may begin with the one that was found. */
    type(typed: string) {
      change(typed);
      setFound(undefined);
    },

    /** For the next code. What has been found would be asked for anew. */
    clear() {
      change('');
      setFound(undefined);
    },

    record: found?.code === code.trim() ? found.record : undefined,
    /** What went wrong with this code. Only a refusal says that nothing has it. */
    error: failure?.code === code.trim() ? failure.error : undefined,
    isLoading: asked !== undefined && asked === code.trim(),
  };
}
