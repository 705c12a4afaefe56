import type { Id } from '@/api/client/engine';

/** Several ids as the HR service takes them: "(15,12)". */
export const idList = (ids: Id[]) => `(${ids.join(',')})`;
