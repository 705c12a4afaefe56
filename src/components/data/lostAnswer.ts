import { NoAnswer, Refusal } from '@/utils/refusal';

/**
 * For the `catch` of what neither changes a loaded record, as `useChange` does, nor makes one, as `useMake`: it is no
 * failure if the service turns out to have it.
 */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};

/** For a decision about rows that colleagues decide about, too: a refusal names those that are no longer there. */
export const nameGone =
  <Row>(
    chosen: Row[],
    current: () => Promise<Row[] | null | undefined>,
    idOf: (row: Row) => unknown,
    nameOf: (row: Row) => string,
  ) =>
  async (error: unknown) => {
    if (!(error instanceof Refusal)) throw error;
    const left = ((await current().catch(() => undefined)) ?? chosen).map(idOf);
    const gone = chosen.filter((row) => !left.includes(idOf(row))).map(nameOf);
    throw gone.length > 0 ? new Refusal([error.message, ...gone].join('\n'), error.reply) : error;
  };
