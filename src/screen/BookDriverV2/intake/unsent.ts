import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { useDraftFields } from '@/platform/outbox/drafts';
import { isAmong, type Goods } from './useIntake';

/** The names under which the phone keeps what is scanned at a stop until it is sent. */
export const codesAt = (stopId: Id) => `Driver codes at ${stopId}` as const;
export const billsAt = (stopId: Id) => `Driver bills at ${stopId}` as const;

/** What the app had not sent when it ended. Once the stop is left, it can be sent no more. */
export function useUnsentText({ id, exports = [] }: Pick<TripStop, 'id' | 'exports'>) {
  const drafts = [useDraftFields(codesAt(id)), useDraftFields(billsAt(id))];
  const kept = drafts.flatMap((draft) => (draft?.list ?? []) as Goods[]).map(({ export_code }) => export_code);
  const codes = kept.filter((code) => !isAmong(exports, code)); // an answer was lost, or the second driver has sent them
  const others = codes.length > 3 ? ` và ${codes.length - 3} mã khác` : '';
  return codes.length > 0 ? `Mã đã quét, chưa gửi: ${codes.slice(0, 3).join(', ')}${others}` : undefined;
}
