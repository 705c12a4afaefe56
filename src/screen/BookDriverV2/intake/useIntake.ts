import { useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getExport } from '@/api/transport/tripCodes';
import { showErrorMessage, showFailure } from '@/utils/messages';
import { NoAnswer } from '@/utils/refusal';
import type { Amount } from '@/utils/numbers';
import { kilograms } from '../running/figures';
import { unlessStored } from '@/components/data/lostAnswer';

/** What warehouse codes and bills have in common. */
export type Goods = { export_code: Id; total_weight?: Amount; total_dimension_weight?: Amount; total_bill?: Amount };

export const totalsOf = (list: Goods[]) => ({
  weight: kilograms(...list.map((goods) => goods.total_weight)),
  converted: kilograms(...list.map((goods) => goods.total_dimension_weight)),
  packages: kilograms(...list.map((goods) => goods.total_bill)),
});

export const isSame = (one?: Id, other?: Id) => String(one) === String(other);

/** A list is stored as a whole: if its first code is on the trip, it has arrived and must not be sent again. */
export const unlessAttached = ([first]: Goods[], idTrip?: Id) =>
  unlessStored(async () => {
    const trip = (await getExport({ export_code: first!.export_code })).data?.data?.[0]?.trip_detail?.[0];
    return !!trip && isSame(trip.id, idTrip);
  });

export type IntakeRules<Row> = {
  idTrip?: Id;
  /** What a typed or read text stands for. What is thrown is shown; nothing is dropped without a word. */
  find: (text: string, isRead: boolean) => Promise<Row | undefined>;
  /** The camera reads whole records: the field shows only their code. */
  readsRecords?: boolean;
  /** What is said of goods on this trip, and before the code of another trip that has them. */
  attached: { here: string; elsewhere: string };
  /** What is listed for a typed code when nobody could tell whether it is on a trip. */
  unchecked?: (row: Row) => Row;
};

/** The list that a driver builds code by code. Lookups may overlap; each one meets the list of its own moment. */
export function useIntake<Row extends Goods>({ idTrip, find, readsRecords, attached, unchecked }: IntakeRules<Row>) {
  const [code, setCode] = useState('');
  const [rows, setRows] = useState<Row[]>([]);
  const [checks, setChecks] = useState(0);
  const held = useRef(rows);
  const lookups = useRef(new Set<Promise<void>>());
  const isEdited = useRef(false);

  const hold = (list: Row[]) => setRows((held.current = list));
  const isListed = (wanted: Id) => held.current.some((row) => isSame(row.export_code, wanted));

  async function take(text: string, isRead: boolean) {
    let row = isListed(text) ? undefined : await find(text, isRead);
    if (!row || isListed(row.export_code)) return;
    if (isRead && readsRecords) setCode(String(row.export_code));

    setChecks((count) => count + 1);
    try {
      const known = (await getExport({ export_code: row.export_code })).data?.data?.[0];
      if (known) return showErrorMessage(attachedText(attached, known.trip_detail?.[0], idTrip));
    } catch (error) {
      // A check that fails does not keep goods off the vehicle.
      if (unchecked && !isRead && error instanceof NoAnswer) row = unchecked(row);
    } finally {
      setChecks((count) => count - 1);
    }
    if (!isListed(row.export_code)) hold([...held.current, row]);
  }

  function look(text: string, isRead: boolean) {
    isEdited.current = false;
    if (isRead && readsRecords) setCode(code);
    const lookup: Promise<void> = take(text, isRead)
      .catch(showFailure)
      .then(() => void lookups.current.delete(lookup));
    lookups.current.add(lookup);
  }

  function change(text: string) {
    isEdited.current = true;
    setCode(text);
  }

  return {
    rows,
    isChecking: checks > 0,
    lookup: { code, change, look },
    remove: (row: Row) => hold(held.current.filter((one) => one !== row)),

    /** The list with all that has been entered so far, also a code whose field still has the cursor. */
    async settled() {
      if (isEdited.current && code) look(code, false);
      while (lookups.current.size > 0) await Promise.all(lookups.current);
      return held.current;
    },
  };
}

function attachedText(
  { here, elsewhere }: IntakeRules<never>['attached'],
  trip?: { id: Id; transport_trip_code?: string },
  idTrip?: Id,
) {
  const isHere = trip && idTrip !== undefined && isSame(trip.id, idTrip);
  return isHere ? here : `${elsewhere}${trip?.transport_trip_code ?? ''}. Vui lòng kiểm tra lại!`;
}
