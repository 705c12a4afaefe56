import { useAsk } from './useAction';
import { rowIn } from './useChange';

/** Opens a row of a list for a change, as the service has it now. A row that is gone by now is not opened. */
export function useOpenFresh<Row, More extends unknown[]>(
  current: () => Promise<Row[] | null | undefined>,
  keyOf: (row: Row) => unknown,
  open: (row: Row, ...more: More) => void,
) {
  return useAsk(async ({ leave }, listed: Row, ...more: More) => {
    const row = await rowIn(current, keyOf)(listed);
    if (row) leave(() => open(row, ...more));
  });
}
