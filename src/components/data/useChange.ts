import { useState } from 'react';

import type { Changing } from '@/api/client/engine';
import { inTime } from '@/utils/inTime';
import { askTwice, NoAnswer, Refusal } from '@/utils/refusal';
import { textOf } from '@/utils/texts';
import { isSameValue } from './records/sameValues';

type Fact<Row> = { label: string; value: (row: Row) => unknown; when?: (row: Row) => unknown };

export type Reading<Row> = {
  /** What was shown, as the service has it now. Nothing when it is no longer there. */
  read: (shown: Row) => Promise<Row | null | undefined>;
  /** What the user reads: a decision rests on its text, and whoever is stopped hears of its old and its new value. */
  rows?: Fact<Row>[];
  /** What a decision rests on beyond that, and a form beyond what it changes: a status, say. */
  restsOn?: (row: Row) => unknown;
  /**
   * Shows the record as it is now, in place of the one that was `shown`, where neither `read` nor a load of the page does
   * so by itself. The next press starts from there.
   */
  show?: (now: Row, shown: Row) => void;
  /**
   * Whether a form's changes have arrived, where the record shows them otherwise than they were sent: photos, say. For
   * the other fields there is `shows`.
   * `before` is the record over which they were laid.
   */
  isStored?: (now: Row, edits: Partial<Row>, before: Row) => boolean;
  /**
   * Whether a decision has counted that got no answer. Without it, one has if the record is no longer there, or if what it
   * `restsOn` has changed: where others may change that without deciding, an amount, say, this tells the two apart.
   */
  isDecided?: (now: Row, shown: Row) => boolean;
  /** The service itself refuses what has moved on: the record is read only after a lost answer. */
  isJudged?: boolean;
  /** It is taken out there, at a door or a stop: it goes all the same while the record cannot be read. */
  isUrgent?: boolean;
} & ({ rows: Fact<Row>[] } | { isJudged: true });

/** A press without an answer: its like is no second one, and what it has changed no colleague's doing. */
type Lost<Row> = { press: string; shown: Row; edits?: Partial<Row>; before: Row };

// It may have been the user's own doing, at a desk or under a lost answer: no word of others.
export const changedMeanwhile = 'Dữ liệu vừa thay đổi.';
export const goneMeanwhile = 'Mục này vừa được xử lý hoặc xóa.';

/** Says in place of a press what has changed: each piece of `news` on a line of its own. */
export const changedSince = (news: string) =>
  new Refusal(`${changedMeanwhile}\n${news}Vui lòng kiểm tra lại trước khi tiếp tục.`);

/** How a row of a list is read: `read: rowIn(list.current, ({ id }) => id)`. */
export const rowIn =
  <Row>(current: () => Promise<Row[] | null | undefined>, keyOf: (row: Row) => unknown) =>
  async (shown: Row) =>
    (await current())?.find((row) => keyOf(row) === keyOf(shown));

const namesOf = <Row extends object>(row: Row) => Object.keys(row) as (keyof Row)[];

/** Whether a record has what was changed in a form, but for the fields that it never shows so. */
export const shows = <Row extends object>(now: Row, edits: Partial<Row>, ...others: (keyof Row)[]) =>
  namesOf(edits).every((name) => others.includes(name) || isSameValue(now[name], edits[name]));

const withEdits = <Row>(row: Row, edits?: Partial<Row>) => (edits ? { ...row, ...edits } : row);

/** What is read of a record. A picture, or a row that is not shown, says nothing. */
const saidIn = <Row>({ value, when = () => true }: Fact<Row>, row: Row) => (when(row) ? textOf(value(row)) : '');

/** What has changed, each on a line of its own: three of many. */
function newsOf<Row>(rows: Fact<Row>[], old: Row, now: Row) {
  const news = rows
    .map((fact) => ({ label: fact.label, was: saidIn(fact, old), is: saidIn(fact, now) }))
    .filter(({ was, is }) => !isSameValue(was, is))
    .map(({ label, was, is }) => `${label.replace(/:? *$/, '')}: ${was || '-'} → ${is || '-'}\n`);
  return [...news.slice(0, 3), ...(news.length > 3 ? [`và ${news.length - 3} mục khác\n`] : [])].join('');
}

