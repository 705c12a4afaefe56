/*
 * Keeps the draft both as state for rendering and in a ref for code that runs after a wait.
 * `change` writes to both, and the lookups read the ref, so an answer is judged by what the field
 * holds when it arrives. Lookups that are under way are shared by field and code, which lets the
 * end of editing and the send button ask for the same person without a second request.
 */
import { useLayoutEffect, useRef } from 'react';

import { getQuitEmpHRM } from '@/api/hr/departments';
import { getQuitTicket } from '@/api/tickets/resignations';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useRunning } from '@/components/data/useRunning';
import { showFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { hasLeaver, hasSuperior, newDraft, withLeaver, withSuperior, type Draft } from './draft';

/** The request that is being written, and the two lookups that fill it. */
export function useDraft() {
  const [draft, setDraft] = useKeptForm('QOV resignation', newDraft());
  const latest = useRef(draft); // for whoever has waited for a lookup
  useLayoutEffect(() => void (latest.current = draft), [draft]); // the phone may have kept one
  // From field and code to the answer that is awaited. In a ref, so that it outlasts a render.
  const running = useRef(new Map<string, Promise<boolean>>());
  const [isLooking, during] = useRunning();

  // A function is given the newest draft, which makes it the form to use after a wait.
  function change(changes: Partial<Draft> | ((current: Draft) => Partial<Draft>)) {
    const changed = typeof changes === 'function' ? changes(latest.current) : changes;
    // Done at once and not with the next render, so that two changes in a row build on each other
    // and `current` sees them directly.
    latest.current = { ...latest.current, ...changed };
    setDraft(changed);
  }

  /** Tells whether the field's person was found. An answer counts only while the field holds what was asked. */
  function look<Found>(
    field: 'leaverText' | 'superiorText',
    find: (query: { user_code: string }) => Promise<{ data: Found }>,
    take: (found: Found) => Partial<Draft>,
    fail: (error: unknown) => Partial<Draft>,
  ) {
    const user_code = latest.current[field];
    // The field is part of the key, since the same code may be asked for as leaver and as
    // superior.
    const question = `${field} ${user_code}`;

    async function ask() {
      try {
        const { data } = await find({ user_code });
        // If NV0124 was asked for and the field now holds NV0141, the answer is dropped without a
        // change. A late failure is dropped likewise, without a message.
        if (latest.current[field] !== user_code) return false;
        change(take(data));
        return true;
      } catch (error) {
        if (latest.current[field] !== user_code) return false;
        showFailure(error);
        change(fail(error));
        return false;
      }
    }

    // An equal question under way is joined, so a failure is told once. The entry goes when the
    // answer is in, which lets a later try ask anew.
    const answer = running.current.get(question) ?? during(ask()).finally(() => running.current.delete(question));
    running.current.set(question, answer);
    return answer;
  }

  return {
    draft,
    change,
    current: () => latest.current,
    isLooking,

    async lookLeaver() {
      // Asks nothing for a blank field or a leaver already found. A refusal empties the field and
      // the leaver; after another failure the typed code stays for a new try.
      if (hasLeaver(latest.current) || !latest.current.leaverText.trim()) return;
      await look(
        'leaverText',
        getQuitTicket,
        (found) => withLeaver(latest.current, found),
        (error) => (error instanceof Refusal ? { leaver: {}, leaverText: '' } : {}),
      );
    },

    /** False when a code was typed and nobody found. */
    async lookSuperior() {
      // Blanks count as no superior, and this removes one found earlier. It comes before the check
      // below, which then compares the emptied values.
      if (!latest.current.superiorText.trim()) change(withSuperior());
      if (hasSuperior(latest.current)) return true;
      return look(
        'superiorText',
        getQuitEmpHRM,
        (found) => withSuperior(found.emp_code, found.full_name, true),
        () => withSuperior(),
      );
    },
  };
}

export type DraftState = ReturnType<typeof useDraft>;
