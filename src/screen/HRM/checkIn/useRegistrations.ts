import type { HrRequest } from '@/api/hr/hrRequests';
import { useLoad } from '@/components/data/useLoad';
import { isVerdict } from '@/features/checkIn/useWorkDay';
import { NoAnswer } from '@/utils/refusal';

/** Today's overtime or duty. Rows stay when an answer is lost, and go when the service says no. */
export function useRegistrations<Args extends unknown[], Row extends HrRequest>(
  load: Parameters<typeof useLoad<Args, { data?: Row[] }>>[0],
  args: NoInfer<Args> | undefined,
) {
  const { data, error, isLoading, reload, retry } = useLoad(load, args, { silent: true });

  /** A registration goes back whole. One whose reload has failed may lack its last punch, and would wipe that out. */
  async function current(shown: Row) {
    if (!error || !args) return shown;
    const fresh = (await load(...args)).data?.find(({ id }) => id === shown.id);
    if (!fresh) throw new NoAnswer({});
    return fresh;
  }

  return { rows: isVerdict(error) ? [] : (data?.data ?? []), current, isLoading, reload, retry };
}
