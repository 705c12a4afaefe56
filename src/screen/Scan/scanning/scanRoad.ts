import {
  checkWHCode_QOV,
  getListScannedWarehouse_QOV,
  insertItemScannedWarehouse_QOV,
} from '@/api/courier/warehouseScans';
import { isUnderWay, isVerdict, scanInto, type Place, type Scan } from '@/components/capture/scans';
import { userOf } from '@/platform/outbox/entries';
import { storedUser } from '@/store/users';
import { isDeclined, Refusal } from '@/utils/refusal';
import type { XnkCodeParams } from '../codes/xnk';
import { getMessage } from '../shared/feedback';
import { tellElsewhere } from './outcomes';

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

export const needsPartnerCode = ({ Type, IsBillAttach }: XnkCodeParams) => Type === '06' && IsBillAttach;

/** A stamp is its bill's code, "PK" and a number. */
export const billOf = (code: string) => code.replace(/PK\d+$/, '');

const typesWithWarehouseCheck = ['02', '03', '05', '06'];

/** The bill does not lie at the warehouse that it is to leave. */
class Misplaced extends Refusal {}

async function put(code: XnkCodeParams, { code: bill, partnerCode = '' }: Scan) {
  const androidKey = storedUser('Scan')?.AndroidKey ?? ''; // of who scans, whoever is logged in after the check
  if (typesWithWarehouseCheck.includes(code.Type))
    await checkWHCode_QOV({ bill, warehouse_Code: code.warehouse }).catch((error: unknown) => {
      throw isDeclined(error) ? new Misplaced(error.message, error.reply) : error;
    });
  await insertItemScannedWarehouse_QOV({
    OLB_WH_Operation_ID: code.OLB_WH_Operation_ID,
    Bill: bill,
    ...(needsPartnerCode(code) && { BillBPartner: partnerCode }),
    androidKey,
  });
}

/** Where the scans into a code go, by field and by camera alike. */
export const placeOf = (code: XnkCodeParams): Place => ({
  name: `xnk ${code.value} ${userOf('Scan')}`,
  subApp: 'Scan',
  owner: userOf('Scan'),
  about: { kind: 'xnk', ...code },
  put: (scan) => put(code, scan),
  async codes() {
    const { Data = [], InoutPack = [] } = await getListScannedWarehouse_QOV({ OLBWHOperationValue: code.value });
    return [...Data.map(({ bill }) => bill), ...InoutPack.map((stamp) => stamp.pack_number)].flatMap(
      (one) => one ?? [],
    );
  },
  tellRefused: (codes, refusal) => tellElsewhere(`${codes} (${code.value})`, outcomeOf(refusal)),
});

export function outcomeOf(error: unknown): Outcome {
  if (!isVerdict(error)) return { kind: 'unanswered', message: '' };
  if (error instanceof Misplaced)
    return { kind: error.message.includes('notbill/notwh') ? 'nowhere' : 'elsewhere', message: error.message };
  const { Data, messageeditcod } = error.reply as { Data?: { message?: unknown }; messageeditcod?: unknown };
  const message = getMessage(Data?.message) || error.message;
  const kind = refusals.find(([words]) => message.includes(words))?.[1] ?? 'refused';
  return { kind, message, advice: getMessage(messageeditcod) };
}

/** Takes one bill or stamp into a code. Any number may be under way, and each ends in an outcome. */
export async function take(place: Place, scan: Scan): Promise<Outcome> {
  const isSecond = isUnderWay(place, scan.code);
  try {
    await scanInto(place, scan);
  } catch (error) {
    return outcomeOf(error);
  }
  return { kind: isSecond ? 'duplicate' : 'taken', message: '' };
}
