import { forBills, type UploadFileForm } from '@/api/common/uploads';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import { weightControlCheck } from '@/api/courier/weightControl';
import { heldFor, settleHeld, submitRecord, type RecordKind, type Submission } from '@/components/uploads/submitRecord';
import { uniqueId } from '@/platform/device';
import { fitPhoto, type Photo } from '@/platform/images';
import { outbox, type Upload } from '@/platform/outbox';
import { storedUser } from '@/store/users';
import { Refusal } from '@/utils/refusal';

const androidKey = () => storedUser('QOV')?.androidKey ?? '';

/**
 * Asks for a bill that is still to be submitted. The service refuses it once it has the record, but also when it is
 * cancelled, or for a fault of its own: only its words tell these apart.
 */
const billRecord = (
  name: string,
  ask: (bill: string) => Promise<unknown>,
  isDone: (says: string) => boolean,
): RecordKind => ({
  name,
  narrow: forBills,
  async findOut(bill) {
    try {
      await ask(bill);
      return { isStored: false };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return { isStored: isDone(error.message.normalize()) || undefined, says: error.message };
    }
  },
});

/** Not "đã giao cho ...", which hands a bill to somebody else, nor a delivery that has failed. */
export const saysDelivered = (says: string) =>
  /đã (được )?(giao|phát|nhập liên hồng)|(giao|phát)( hàng)? thành công/i.test(says) &&
  !/chưa|không thành công|thất bại|huỷ|hủy|(giao|phát) cho (?!người nhận|khách)/i.test(says);

const kinds = {
  delivery: billRecord(
    'delivery',
    async (bill) => fetchDetailsPink({ Bill: bill, androidKey: androidKey(), imKey: await uniqueId() }),
    saysDelivered,
  ),
  expressDelivery: billRecord('expressDelivery', (bill) => scanPinkBillQOX({ Bill: bill }), saysDelivered),
  weightControl: billRecord(
    'weightControl',
    (bill) => weightControlCheck({ Docode: bill }),
    (says) => /đã (được |có phiếu )?(kiểm soát|cân)/i.test(says),
  ),
};

type BillSubmission<Reply> = Pick<Submission<Reply>, 'before' | 'submit' | 'taken'> & {
  record: keyof typeof kinds;
  bills: string[];
  /** What proves the record. */
  photos: Upload[];
  /** False: the caller sends the photos, one after another with `useUploadRun`. */
  sendsPhotos?: boolean;
};

/** Submits a record of bills, which are looked up again unless the service takes them. Throws when none is stored. */
export async function submitWithPhotos<Reply>({ record, bills, photos, sendsPhotos, ...steps }: BillSubmission<Reply>) {
  const { reply, stored, findings } = await submitRecord({
    kind: kinds[record],
    codes: bills,
    uploads: photos,
    sendsUploads: sendsPhotos,
    ...steps,
  });
  return {
    reply,
    stored,
    /** What the service says of bills that it had already. */
    says: findings.flatMap(({ code, isStored, says }) => (isStored && says ? `${code}: ${says}` : [])).join('\n'),
  };
}

/** Copies of the photos of a submission of which nobody knows, for another try. */
export async function photosOfLastTry(record: keyof typeof kinds, bill: string) {
  const photos: (Photo & { object: string })[] = [];
  for (const { id, fields, codes } of heldFor(kinds[record])) {
    if (!codes.includes(bill)) continue;
    const copy = await fitPhoto(await outbox.addressOf(id), { quality: 0.8 });
    photos.push({ ...copy, object: (fields.texts as UploadFileForm | undefined)?.object ?? '' });
  }
  return photos;
}

/** Photos whose submission nobody waits for any more go out if the service has their record. */
export async function settleHeldPhotos() {
  for (const kind of Object.values(kinds)) await settleHeld(kind);
}

/** Called once, at the start of the app. */
export function startSettling() {
  outbox.onRetry(settleHeldPhotos);
  void settleHeldPhotos();
}
