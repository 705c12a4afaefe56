/*
 * Keeps whether today's pledge has been given, in React state for the components below and as a
 * day in storage for the next start. The stored day is read once after mounting, and commit writes
 * both.
 */
import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

import { LAST_COMMITMENT_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

type Commitment = {
  /** Whether today's pledge has been given; undefined until that is known. */
  hasCommitted?: boolean;
  commit: () => void;
};

const CommitmentContext = createContext<Commitment | undefined>(undefined);

export function useCommitment() {
  const commitment = useContext(CommitmentContext);
  if (!commitment) throw new Error('useCommitment must be used within a CommitmentProvider');
  return commitment;
}

/** "Tue Dec 17 2024": phones keep the day of the last pledge in this form. */
const today = () => new Date().toDateString();

export function CommitmentProvider({ children }: { children: ReactNode }) {
  const [hasCommitted, setHasCommitted] = useState<boolean>();

  useEffect(() => {
    try {
      const isToday = storage.getString(LAST_COMMITMENT_KEY) === today();
      // Any other day is emptied, so storage holds either today or ''.
      if (!isToday) storage.set(LAST_COMMITMENT_KEY, '');
      setHasCommitted(isToday);
    } catch (error) {
      // hasCommitted stays undefined after a failed read, so nobody is asked.
      console.error('Error checking commitment:', error);
    }
  }, []);

  function commit() {
    // Stored first: if this throws, the state is untouched and the pledge stays open.
    storage.set(LAST_COMMITMENT_KEY, today());
    setHasCommitted(true);
  }

  return <CommitmentContext value={{ hasCommitted, commit }}>{children}</CommitmentContext>;
}
