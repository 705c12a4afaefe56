import type { Id } from '@/api/client/engine';
import type { DraftName } from '@/platform/outbox/drafts';

/** What is entered for a stored record is kept for it as it stood: once that, or a colleague's change, is stored, it is over. */
export const draftOfChange = (kind: string, record?: { id: Id; updatedAt?: string }): DraftName | undefined =>
  record?.updatedAt ? `Driver ${kind} ${record.id} of ${record.updatedAt}` : undefined;
