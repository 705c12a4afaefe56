import type { Id } from '@/api/client/engine';
import { useDraftFields } from '@/platform/outbox/drafts';
import type { Goods } from './useIntake';

/** The names under which the phone keeps what is scanned at a stop until it is sent. */
export const codesAt = (stopId: Id) => `Driver codes at ${stopId}` as const;
export const billsAt = (stopId: Id) => `Driver bills at ${stopId}` as const;

/** What the app had not sent when it ended. Once the stop is left, it can be sent no more. */
export function useUnsentText(stopId: Id) {
  const drafts = [useDraftFields(codesAt(stopId)), useDraftFields(billsAt(stopId))];
  const codes = drafts.flatMap((draft) => (draft?.list ?? []) as Goods[]).map(({ export_code }) => export_code);
  const others = codes.length > 3 ? ` và ${codes.length - 3} mã khác` : '';
  return codes.length > 0 ? `Mã đã quét, chưa gửi: ${codes.slice(0, 3).join(', ')}${others}` : undefined;
}
