import { useEffect, useState } from 'react';

import { keepDraft, readDraft } from '@/platform/outbox/drafts';

/**
 * What is entered now for something that is done later, texts and photos. It stays under its name, through Back and a
 * restart, until `endDraft`.
 */
export function useKeptForm<Form extends object>(name: string) {
  const [entered, setEntered] = useState<Partial<Form>>({});

  useEffect(() => {
    void readDraft(name).then((kept) => setEntered((current) => ({ ...(kept as Partial<Form>), ...current })));
  }, [name]);

  function change(changes: Partial<Form>) {
    setEntered((current) => ({ ...current, ...changes }));
    keepDraft(name, changes).catch(console.warn);
  }

  return [entered, change] as const;
}
