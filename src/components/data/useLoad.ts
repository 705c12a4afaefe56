import { hashKey, useQuery, type QueryKey } from '@tanstack/react-query';

import { lastChange } from '@/api/client/engine';
import { Refusal } from '@/utils/refusal';
import { useFailure, type Silent } from './failures';
import { queries, questionOf, type Load } from './queries';
import { useRunning } from './useRunning';
import { useVisits } from './useVisits';

type Options = {
  silent?: Silent;
  /**
   * Off, for a form: it waits for the first answer, even if an older one is there, and keeps what it has begun with.
   * "toApp", for a page: whoever comes back from another screen finds what they left, unless they have changed something
   * since, the app was away, or an action has been refused.
   */
  asksOnReturn?: boolean | 'toApp';
  /** Which failures are an answer, too: there is nothing. Any refusal, or a narrower rule such as `isDeclined`. */
  isAnswer?: (error: unknown) => boolean;
};

const isRefusal = (error: unknown) => error instanceof Refusal;

/**
 * What one operation answers, asked anew whenever the screen comes to the front or the arguments change. Without
 * arguments nothing is asked. The answer stays while the same is asked again, also when that fails; it goes as soon as
 * something else is asked. A list to choose from comes by `useOptions`.
 */
export function useLoad<Args extends unknown[], Reply>(
  load: Load<Args, Reply>,
  args: Args | undefined,
  { silent = false, asksOnReturn = true, isAnswer = isRefusal }: Options = {},
) {
  const question = questionOf(load, args);
  const { data, dataUpdatedAt, error, isFetching, refetch } = useQuery(question, queries);

  const isAsked = args !== undefined;
  useVisits(({ isOld, isQuiet }) => {
    if (!isAsked || !asksOnReturn || (asksOnReturn === 'toApp' && !isOld)) return;
    if (isQuiet && data !== undefined && !error) return void look(question).catch(() => undefined);
    // The first visit has asked already, unlike one that must not be content with a request from before a change.
    void refetch({ cancelRefetch: isOld });
  });

  useFailure(error, silent);

  const [isCalled, during] = useRunning();
  async function askOnceMore() {
    // What is under way ends first: where one change follows another, nothing would come before the last one.
    const now = queries.getQueryState(question.queryKey);
    if (now?.data !== undefined && now.fetchStatus === 'fetching') await refetch({ cancelRefetch: false });
    return refetch({ cancelRefetch: false });
  }
  const reload = async () => (await during(askOnceMore())).isSuccess;
  const isForm = !asksOnReturn; // what is typed over an old record would hide a colleague's change
  const isLoading = isFetching && (isForm || isCalled || dataUpdatedAt <= lastChange());
  const fresh = error || isFetching ? undefined : data;
  const askAgain = error && !isLoading ? () => void reload() : undefined;
  const hasNone = isAnswer(error);

  const ensure = async () =>
    isAsked && !fresh ? (await refetch({ cancelRefetch: false, throwOnError: true })).data : fresh;
  const current = async () => (isAsked ? (await refetch({ throwOnError: true })).data : undefined);

  return {
    data,
    /** When it came. */
    loadedAt: dataUpdatedAt,
    error,
    /** Its user waits for it: nothing is there yet, they have called for it, or have changed something since it came. */
    isLoading,
    /** Asks anew, and answers whether it came. */
    reload,
    /** The answer, unless its last request failed or still runs. */
    fresh,
    /** The same for a press that only needs it to be there: asked for if need be, and thrown when it does not come. */
    ensure,
    /** What the service answers now, for a press that changes or decides: others may have changed it. */
    current,
    /** The same without a sign: what is shown stays until the answer is there, and when none comes. */
    look: () => look(question),
    /** Another text for each question: a list of its rows begins at the first one. */
    start: hashKey(question.queryKey),
    /** The service has said that there is nothing. `data` may still hold an earlier answer. */
    hasNone,
    /** Asks again for what did not come. */
    retry: hasNone ? undefined : askAgain,
    /** The same for what has to be there, such as a figure or the record of a form: no refusal is an answer then. */
    askAgain,
  };
}

async function look<Reply>({ queryKey, queryFn }: { queryKey: QueryKey; queryFn: () => Promise<Reply> }) {
  const before = queries.getQueryState(queryKey)?.dataUpdatedAt;
  const answer = await queries.fetchQuery({ queryKey: ['look', ...queryKey], queryFn });
  const now = queries.getQueryState(queryKey);
  const isNewest = now?.dataUpdatedAt === before && now?.fetchStatus === 'idle';
  if (isNewest) queries.setQueryData(queryKey, answer);
  return answer;
}
