import type { Page } from '@/components/data/usePagedList';

type Asked = { page: number; filter: string; resolve: (page: Page<string>) => void; reject: (error: Error) => void };

/** Loads a list whose pages the test answers, in any order: `asked[0].resolve(page('a1', 'a2'))`. */
export function heldPages() {
  const asked: Asked[] = [];
  const load = (filter: string, page: number) =>
    new Promise<Page<string>>((resolve, reject) => void asked.push({ filter, page, resolve, reject }));
  return { asked, load: Object.assign(load, { address: 'GET rows' }) };
}

/** Two rows fill it: with fewer it is the last one. */
export const page = (...items: string[]) => ({ items, isLast: items.length < 2 });
