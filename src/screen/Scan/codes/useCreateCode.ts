/*
 * Creates a warehouse code and returns its number, even when the answer to the request got lost.
 * `useSendOnce` is given both the request and a search, which compares listed codes with the
 * form's entries. Numbers already returned are remembered, so that an earlier code with the same
 * entries is not mistaken for the new one.
 */
import { useRef } from 'react';

import {
  createCodeWarehouse_QOV,
  warehouseCodePages,
  type XnkCode,
  type XnkCreateRequest,
} from '@/api/courier/warehouseCodes';
import { useSendOnce } from '@/components/data/lostAnswer';
import { isSince } from '@/components/data/recognise';
import { useUser } from '@/store/users';
import type { Entries } from './codeForms';
import { XNK_OPERATION_TYPES } from './xnk';

/** Whether a listed code names the places and people that were entered. */
const fits = (code: XnkCode, { own, destination, partner, receiver, description }: Entries) =>
  (code.olb_warehousefrom_value || code.olb_warehouseto_value) === own?.value &&
  (!destination || code.olb_warehouseto_value === destination.value) &&
  (!partner || code.c_bpartnerservice_name === partner.name) &&
  (!receiver || code.c_bpartnerreceive_value === receiver.value) &&
  (code.description ?? '').trim() === description.trim();

/** Makes a code and answers it. One whose answer was lost is looked for among the employee's codes, not made again. */
export function useCreateCode() {
  const BPartnerValue = useUser('Scan')?.partner_id ?? '';
  const sendOnce = useSendOnce();
  // A ref, so the numbers outlast renders without causing one.
  const made = useRef(new Set<string>());

  return async (body: XnkCreateRequest, entries: Entries) => {
    // Taken before sending, so a code made by this request cannot seem older than it.
    const since = Date.now();

    // Looks at the first page of this kind only, and gives `undefined` when no code there is both
    // new and fitting.
    async function find() {
      const OperationType = XNK_OPERATION_TYPES.find(({ Type }) => Type === body.Type)!.letters;
      const { items } = await warehouseCodePages({ BPartnerValue, OperationType }, 1);
      const isNew = ({ value, operate_time }: XnkCode) => !made.current.has(value) && isSince(operate_time, since);
      return items.find((code) => isNew(code) && fits(code, entries))?.value;
    }

    const value = await sendOnce(async () => (await createCodeWarehouse_QOV(body)).Value ?? '', find, body);
    // Also remembers a number that came from the search.
    made.current.add(value);
    return value;
  };
}
