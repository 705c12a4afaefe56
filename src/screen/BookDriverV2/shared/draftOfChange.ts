import type { Id } from '@/api/client/engine';
import type { DraftName } from '@/platform/outbox/drafts';

/** What is entered for a stored record is kept for it as it stood: it lies over no colleague's change. */
export const draftOfChange = (kind: string, record?: { id: Id; updatedAt?: string }): DraftName | undefined =>
  record && `Driver ${kind} ${record.id} of ${record.updatedAt ?? JSON.stringify(record)}`;
