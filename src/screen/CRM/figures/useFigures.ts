import { figureOf } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import type { Amount } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { wholeText } from './sums';

type Loaded<Data> = { data?: { data?: Data }; hasNone: boolean };

/** The `data` of a reply. A refusal makes it none; without an answer it stays what it was. */
export const figuresOf = <Data>({ data, hasNone }: Loaded<Data>) => (hasNone ? undefined : data?.data);

/** One figure of a reply: "-" until there is a reply, and 0 if the reply lacks it. */
export const figureIn = <Data>(load: Loaded<Data>, read: (data: Data) => Amount | undefined) =>
  figureOf(figuresOf(load), (data) => wholeText(read(data)));

/** A load of the home's pages, which say nothing of a reply that declines. */
export const useFigures = <Args extends unknown[], Reply>(
  ...[load, args, options]: Parameters<typeof useLoad<Args, Reply>>
) => useLoad(load, args, { ...options, silent: isDeclined });
