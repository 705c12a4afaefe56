/*
 * Holds the rules for statements of documents: which steps a state allows, what each step sends,
 * and how counts are added up and checked. Status '01' leads to '02' by a transfer; from there the
 * receiver moves it to '03' or back to '01'.
 */
import type { DocumentHandover } from '@/api/courier/documentHandovers';
import type { Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { wholeSum, whole } from '../figures';
import type { Move, Step } from '../StatementList';

export function stepsOf(handover: DocumentHandover, partnerId?: string): Step[] {
  const { statusCode, closingDochandover, bPartnerReceive } = handover;
  if (statusCode === '01') return closingDochandover === 'Y' ? ['transfer', 'close'] : ['transfer'];
  // The receiver's text is compared up to its first hyphen: '1234-An' matches the partner 1234.
  // Without a partner id nobody counts as the receiver, so no steps are offered at '02'.
  const isReceiver = !!partnerId && bPartnerReceive?.split('-')[0] === String(partnerId);
  return statusCode === '02' && isReceiver ? ['receive', 'reject'] : [];
}

type Sender = { androidKey: string; partnerId: string; OrgCode: string };

export function requestOf({ step, code, text }: Move, { androidKey, partnerId, OrgCode }: Sender) {
  const statement = { OrgCode, DochandoverCode: code };
  // All four bodies are built and one is picked. `text` means the receiver in a transfer but the
  // reason in a rejection.
  const requests = {
    transfer: { AndroidKey: androidKey, ...statement, Status: '02', BPartnerReceive: text },
    reject: { Description: text, ...statement, Status: '01' },
    receive: { ...statement, Status: '03' },
    close: { ...statement, Status: '03', BPartnerReceive: partnerId },
  } as const;
  return requests[step];
}

/** A bill with the number of its documents: the service's, or the text that was typed. */
export type Counted = { Bill: string; count?: Amount };

export const totalOf = (lines: Counted[]) => wholeSum(lines, ({ count }) => count);

export function checkCounts(lines: Counted[]) {
  // Counts are cut to whole numbers first, so 0.5 is refused like 0. An empty list passes.
  if (lines.some(({ count }) => whole(count) < 1)) {
    throw new Refusal('Vui lòng nhập đầy đủ số lượng chứng từ cho từng vận đơn trước!');
  }
}
