import { away } from '@/components/capture/arrivals';
import type { XnkCodeParams } from '../codes/xnk';
import { FlashMessageError } from '../shared/feedback';
import { tellRead } from './outcomes';
import { billOf, needsPartnerCode, placeOf, take } from './scanRoad';

/** The dialog for the partner's code. */
export type Pairing = { isOpen: boolean; partnerCode: string };

const betweenReads = 500;
/** A partner code that was read stays in sight for so long before it is sent. */
const toLookAt = 1000;

/** What the reads of one visit to the camera mean. It reports a code many times a second, faster than any drawing. */
export function cameraVisit(code: XnkCodeParams, show: (pairing: Pairing) => void) {
  const place = placeOf(code);
  const verdicts = new Map<string, string>();
  const underWay = new Set<string>();
  const bills = new Set<string>();
  /** Each with the bill that it went out for. */
  const partnerCodes = new Map<string, string>();
  /** Partner codes whose bill the service does not know, each with that: the two may have been read the wrong way round. */
  const swapped = new Map<string, string>();
  /** Bills whose dialog was closed, and what it held, each with the time when it was last in view. */
  const givenUp = new Map<string, number>();
  let restsUntil = 0;
  /** The bill that was read last. */
  let inView = '';
  let partnerCode = '';
  /** The bill that `partnerCode` was entered for. */
  let pairedBill = '';
  /** The bill that waits for its partner code. */
  let waiting: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function send(bill: string) {
    const scan = { code: bill, partnerCode };
    underWay.add(bill);
    bills.add(billOf(bill));
    const outcome = await take(place, scan);
    const verdict = tellRead(bill, outcome, inView !== bill);
    if (verdict !== undefined) verdicts.set(bill, verdict);
    underWay.delete(bill);
    if (outcome.kind === 'nowhere') swapped.set(scan.partnerCode, bill);
  }

  function type(text: string) {
    partnerCode = text.trim();
    show({ isOpen: waiting !== undefined, partnerCode });
  }

  function end() {
    clearTimeout(timer);
    timer = waiting = undefined;
    show({ isOpen: false, partnerCode });
  }

  function save() {
    if (waiting === undefined) return;
    partnerCodes.set(partnerCode, pairedBill);
    void send(waiting);
    end();
  }

  function close() {
    if (waiting !== undefined) for (const code of [waiting, partnerCode]) givenUp.set(code, Date.now());
    end();
  }

  /** A bill that was given up lies there still. It counts again only after it has been out of view. */
  function isGivenUp(text: string) {
    const isStillThere = Date.now() - (givenUp.get(text) ?? -Infinity) <= away;
    if (isStillThere) givenUp.set(text, Date.now());
    return isStillThere;
  }

  function readPartnerCode(text: string) {
    if (billOf(text) === pairedBill || timer !== undefined) return;
    // The parcel before may still be in view, with both of its codes.
    const isOfAnother = partnerCodes.has(text) && partnerCodes.get(text) !== pairedBill;
    const isBill = bills.has(billOf(text)) && swapped.get(pairedBill) !== text;
    if (isOfAnother || isBill) return;
    type(text);
    timer = setTimeout(save, toLookAt);
  }

  function readBill(bill: string) {
    // The partner's barcode lies on the same parcel, and stays in view.
    const isPartnerCode = partnerCodes.has(bill) && !swapped.has(bill);
    if (Date.now() < restsUntil || isPartnerCode || underWay.has(bill)) return;
    restsUntil = Date.now() + betweenReads;
    inView = bill;
    if (verdicts.has(bill)) return FlashMessageError('Cảnh báo', verdicts.get(bill) || 'Đã quét đơn này !', true);
    if (!needsPartnerCode(code)) return void send(bill);
    waiting = bill;
    type(billOf(bill) === pairedBill ? partnerCode : '');
    pairedBill = billOf(bill);
  }

  function read(text: string) {
    const code = text.trim();
    if (code && !isGivenUp(code)) (waiting === undefined ? readBill : readPartnerCode)(code);
  }

  return { read, type, save, close };
}
