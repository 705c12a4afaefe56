import type { Operation } from './engine';

/** What a reply tells about its page. */
type Found<Item, Total> = {
  /** A missing list is an empty one. */
  items?: Item[] | null;
  /** The number of the last page. Without it there is but one page. */
  lastPage?: number | string;
  /** How many there are in all, in the words of the screen that shows it. */
  total?: Total;
};

/**
 * The pages of an operation, for a list that grows while it is scrolled. `ask` names a page in the service's own
 * fields, `read` finds the rows in its reply, given also what was asked; the list's filter is the rest of the record.
 * The page goes last, unless the filter holds its fields at their place.
 */
export function pagesOf<Query extends object, Reply, Asked extends object, Item, Total = number>(
  operation: Operation<[query: Query], Reply>,
  ask: (page: number, filter: Partial<Query>) => Asked,
  read: (reply: Reply, query: Query) => Found<Item, Total>,
) {
  const load = async (filter: Omit<Query, keyof Asked> & Partial<Asked>, page: number) => {
    const query = { ...filter, ...ask(page, filter as object) } as unknown as Query;
    const { items, lastPage, total } = read(await operation(query), query);
    const rows = Array.isArray(items) ? items.filter((item) => item != null) : [];
    // The list ends with an empty page, and when the reply has no readable number of pages.
    return { items: rows, isLast: rows.length === 0 || !(page < Number(lastPage)), total };
  };
  return Object.assign(load, { address: operation.address });
}

/** The rows of all pages, for a search that must not miss one. */
export async function allPages<Filter, Item>(
  load: (filter: Filter, page: number) => Promise<{ items: Item[]; isLast: boolean }>,
  filter: NoInfer<Filter>,
  page = 1,
): Promise<Item[]> {
  const { items, isLast } = await load(filter, page);
  return isLast ? items : [...items, ...(await allPages(load, filter, page + 1))];
}

/** How many pages so many rows fill. */
export const pageCount = (total: number | string | undefined, size: number) => Math.ceil(Number(total) / size) || 0;
