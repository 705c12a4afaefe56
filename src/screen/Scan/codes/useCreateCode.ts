import { useRef } from 'react';

import {
  createCodeWarehouse_QOV,
  warehouseCodePages,
  type XnkCode,
  type XnkCreateRequest,
} from '@/api/courier/warehouseCodes';
import { useUser } from '@/store/users';
import { momentOf } from '@/utils/dateTexts';
import { NoAnswer } from '@/utils/refusal';
import type { Entries } from './codeForms';
import { XNK_OPERATION_TYPES } from './xnk';

/** A request whose answer was lost, and when it first left. */
type Lost = { body: XnkCreateRequest; since: number };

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
  const lost = useRef<Lost>(undefined);
  const made = useRef(new Set<string>());

  async function find({ body, since }: Lost, entries: Entries) {
    const OperationType = XNK_OPERATION_TYPES.find(({ Type }) => Type === body.Type)!.letters;
    const { items } = await warehouseCodePages({ BPartnerValue, OperationType }, 1);
    const isNew = ({ value, operate_time = 0 }: XnkCode) =>
      !made.current.has(value) && momentOf(operate_time).unix() >= momentOf(since).unix();
    return items.find((code) => isNew(code) && fits(code, entries))?.value;
  }

  async function send(body: XnkCreateRequest, entries: Entries) {
    const before = JSON.stringify(lost.current?.body) === JSON.stringify(body) ? lost.current : undefined;
    const stored = before && (await find(before, entries));
    if (stored) return stored;

    const attempt = before ?? { body, since: Date.now() };
    try {
      return (await createCodeWarehouse_QOV(body)).Value ?? '';
    } catch (error) {
      if (!(error instanceof NoAnswer)) throw error;
      lost.current = attempt;
      const found = await find(attempt, entries).catch(() => undefined);
      if (!found) throw error;
      return found;
    }
  }

  return async (body: XnkCreateRequest, entries: Entries) => {
    const value = await send(body, entries);
    lost.current = undefined;
    made.current.add(value);
    return value;
  };
}
