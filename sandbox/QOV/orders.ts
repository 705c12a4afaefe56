import { scanDOBILL, type DeliveryOrderRecord } from '../../src/api/courier/bills';
import type { Answers } from '../frame';
import { findBill, type Bill } from './bills';
import { termsOf, type PickupOrder } from './pickups';

/** What one package of this size counts as, in kg. */
export const convertedWeight = ({ long, wide, high }: Pick<Bill['goods'], 'long' | 'wide' | 'high'>) =>
  Math.round((long * wide * high) / 50) / 100;

/** What is known of a bill or of a delivery order, before and after its delivery. */
export function answerOrders({ answer }: Answers, data: { bills: Bill[]; pickupOrders: PickupOrder[] }) {
  answer(scanDOBILL, ({ Bill: code }) => {
    const waiting = findBill(data.pickupOrders, code);
    if (waiting) return { ReturnCode: '200', ...waitingOrderOf(waiting) };

    const bill = findBill(data.bills, code);
    // One in thirteen has been received, but nobody has entered its data yet.
    const Service = data.bills.indexOf(bill!) % 13 === 12 ? '' : 'Chuyển phát nhanh';
    return bill
      ? { ReturnCode: '200', ...orderOf(bill), ...enteredOf(bill), Service }
      : { ReturnCode: '0', ReturnMessage: 'Không tìm thấy vận đơn' };
  });
}

export const waitingOrderOf = (order: PickupOrder) => ({ ...orderOf(order), ...termsOf(order) });

/** What is known of a bill once it has been picked up. */
const enteredOf = ({ sender, receiver, goods }: Bill): DeliveryOrderRecord => ({
  weight: Math.round(goods.weight * goods.packages * 1000) / 1000,
  SenderContactTel: sender.phone,
  SenderAddress: sender.street,
  SenderDistrict: sender.district.name,
  SenderCity: sender.city.name,
  ReceiveContactTel: receiver.phone,
  ReceiveAddress: receiver.street,
});

function orderOf({ code, doCode, sender, receiver, cod, goods }: Bill): DeliveryOrderRecord {
  const { packages, weight, long, wide, high } = goods;
  const dimWeight = Math.round(convertedWeight(goods) * packages * 100) / 100;
  return {
    DOCode: doCode,
    Bill: code,
    Sender: sender.name,
    SenderCode: sender.code,
    Receive: receiver.name,
    CODAmt: cod,
    ServiceCode: '10',
    ReceiveCity: receiver.city.name,
    ReceiveDistrict: receiver.district.name,
    ReceiverWardCode: receiver.ward.code,
    Description: goods.content,
    noPacks: packages,
    packageWeight: weight * packages,
    dimWeight,
    volumWeight: dimWeight,
    length: long,
    wide,
    high,
    parcels: [{ long, wide, high, qty: packages }],
  };
}
