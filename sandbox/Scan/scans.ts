/*
 * Answers the scanning of bills and stamps into a warehouse code, the listing of what was scanned,
 * and the closing of the code. `read` turns scanned text into a parcel and perhaps a stamp number.
 * Items go into the `items` of the code itself, and only while its status is `DRF`; completing
 * sets `CMP`, after which further scans are refused. Refusals are ordinary answers with their own
 * messages, not thrown errors.
 */
import * as api from '../../src/api/courier/warehouseScans';
import type { Answers } from '../frame';
import { findBill, type Bill } from '../QOV/bills';
import type { Code, Parcel } from './data';

const ok = { ReturnCode: '200' };
const refusal = (message: string) => ({ ReturnCode: '1', ReturnMessage: message });

const delayCases = ['Người nhận hẹn ngày khác', 'Không liên lạc được người nhận', 'Sai địa chỉ', 'Người nhận từ chối'];

export function answerScans(
  { answer }: Answers,
  data: { codes: Code[]; parcels: Parcel[] },
  courier: { bills: Bill[] },
) {
  /** What a bill's or a stamp's code stands for. The courier's bills, whose stamps can be printed, lie here too. */
  function read(text: string) {
    // "KV7000005PK1" gives the code KV7000005 and the stamp "1"; a text without "PK" leaves the
    // stamp undefined, which means the bill as a whole.
    const [code = '', stamp] = text.split('PK');
    // The lookup in the courier's bills happens at each scan, so it follows changes to that list.
    // A parcel of the warehouse with the same code goes first.
    const carried = findBill(courier.bills, code);
    const parcel: Parcel | undefined =
      data.parcels.find(({ bill }) => bill === code) ??
      (carried && { bill: carried.code, packages: carried.goods.packages, at: 'KTB' });
    return { parcel, stamp: stamp === undefined ? undefined : Number(stamp) };
  }

  answer(api.getListDelayCase_QOV, () => ({
    errorCode: '200',
    data: delayCases.map((name, n) => ({ id: n + 1, name })),
  }));

  answer(api.checkWHCode_QOV, ({ bill, warehouse_Code }) => {
    const { parcel } = read(bill);
    if (!parcel) return refusal('notbill/notwh');
    // Without a warehouse code it is enough that the bill is known.
    return !warehouse_Code || parcel.at === warehouse_Code ? ok : refusal(`Vận đơn đang ở kho ${parcel.at}`);
  });

  answer(api.insertItemScannedWarehouse_QOV, ({ OLB_WH_Operation_ID, Bill, BillBPartner }) => {
    const code = data.codes.find(({ id }) => id === OLB_WH_Operation_ID);
    const { parcel, stamp } = read(Bill);
    // An unknown id ends here too, since undefined is not `DRF`. After this line `code` is sure to
    // exist.
    if (code?.status !== 'DRF') return refusal('Mã xuất nhập kho đã đóng');
    if (!parcel) return refusal('Invalid Bill Sequence Or Not Bill Package');
    // Written as a negation so that NaN, from a text such as "PKx", is refused as well. KV7000005
    // has three packages, so stamps 1 to 3 pass, and 0 and 4 do not.
    if (stamp !== undefined && !(stamp >= 1 && stamp <= parcel.packages))
      return refusal('Chuỗi Số Vận Đơn Không Hợp Lệ');
    if (parcel.isUnconfirmed) return refusal('BillWebOnlineNotConfirm');
    if (parcel.isLocked)
      return { ...refusal('Vận đơn đang bị khóa'), messageeditcod: 'Vận đơn đang chờ duyệt sửa COD' };
    // Bill and stamp together make an item. Two stamps of one bill may both be scanned, the same
    // stamp only once, and a whole bill, with no stamp, counts as an item of its own.
    if (code.items.some((item) => item.bill === parcel.bill && item.stamp === stamp)) {
      // The message of a duplicate sits in `Data.message`, unlike the other refusals, which use
      // `ReturnMessage`.
      return { ReturnCode: '1', Data: { message: 'Trùng Lặp Vận Đơn' } };
    }
    code.items.push({ bill: parcel.bill, stamp, packages: parcel.packages, partnerCode: BillBPartner });
    return ok;
  });

  answer(api.getListScannedWarehouse_QOV, ({ OLBWHOperationValue }) => {
    const code = data.codes.find(({ value }) => value === OLBWHOperationValue);
    if (!code) return refusal('Không tìm thấy mã xuất nhập kho');
    const { id, items, status } = code;
    // One entry per bill, however many stamps it has; the partner code of its last item wins. A
    // code of the start with six items, three of them stamps of one bill, gives four bill rows and
    // three pack rows. Pack ids start 50 higher than bill ids: 12000 and 12050 for code 120.
    const bills = new Map(items.map(({ bill, partnerCode }) => [bill, partnerCode]));
    return {
      ...ok,
      Data: [...bills].map(([bill, partnerCode], n) => ({
        olb_wh_inout_id: id * 100 + n,
        ...(status === 'ERR' && n === 0
          ? { bill_error: bill, description_error: 'Vận đơn không thuộc kho này' }
          : { bill, description: partnerCode && `Mã đối tác ${partnerCode}` }),
      })),
      InoutPack: items
        .filter(({ stamp }) => stamp)
        .map(({ bill, stamp, packages }, n) => ({
          olb_wh_inout_id: id * 100 + 50 + n,
          bill_inout_pack: bill,
          pack_number: `${bill}PK${stamp}`,
          pack_sequence: `${stamp}/${packages}`,
          description: status === 'ERR' && n === 0 ? 'Thùng móp góc' : undefined,
        })),
    };
  });

  answer(api.completedScannedWarehouse_QOV, ({ WHOperationID }) => {
    const code = data.codes.find(({ id }) => id === WHOperationID);
    if (code?.status !== 'DRF') return { ReturnCode: '1', errorMessage: 'Mã xuất nhập kho đã đóng' };
    code.status = 'CMP';
    return ok;
  });
}
