import type { XnkCodeParams } from '../codes/xnk';
import { FlashMessageError } from '../kit/feedback';
import { tellRead } from './outcomes';
import { needsPartnerCode, scanInto } from './scanRoad';

/** The dialog for the partner's code. */
export type Pairing = { isOpen: boolean; partnerCode: string };

const betweenReads = 500;
/** A partner code that was read stays in sight for so long before it is sent. */
const toLookAt = 1000;

/** A stamp is its bill's code, "PK" and a number. */
const billOf = (code: string) => code.replace(/PK\d+$/, '');

/** What the reads of one visit to the camera mean. It reports a code many times a second, faster than any drawing. */
export function cameraVisit(code: XnkCodeParams, androidKey: string, show: (pairing: Pairing) => void) {
  const verdicts = new Map<string, string>();
  const underWay = new Set<string>();
  /** Each with the bill that it went out for. */
  const partnerCodes = new Map<string, string>();
  let restsUntil = 0;
  let partnerCode = '';
  /** The bill that waits for its partner code. */
  let waiting: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function send(bill: string) {
    underWay.add(bill);
    const verdict = tellRead(bill, await scanInto(code, { bill, partnerCode, androidKey }));
    if (verdict !== undefined) verdicts.set(bill, verdict);
    underWay.delete(bill);
  }

  function type(text: string) {
    partnerCode = text.trim();
    show({ isOpen: waiting !== undefined, partnerCode });
  }

  function close() {
    clearTimeout(timer);
    timer = waiting = undefined;
    show({ isOpen: false, partnerCode });
  }

  function save() {
    if (waiting === undefined) return;
    partnerCodes.set(partnerCode, billOf(waiting));
    void send(waiting);
    close();
  }

  function readPartnerCode(text: string) {
    if (waiting === undefined || text === waiting || timer !== undefined) return;
    // The parcel before may still be in view, with both of its codes.
    const isOfAnother = partnerCodes.has(text) && partnerCodes.get(text) !== billOf(waiting);
    if (isOfAnother || verdicts.has(text) || underWay.has(text)) return;
    type(text);
    timer = setTimeout(save, toLookAt);
  }

  function readBill(bill: string) {
    // The partner's barcode lies on the same parcel, and stays in view.
    if (Date.now() < restsUntil || partnerCodes.has(bill) || underWay.has(bill)) return;
    restsUntil = Date.now() + betweenReads;
    if (verdicts.has(bill)) return FlashMessageError('Cảnh báo', verdicts.get(bill) || 'Đã quét đơn này !', true);
    if (!needsPartnerCode(code)) return void send(bill);
    waiting = bill;
    show({ isOpen: true, partnerCode });
  }

  function read(text: string) {
    if (text.trim()) (waiting === undefined ? readBill : readPartnerCode)(text.trim());
  }

  return { read, type, save, close };
}
