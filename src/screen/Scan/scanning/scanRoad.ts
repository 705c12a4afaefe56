import { checkWHCode_QOV, insertItemScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { isDeclined } from '@/utils/refusal';
import type { XnkCodeParams } from '../codes/xnk';
import { getMessage } from '../shared/feedback';

/** How the service words its refusals. */
const refusals = [
  ['Trùng Lặp Vận Đơn', 'duplicate'],
  ['Chuỗi số không hợp lệ hoặc bị trùng lặp', 'duplicate'],
  ['Invalid Bill Sequence Or Not Bill Package', 'unknown'],
  ['BillWebOnlineNotConfirm', 'unconfirmed'],
  ['Chuỗi Số Vận Đơn Không Hợp Lệ', 'invalid'],
] as const;

type Kind = 'taken' | 'unanswered' | 'nowhere' | 'elsewhere' | 'refused' | (typeof refusals)[number][1];

/** How a scan has ended. `message` is the service's; `advice` is a longer one that some refusals bring. */
export type Outcome = { kind: Kind; message: string; advice?: string };

export type Scan = { bill: string; partnerCode?: string; androidKey: string };

export const needsPartnerCode = ({ Type, IsBillAttach }: XnkCodeParams) => Type === '06' && IsBillAttach;

/** A stamp is its bill's code, "PK" and a number. */
export const billOf = (code: string) => code.replace(/PK\d+$/, '');

const typesWithWarehouseCheck = ['02', '03', '05', '06'];
const unanswered: Outcome = { kind: 'unanswered', message: '' };

async function travel(code: XnkCodeParams, { bill, partnerCode = '', androidKey }: Scan): Promise<Outcome> {
  try {
    if (typesWithWarehouseCheck.includes(code.Type)) await checkWHCode_QOV({ bill, warehouse_Code: code.warehouse });
  } catch (error) {
    if (!isDeclined(error)) return unanswered;
    return { kind: error.message.includes('notbill/notwh') ? 'nowhere' : 'elsewhere', message: error.message };
  }

  try {
    await insertItemScannedWarehouse_QOV({
      OLB_WH_Operation_ID: code.OLB_WH_Operation_ID,
      Bill: bill,
      ...(needsPartnerCode(code) && { BillBPartner: partnerCode }),
      androidKey,
    });
    return { kind: 'taken', message: '' };
  } catch (error) {
    if (!isDeclined(error)) return unanswered;
    const { Data, messageeditcod } = error.reply as { Data?: { message?: unknown }; messageeditcod?: unknown };
    const message = getMessage(Data?.message) || error.message;
    const kind = refusals.find(([words]) => message.includes(words))?.[1] ?? 'refused';
    return { kind, message, advice: getMessage(messageeditcod) };
  }
}

/** Kept outside of the screens: the camera's scans travel on after it has been left. */
const underWay = new Map<Promise<Outcome>, string>();

/** Takes one bill or stamp into a code. Any number may be under way, and each ends in an outcome. */
export function scanInto(code: XnkCodeParams, scan: Scan) {
  const outcome = travel(code, scan);
  underWay.set(outcome, code.value);
  return outcome.finally(() => underWay.delete(outcome));
}

/** Waits until no scan into a code is under way, and answers whether there was one. */
export async function scansEnded(value: string): Promise<boolean> {
  const running = [...underWay.keys()].filter((outcome) => underWay.get(outcome) === value);
  if (running.length === 0) return false;
  await Promise.all(running);
  await scansEnded(value);
  return true;
}
