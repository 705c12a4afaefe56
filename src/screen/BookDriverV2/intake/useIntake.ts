import { useLayoutEffect, useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getExport } from '@/api/transport/tripCodes';
import { useVerdicts } from '@/components/capture/useVerdicts';
import { StoredEarlier } from '@/components/data/records/make';
import { useKeptList } from '@/components/data/useKeptForm';
import { useRunning } from '@/components/data/useRunning';
import { endDrafts, holdDrafts, type DraftName } from '@/platform/outbox/drafts';
import { isSameId } from '@/utils/ids';
import type { Amount } from '@/utils/numbers';
import { isDeclined, Refusal } from '@/utils/refusal';
import { kilograms } from '../shared/loads';
import { goodsIn } from './records';

/** What warehouse codes and bills have in common. */
export type Goods = { export_code: Id; total_weight?: Amount; total_dimension_weight?: Amount; total_bill?: Amount };

export const totalsOf = (list: Goods[]) => ({
  weight: kilograms(...list.map((goods) => goods.total_weight)),
  converted: kilograms(...list.map((goods) => goods.total_dimension_weight)),
  packages: kilograms(...list.map((goods) => goods.total_bill)),
});

export const isAmong = (list: Goods[], code: Id) => list.some((goods) => isSameId(goods.export_code, code));

const attachmentOf = async ({ export_code }: Goods) => (await getExport({ export_code })).data?.data?.[0];

export type IntakeRules<Row> = {
  /** The name under which the phone keeps the list until it is sent: the goods are on the vehicle by then. */
  draft: DraftName;
  /** The next customer begins anew: Back ends a list that was not to be sent yet. */
  isVisit?: boolean;
  idTrip?: Id;
  /** What a typed or read text stands for. What is thrown is shown; nothing is dropped without a word. */
  find: (text: string, isRead: boolean) => Promise<Row | undefined>;
  /** The camera reads whole records: the field shows only their code. */
  readsRecords?: boolean;
  /** What is said of goods on this trip, and before the code of another trip that has them. */
  attached: { here?: string; elsewhere: string };
  /** What is listed for a typed code when nobody could tell whether it is on a trip. */
  unchecked?: (row: Row) => Row;
  /** `all` holds what was sent before, too. */
  send: (rows: Row[], all: Row[]) => Promise<unknown>;
};

/** The list that a driver builds code by code. Lookups may overlap; each one meets the list of its own moment. */
export function useIntake<Row extends Goods>(rules: IntakeRules<Row>) {
  const { draft, isVisit, idTrip, find, readsRecords, attached, unchecked, send } = rules;
  const [code, setCode] = useState('');
  const [isChecking, during] = useRunning();
  /** What is on the trip heads the list. */
  const [stored, setStored] = useState<Row[]>([]);
  const [unsent, setUnsent] = useKeptList<Row>(draft, [], !isVisit);
  const rows = [...stored, ...unsent];
  const isEdited = useRef(false);

  const held = useRef(rows);
  useLayoutEffect(() => void (held.current = [...stored, ...unsent]), [stored, unsent]); // the phone may have kept some
  function edit(work: (list: Row[]) => Row[]) {
    held.current = work(held.current);
    setUnsent(work);
  }

  const isListed = (wanted: Id) => isAmong(held.current, wanted);

  const verdicts = useVerdicts(async (text, isRead) => {
    const found = isListed(text) ? undefined : await find(text, isRead);
    if (!found || isListed(found.export_code)) return;
    if (isRead && readsRecords) setCode(String(found.export_code));
    const row = await during(attachmentOf(found)).then(
      (known) => {
        if (known) throw new Refusal(attachedText(attached, known.trip_detail?.[0], idTrip));
        return found;
      },
      // A check that fails does not keep goods off the vehicle.
      (error: unknown) => (unchecked && !isRead && !isDeclined(error) ? unchecked(found) : found),
    );
    if (!isListed(row.export_code)) edit((list) => [...list, row]);
  });

  function look(text: string, isRead: boolean) {
    // The field keeps its text: only passing through it must not bring back what has been removed.
    if (!text || !isEdited.current) return;
    isEdited.current = false;
    if (isRead && readsRecords) setCode(code);
    void verdicts.look(text, isRead);
  }

  function change(text: string) {
    isEdited.current = true;
    if (!text || text === code.slice(0, -1)) verdicts.drop(code); // corrected by hand: a scanner replaces it as a whole
    setCode(text);
  }

  function settle(arrived: Row[]) {
    const all = [...stored, ...arrived];
    setStored(all);
    endDrafts(draft); // what is left is kept anew
    setUnsent((list) => list.filter((row) => !isAmong(all, row.export_code)));
    return all;
  }

  /** Sends what the service does not have yet, and answers all that it has then. */
  async function store() {
    const rest = held.current.filter((row) => !isAmong(stored, row.export_code));
    try {
      if (rest.length > 0) await send(rest, held.current);
    } catch (error) {
      if (error instanceof StoredEarlier) settle(goodsIn(error.args) as Row[]);
      if (!isDeclined(error)) holdDrafts(draft); // it is to be sent still
      throw error;
    }
    return settle(rest);
  }

  return {
    rows,
    stored,
    store,
    isChecking,
    lookup: { code, change, look },
    /** Return asks for the same code once more. */
    askAgain: () => void (isEdited.current = true),
    remove: (row: Row) => edit((list) => list.filter((one) => one !== row)),

    /**
     * The list with all that has been entered so far, also a code whose field still has the cursor. Nothing when one of
     * them was refused just now, or has no verdict: that one stands in the field then, to be looked up again or emptied.
     */
    async settled() {
      look(code, false);
      if (await verdicts.settled()) return held.current;
      const unsettled = verdicts.unsettled();
      if (unsettled) {
        setCode(unsettled);
        holdDrafts(draft); // the others are to be sent still
      }
      return undefined;
    },
  };
}

function attachedText(
  { here, elsewhere }: IntakeRules<never>['attached'],
  trip?: { id: Id; transport_trip_code?: string },
  idTrip?: Id,
) {
  return here && trip && isSameId(trip.id, idTrip)
    ? here
    : `${elsewhere}${trip?.transport_trip_code ?? ''}. Vui lòng kiểm tra lại!`;
}
