/*
 * Answers what a pickup needs: the services, the sending customer, the price and the confirmation.
 * It also turns a booked order into the calculator's result by way of the screen's own functions:
 * order to form, form to priced form, then to pickup parameters. Confirming requires a booked
 * order and moves it to pickedUp, which takes it off the booked list.
 */
import { ConfirmBillQOX } from '../../src/api/courier/pickups';
import { CalculatorActionQOX, fetchInfoCustomerQOX, fetchServiceQOX } from '../../src/api/courier/prices';
import { formOf, pickupParamsOf, priceRequestOf } from '../../src/screen/QOX/pickup/calculation';
import type { Answers } from '../frame';
import { pricedOf, quoteOf } from '../prices';
import type { Pickup } from '../QOV/pickups';
import { shops } from './customers';
import type { Order } from './orders';

/** A booked order as the calculator hands it on. */
export const pricedBooking = (order: Order) => pickupParamsOf(pricedOf(formOf(order), priceRequestOf), order);

export function answerPickups({ answer }: Answers, data: { orders: Order[]; pickups: Pickup[] }) {
  answer(fetchServiceQOX, () => ({
    ServiceList: [
      { ServiceCode: 'NB', ServiceName: 'Nội bộ', IsWebDisplay: false },
      { ServiceCode: 'NH', ServiceName: 'Chuyển phát nhanh', IsWebDisplay: true },
      { ServiceCode: 'CH', ServiceName: 'Chuyển phát tiết kiệm', IsWebDisplay: true },
      { ServiceCode: 'HG', ServiceName: 'Hẹn giờ', IsWebDisplay: true },
    ],
  }));

  // The customer code may be typed in lower case: kh7001 finds the first shop.
  answer(fetchInfoCustomerQOX, ({ CustomerValue }) => {
    const shop = shops.find(({ code }) => code === CustomerValue.toUpperCase());
    return shop ? { ReturnCode: '200', Data: { value: shop.code, name: shop.name } } : { ReturnCode: '1' };
  });

  answer(CalculatorActionQOX, quoteOf);

  answer(ConfirmBillQOX, (pickup) => {
    const order = data.orders.find(({ do_code }) => do_code === pickup.doCode);
    // Tested first to give a repeated confirmation its own message. The next check covers the
    // rest: a waiting order, and an unknown code, whose stage is undefined.
    if (order?.stage === 'pickedUp') return { errorCode: '400', ReturnMessage: 'Đơn đã được xác nhận lấy hàng' };
    if (order?.stage !== 'booked') return { errorCode: '400', ReturnMessage: 'Đơn không còn ở trạng thái đã book' };
    // The stage changes together with the recording, so a pickup cannot be recorded twice for one
    // order.
    order.stage = 'pickedUp';
    data.pickups.push(pickup);
    return { errorCode: '200', ReturnMessage: 'Xác nhận lấy hàng thành công' };
  });
}
