/*
 * Answers the requests a courier makes when handing over a bill: looking it up, confirming it
 * alone or among others, and storing photos. `look` decides whether a bill can still be delivered,
 * and `deliver` relies on it before it changes anything. The bills, deliveries and photos in
 * `data` are shared with the caller and changed in place, so a confirmed bill is refused by later
 * lookups. The complaint types, customer lookup and distance fee only read or calculate.
 */
import type { Fields } from '../../src/api/client/engine';
import { imageQueue, photoCheck } from '../../src/api/common/uploads';
import {
  fetchDetailsPink,
  postMultiPinkBills,
  postPinkBill,
  scanPinkBillQR,
  type PinkBillRecord,
} from '../../src/api/courier/deliveries';
import { fetchListComplain } from '../../src/api/courier/incidents';
import { controlCodFeeKm, getInfoCustomerQOV } from '../../src/api/courier/prices';
import type { Answers } from '../frame';
import { findBill, type Bill } from './bills';

/** What has been sent with a delivery that was recorded. */
export type Delivery = Fields & { bill: string };

/** The photo of a bill, or of several. */
export type StoredPhoto = { bills: string[]; section: string; name: string; file: File };

type Data = { bills: Bill[]; deliveries: Delivery[]; photos: StoredPhoto[] };

/** Some kinds of bills are delivered by rules of their own. */
const types = ['1000291', '1000291', '1000291', '1000292', '1000291', '1000290'];

const complaints = ['Hàng bị bể vỡ', 'Thiếu kiện hàng', 'Giao trễ hẹn', 'Thái độ phục vụ'];

/** What happens at the door: the amounts to collect, the confirmation, and the photos that prove it. */
export function answerDeliveries({ answer }: Answers, data: Data) {
  // `TypeID` follows the bill's position in `data.bills`, repeating every six: position 3 gets
  // '1000292', and so does position 9. The bill must be the very object from that array, because
  // `indexOf` compares by identity.
  const recordOf = (bill: Bill): PinkBillRecord => ({
    Bill: bill.code,
    TypeID: types[data.bills.indexOf(bill) % types.length],
    CODAmt: bill.cod,
    CODFee: bill.codFee,
    ZephraAmt: bill.postage,
    SenderPayCod: bill.senderPaysCodFee ? 'Y' : 'N',
    TranAmt: bill.paid,
    IsReturndoc: bill.returnsDocuments ? 'Y' : 'N',
    IsReverted: false,
    ReceiverName: bill.receiver.name,
    ReceiverPhone: bill.receiver.phone,
    ReceiverCity: bill.receiver.city.code,
    ReceiverDistrict: bill.receiver.district.code,
    ReceiverWard: bill.receiver.ward.code,
    SenderCity: bill.sender.city.code,
    SenderDistrict: bill.sender.district.code,
  });

  /** The bill, or why it cannot be delivered. */
  function look(code: string) {
    // A string result is the reason for refusal, so callers test with `typeof` before they use the
    // bill.
    const bill = findBill(data.bills, code);
    if (!bill) return 'Không tìm thấy vận đơn';
    return bill.deliveredAt ? 'Vận đơn đã được giao' : bill;
  }

  // Returns the reason for refusal, or undefined once the delivery is recorded. Setting
  // `deliveredAt` is what makes a second confirmation of the same bill fail.
  function deliver(delivery: Delivery) {
    const bill = look(delivery.bill);
    if (typeof bill === 'string') return bill;
    bill.deliveredAt = Date.now();
    data.deliveries.push(delivery);
  }

  answer(fetchDetailsPink, ({ Bill: code }) => {
    const bill = look(code);
    return typeof bill === 'string'
      ? { ReturnCode: '1', ReturnMessage: bill, ErrorMessage: bill }
      : { ReturnCode: '0', ...recordOf(bill) };
  });

  // One in seven bears a second code, which is read when it is delivered among others.
  answer(scanPinkBillQR, ({ Bill: code }) => {
    const bill = look(code);
    if (typeof bill === 'string') return { ReturnCode: '1', ReturnMessage: bill };
    // Positions 6, 13, 20 and so on get the second code, which is the bill's own code with "DT" in
    // front.
    const QRDinhTinh = data.bills.indexOf(bill) % 7 === 6 ? `DT${bill.code}` : undefined;
    return { ReturnCode: '0', ...recordOf(bill), QRDinhTinh };
  });

  answer(postPinkBill, (delivery) => {
    const reason = deliver(delivery);
    return reason
      ? { errorCode: '400', errorMessage: reason }
      : { errorCode: '200', errorMessage: 'Xác nhận giao hàng thành công' };
  });

  answer(postMultiPinkBills, ({ billList, ...common }) => {
    // Each bill is judged by itself, so one refusal doesn't hold up the rest. Its own amounts are
    // spread last and win over the common fields. A bill listed twice succeeds the first time and
    // is refused the second.
    const results = billList.map(({ bill, ...amounts }) => ({
      bill,
      errorMessage: deliver({ bill, ...common, ...amounts }),
    }));
    // No message means success. The overall code stays '200' even if some bills failed; those are
    // listed in `errorBillList`.
    const delivered = results.filter(({ errorMessage }) => !errorMessage).map(({ bill }) => bill);
    return {
      ReturnCode: '200',
      ReturnMessage: `Đã giao ${delivered.length}/${billList.length} vận đơn`,
      successBillList: delivered,
      errorBillList: results.filter(({ errorMessage }) => errorMessage),
    };
  });

  answer(photoCheck, () => ({ success: true }));

  answer(imageQueue, (form) => {
    // The upload may come under `file` or `files`; `file` wins if both are there.
    const {
      bill,
      billList,
      section,
      files,
      file = files,
    } = form as Record<string, string> & { files: File; file: File };
    // A photo of several bills has no `bill` but a `billList`, which is a JSON array written as
    // text.
    const photo = {
      bills: bill ? [bill] : (JSON.parse(billList!) as string[]),
      section: section!,
      name: file.name,
      file,
    };
    // The list of bills is compared as joined text, so the same bills in another order count as a
    // different photo.
    const isSame = (other: StoredPhoto) =>
      other.name === photo.name && other.section === photo.section && String(other.bills) === String(photo.bills);
    // A repeated upload still gets a success, but isn't stored twice.
    if (!data.photos.some(isSame)) data.photos.push(photo);
    return { status: 'success' };
  });

  answer(fetchListComplain, () => ({
    returnCode: '0',
    data: { listType: complaints.map((name, index) => ({ typeID: 1000400 + index, name })) },
  }));

  answer(getInfoCustomerQOV, ({ CustomerValue }) => {
    // Customers are known only as senders of the bills, so a code without a bill is not found.
    const customer = data.bills.find(({ sender }) => sender.code === CustomerValue.trim().toUpperCase())?.sender;
    return customer ? { ReturnCode: '200', Data: { value: customer.code, name: customer.name } } : { ReturnCode: '1' };
  });

  // 3,000 for each kilometre up to and including 60: 12 km gives 36,000, while 61 km is refused.
  answer(controlCodFeeKm, ({ km }) => (km <= 60 ? { ReturnCode: 200, Cod: km * 3000 } : { ReturnCode: '1' }));
}
