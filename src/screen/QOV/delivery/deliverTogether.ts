import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { postMultiPinkBills } from '@/api/courier/deliveries';
import { takeStep } from '@/features/billPhotos/billSteps';
import type { Photo } from '@/platform/images';
import type { CourierUserRecord } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';
import { deliveredOf, reasonOf, type MultiBillItem } from './manyBills';

type Delivery = {
  items: MultiBillItem[];
  receiver: string;
  /** A photo that all the bills share. */
  photo?: Photo;
  courier: CourierUserRecord;
};

/** Answers the bills that are still to be delivered, with the reasons, and what the service says. */
export async function deliverTogether({ items, receiver, photo, courier }: Delivery) {
  const bills = items.map(({ bill }) => bill);
  const amounts = items.map(({ bill, CODAmt, ZephraAmt }) => ({
    bill,
    codAmt: String(CODAmt ?? 0),
    zephraAmt: String(ZephraAmt ?? 0),
  }));
  const shared = photo && billPhotoForm('sharedSignedCopy', photo, courier, { bills });
  const own = items.map(
    ({ bill, imagedata }) => imagedata && billPhotoForm('signedCopyOfSeveral', imagedata, courier, { bill }),
  );

  try {
    const { reply, done, says, changed } = await takeStep({
      step: 'delivery',
      bills,
      ownCodeOf: (bill) => items.find((one) => one.bill === bill)?.Bill,
      entered: (bill) => [receiver, amounts.find((one) => one.bill === bill)],
      photos: [shared, ...own].filter((form) => form !== undefined).map(billPhoto),
      submit: () =>
        postMultiPinkBills({
          billList: amounts,
          receiverName: receiver,
          androidKey: courier.androidKey,
        }),
      taken: (reply) => deliveredOf(items, reply),
    });
    const now = reply ? deliveredOf(items, reply) : [];
    return {
      left: items
        .filter(({ bill }) => !done.includes(bill))
        .map((item) => ({ ...item, errorMessage: reasonOf(item, reply) })),
      // The reply does not count what an earlier try has delivered.
      says: says ? `Đã giao ${done.length} vận đơn` : reply?.ReturnMessage,
      // The others have gone out as the screen has them.
      changed: changed && now.length > 0 ? `Đã giao: ${now.join(', ')}\n${changed}` : changed,
    };
  } catch (error) {
    throw error instanceof Refusal ? error : new Refusal('Có lỗi xảy ra khi gửi dữ liệu');
  }
}