function changerOf<Row extends object>(reading: Reading<Row>, memory: { lost?: Lost<Row> }) {
  const { rows = [], restsOn, show, isDecided, isUrgent, isJudged } = reading;
  const ask = isUrgent ? (shown: Row) => askTwice(() => reading.read(shown)) : reading.read;
  const read = (shown: Row) => inTime(ask(shown), isUrgent ? 5_000 : 12_000);

  /** The look at a press may have brought the record over which its changes were laid onto the screen. */
  const lostWith = (shown: Row) =>
    [memory.lost?.shown, memory.lost?.before].some((one) => isSameValue(one, shown)) ? memory.lost : undefined;

  /** Before a press. Where that can go unread, it does while the record does not come. */
  const look = (shown: Row) => read(shown).catch((error) => (isUrgent || isJudged ? shown : Promise.reject(error)));

  /** If what counts has changed since it was shown, that is said, once, in place of the press. A decision has no `edits`. */
  function check(now: Row | null | undefined, shown: Row, edits?: Partial<Row>) {
    if (!now) throw new Refusal(goneMeanwhile);
    const partsOf = (row: Row) => [
      restsOn?.(row),
      ...(edits ? namesOf(edits).map((name) => row[name]) : rows.map((fact) => saidIn(fact, row))),
    ];
    const known = [undefined, edits, lostWith(shown)?.edits].map((own) => partsOf(withEdits(shown, own)));
    if (partsOf(now).every((part, place) => known.some((parts) => isSameValue(part, parts[place])))) return now;
    show?.(now, shown);
    throw changedSince(newsOf(rows, shown, now));
  }

  const checked = async (shown: Row) => check(await look(shown), shown);

  return {
    /**
     * Sends a loaded record back. `argsOf` gets it as the service has it now, with what the user has changed in the
     * `form` laid over it. A decision has none. Answers nothing if the service turns out to have it already.
     */
    async change<Args extends unknown[], Reply>(
      operation: Changing<Args, Reply>,
      argsOf: (row: Row) => [...Args],
      shown: Row,
      form?: Partial<Row>,
    ): Promise<Reply | undefined> {
      const lost = lostWith(shown);
      /** What a lost try has changed is the user's own word, also where they take it back. */
      const isChanged = (name: keyof Row) => name in { ...lost?.edits } || !isSameValue(shown[name], form?.[name]);
      const changesIn = (one: Partial<Row>) =>
        namesOf(one)
          .filter(isChanged)
          .map((name) => [name, one[name]]);
      const edits = form && (Object.fromEntries(changesIn(form)) as Partial<Row>);
      const first = lost?.shown ?? shown;
      const press = JSON.stringify([operation.address, argsOf(withEdits(first, edits))]);
      const isRepeated = lost?.press === press;

      /** Whether the record stands as it was to stand. What a decision leads to only the service knows. */
      function isDone(now: Row | null | undefined, before: Row) {
        if (edits) return !!now && (reading.isStored?.(now, edits, before) ?? shows(now, edits));
        return !now || (isDecided?.(now, shown) ?? !isSameValue(restsOn?.(now), restsOn?.(shown)));
      }

      const found = isJudged && !isRepeated ? shown : await look(shown);
      if (isRepeated && isDone(found, lost.before)) return undefined;
      const now = isJudged ? shown : check(found, shown, edits);
      try {
        return await operation.carryOut(...argsOf(withEdits(now, edits)));
      } catch (error) {
        const isLost = error instanceof NoAnswer;
        memory.lost = isLost ? { press, shown: first, edits, before: now } : undefined;
        if (!isLost && !isRepeated) throw error; // a refusal waits for no look
        const after = await read(shown).then(
          (row) => ({ row }),
          () => undefined,
        );
        if (after && isDone(after.row, now)) return undefined;
        if (after?.row && !isSameValue(after.row, shown)) show?.(after.row, shown);
        throw error;
      }
    },

    /**
     * Makes a record by `useMake`, or takes a step once, that rests on the one shown. That is read as soon as it is known
     * that no earlier try has arrived: what it led to is no colleague's doing.
     */
    make: <Args extends unknown[], Made>(
      make: (args: Args, following: { renew: () => Promise<Args> }) => Promise<Made>,
      shown: Row,
      argsOf: (row: Row) => [...NoInfer<Args>],
    ) => make(argsOf(shown), { renew: async () => argsOf(await checked(shown)) }),

    /** Takes another step if the record still is as it was shown. */
    decide: async <Outcome>(shown: Row, step: (now: Row) => Promise<Outcome>) => step(await checked(shown)),
  };
}

/**
 * Changes records that were loaded before. Each is read again at the press: what others have changed meanwhile stays, and
 * who meets it in what he changes, or rests on, hears of it once. Its operations are declared with `changing(...)`.
 */
export function useChange<Row extends object>(reading: Reading<Row>) {
  const [memory] = useState<{ lost?: Lost<Row> }>({});
  return changerOf(reading, memory);
}
