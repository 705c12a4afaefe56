import { followUp, settleUploads } from '@/components/data/records/make';
import { outbox } from '@/platform/outbox';
import { newAsset } from '@/screen/Asset/inventory/useDeclare';

/**
 * The records that photos follow, by the names of their kinds. One whose answer was lost is looked for at the start and
 * whenever the line is back. A kind's file runs only when one of its photos waits.
 */
const kinds: Parameters<typeof settleUploads>[0] = {
  asset: (doubt) => followUp(newAsset, doubt),
};

const settle = () => settleUploads(kinds);

/** Called once, at the start of the app. */
export function startFollowUps() {
  outbox.onRetry(settle);
  void settle();
}
