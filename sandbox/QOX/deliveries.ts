/*
 * Creates the express bills and answers the requests around delivering them: listing, scanning,
 * confirming, complaint types and routing. Scanning and confirming share one lookup that yields
 * either the bill or the text of a refusal. Confirming stamps deliveredAt on the shared bill
 * object, and that stamp alone takes the bill off the list and makes a second scan or confirmation
 * fail.
 */
import dayjs from 'dayjs';

import type { DeliveryConfirmation } from '../../src/api/courier/deliveries';
import {
  fetchGetListPinkBillQOX,
  fetchRouterQOX,
  postPinkBillQOX,
  scanPinkBillQOX,
} from '../../src/api/courier/expressDeliveries';
import { fetchListComplainQOX } from '../../src/api/courier/incidents';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { hour, receiverOf, turn } from './customers';
import type { Order } from './orders';

/** Fourteen bills are still to be delivered, four have been. */
export const createBills = () =>
  Array.from({ length: 18 }, (_, n) => ({
    doCode: `EX${26_090_205 + n * 11}`,
    code: `ZX${8_410_300 + n * 11}`,
    receiver: receiverOf(n < 14 ? Math.floor(n / 2) : n),
    cod: turn([420_000, 0, 1_180_000, 265_000, 89_000], n),
    postage: turn([32_000, 0, 45_000], n),
    codFee: turn([10_000, 0, 15_000, 10_000, 10_000], n),
    senderPaysCodFee: n % 2 === 1,
    isPartial: [2, 5, 7].includes(n),
    isRecalled: n === 6,
    collectsOn: n === 3,
    leftAt: Date.now() - (3 + (n % 3)) * hour,
    deliveredAt: n < 14 ? undefined : Date.now(),
  }));

/**
 * Derived from the generator, so a field added there becomes part of the type, and code that
 * builds bills by hand would have to supply it.
 */
export type Bill = ReturnType<typeof createBills>[number];

/**
 * Either code finds the bill, after trimming and upper-casing the input; the stored codes must
 * therefore be upper case. The result is the live object, so changes to it are seen wherever the
 * bills are shared.
 */
export const findBill = (bills: Bill[], wanted = '') =>
  bills.find(({ code, doCode }) => [code, doCode].includes(wanted.trim().toUpperCase()));

/** A bill as the list tells of it. */
export const deliveryRecordOf = ({ receiver, ...bill }: Bill) => ({
  docode: bill.doCode,
  sobill: bill.code,
  billStatus: 'Đang giao hàng',
  ngayxuatkho: dayjs(bill.leftAt).format('DD/MM/YYYY HH:mm'),
  datedelivery: dayjs().format('DD/MM/YYYY'),
  tennguoinhan: receiver.name,
  sdt: receiver.phone,
  diachi: receiver.street,
  tenphuongxa: receiver.ward.name,
  tenquanhuyen: receiver.district.name,
  maquanhuyen: receiver.district.code,
  tentinh: receiver.city.name,
  matinh: receiver.city.code,
  gh1p: bill.isPartial ? 'Y' : 'N',
  isbillrecalled: bill.isRecalled,
  iscontinuecod: bill.collectsOn,
});

const complaints = ['Hàng bị bể vỡ', 'Thiếu hàng', 'Giao trễ hẹn'];

type Data = { bills: Bill[]; orders: Order[]; deliveries: DeliveryConfirmation[] };

export function answerDeliveries({ answer }: Answers, { bills, orders, deliveries }: Data) {
  answer(fetchGetListPinkBillQOX, ({ mabill = '', PageIndex, limit = 100 }) => {
    // Both codes are searched as one text, and the space between them keeps a plain code from
    // matching across the join.
    const found = bills.filter(
      ({ code, doCode, deliveredAt }) => !deliveredAt && `${code} ${doCode}`.includes(mabill.toUpperCase()),
    );
    const { rows, total, pages } = pageOf(found, PageIndex, limit);
    const details = rows.map(deliveryRecordOf);
    return { ErrorCode: '200', data: { details, totalBill: total, lastPage: pages } };
  });

  /** The bill, or why it cannot be delivered. */
  function look(code: string) {
    // Callers tell the two outcomes apart with typeof: a string is the refusal to show, anything
    // else is a bill that still waits.
    const bill = findBill(bills, code);
    if (!bill) return 'Không tìm thấy vận đơn';
    return bill.deliveredAt ? 'Vận đơn đã được giao' : bill;
  }

  answer(scanPinkBillQOX, ({ Bill: code }) => {
    const bill = look(code);
    // The same reason goes into both message fields of the failure.
    if (typeof bill === 'string') return { ReturnCode: '1', ReturnMessage: bill, ErrorMessage: bill };
    return {
      ReturnCode: '0',
      ReceiverName: bill.receiver.name,
      CODAmt: String(bill.cod),
      CODFee: bill.codFee,
      ZephraAmt: bill.postage,
      SenderPayCod: bill.senderPaysCodFee ? 'Y' : 'N',
      IsReverted: bill.isRecalled,
    };
  });

  answer(postPinkBillQOX, (delivery) => {
    const bill = look(delivery.bill);
    if (typeof bill === 'string') return { errorCode: '400', errorMessage: bill };
    // Checked and stamped within one handler without a pause, so a repeated confirmation meets the
    // refusal above and deliveries gets one entry per bill.
    bill.deliveredAt = Date.now();
    deliveries.push(delivery);
    return { errorCode: '200', errorMessage: 'Xác nhận giao hàng thành công' };
  });

  answer(fetchListComplainQOX, () => ({
    returnCode: '0',
    data: { listType: complaints.map((name, n) => ({ typeID: 1000500 + n, name })) },
  }));

  answer(fetchRouterQOX, ({ q }) => {
    // Bills are tried first and with forgiving input, delivered ones included; orders need the
    // exact DO code. When neither gives a district, the answer is a failure.
    const district = findBill(bills, q)?.receiver.district.name;
    const place = district ?? orders.find(({ do_code }) => do_code === q)?.r_district_name;
    return place
      ? { success: true, data: { audio: `Tuyến ${place}` } }
      : { success: false, message: 'Không tìm thấy vận đơn' };
  });
}
