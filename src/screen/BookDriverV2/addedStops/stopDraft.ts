import type { TripStop } from '@/api/transport/trips';
import type { AddedStop } from '@/api/transport/tripStops';
import { momentOf } from '@/utils/dateTexts';
import { validatephone } from '@/utils/validators';

export const INCURRED_DELIVERY_TYPE: Record<number, string | undefined> = { 1: 'Trả hàng', 2: 'Nhận hàng' };

/** A stop that is being added. It is sent whole; a field that was cleared is an empty text. */
export type IncurredStopForm = Partial<Omit<AddedStop, 'transport_trip_id'>> & { odo_number_add?: number };

export const incomplete = 'Vui lòng nhập đầy đủ thông tin!';

/** A stop can follow those whose next one has not been reached. */
export const stopsToFollow = (stops: TripStop[]) => stops.filter((_, index) => !stops[index + 1]?.checkin_time);

/** The new stop comes half an hour after the one that it follows, and lasts a quarter. */
export function following({ warehouse_name, seq_no, checkin_expected, checkout_expected }: TripStop): IncurredStopForm {
  const later = (minutes: number) =>
    checkout_expected ? momentOf(checkout_expected).add(minutes, 'minute').valueOf() : undefined;
  return {
    warehouse_after_name: warehouse_name,
    seq_no_after: seq_no,
    checkin_expected_after: checkin_expected,
    checkout_expected_after: checkout_expected,
    checkin_expected: later(30),
    checkout_expected: later(45),
  };
}

export const objectionToArrival = ({ checkout_expected_after: leaves }: IncurredStopForm, time: number) =>
  leaves && momentOf(leaves).isAfter(time, 'minute')
    ? 'Thời gian đến phải lớn hơn thời gian rời trạm của điểm dừng được chọn!'
    : undefined;

/** Why a regular trip cannot take a warehouse (1) or a customer (2) yet. */
export function objectionTo(type: 1 | 2, form: IncurredStopForm) {
  const { customer_phone, checkin_expected, checkout_expected } = form;
  if (type === 1 ? !form.warehouse_id : !(customer_phone && form.customer_name && form.customer_address)) {
    return incomplete;
  }
  if (type === 2 && !validatephone(customer_phone!)) return 'Số điện thoại sai định dạng! Vui lòng kiểm tra lại!';
  if (!(form.seq_no_after && checkin_expected && checkout_expected && form.odo_number_add)) return incomplete;
  if (checkin_expected > checkout_expected) return 'Thời gian đến không thể lớn hơn thời gian đi!';
}

/** A customer's place has no id, and is named by all that is known of it. */
export const placeOf = (type: 1 | 2, form: IncurredStopForm) =>
  type === 1
    ? { warehouse_id: form.warehouse_id!, warehouse_name: form.warehouse_name! }
    : { warehouse_id: 0, warehouse_name: [form.customer_name, form.customer_address, form.customer_phone].join(' - ') };
