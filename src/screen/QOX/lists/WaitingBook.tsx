/*
 * Lists the orders still waiting for a courier, and books one or several of them. Opening an order
 * first asks for its present state, as a colleague may have booked it meanwhile. One order is sent
 * by itself, while the chosen ones share a single request that succeeds or is refused as a whole.
 * After a refusal the list is read again to find which of them are gone, and their codes are added
 * to the message.
 */
import { useState } from 'react';

import {
  checkBillStatus,
  postBookingBill,
  postBookingMultiBill,
  waitingOrderPages,
  type PickupBookingRecord,
} from '@/api/courier/bookings';
import { useAction, useAsk } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { ColorPalette } from '@/constants/tokens';
import { IssueSheet } from '@/features/issues/IssueSheet';
import { openDirections } from '@/platform/links';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { BillListScreen } from './BillListScreen';
import { byCustomer, useOrders } from './orders';
import { BulkButton, BulkQuestion, OrderSheet } from './sheets';

const codeOf = ({ do_code }: PickupBookingRecord) => do_code;

/** The orders that wait for a courier to book their pickup. */
export default function WaitingBook() {
  const courier = useCourier();
  const orders = useOrders(waitingOrderPages);
  const { choice, list } = orders;
  const [opened, setOpened] = useState<PickupBookingRecord>();
  const [troubled, setTroubled] = useState<string>();
  const [isAsking, setAsking] = useState(false);
  // Belongs to the same render as `choice.selected`, so the codes sent and those compared in
  // `nameGone` are the same set.
  const codes = choice.selected.map(codeOf);

  const [open, isChecking] = useAsk(async (_, order: PickupBookingRecord) => {
    const { data } = await checkBillStatus({ id: order.do_code });
    // The fresh answer overrides the row from the list, but `do_code` is put back last, so the
    // opened order keeps the identity it has in the list. If the check fails, no sheet opens.
    setOpened({ ...order, ...data, do_code: order.do_code });
  });

  // Gives those of the shown orders that are still waiting, or undefined when the current list
  // cannot be had.
  const read = async (shown: PickupBookingRecord[]) =>
    (await list.current())?.filter((one) => shown.map(codeOf).includes(codeOf(one)));
  // Booked orders leave this list, so the change counts as decided once none of those sent is left
  // in it; with three sent and one still there it does not.
  const { change } = useChange<PickupBookingRecord[]>({ read, isDecided: (now) => now.length === 0, isJudged: true });

  /** The refusal of several orders names those that colleagues have booked meanwhile. */
  async function nameGone(error: unknown) {
    // Errors of another kind, such as a lost connection, pass through unchanged, as they say
    // nothing about the orders.
    if (!(error instanceof Refusal)) throw error;
    // If the list cannot be read again, all chosen orders are taken as still there. `gone` is then
    // empty and the first error is thrown as it came.
    const left = ((await read(choice.selected).catch(() => undefined)) ?? choice.selected).map(codeOf);
    const gone = codes.filter((code) => !left.includes(code));
    // With A, B and C chosen and just A and C still waiting, the message gets B on a line of its
    // own. The reply of the first refusal is carried over.
    throw gone.length > 0 ? new Refusal([error.message, ...gone].join('\n'), error.reply) : error;
  }

  /** Books one order, or the chosen ones. */
  const [book, isBooking] = useAction(async (_, order?: PickupBookingRecord) => {
    if (!courier) return;
    const emp_value = courier.partnerId;
    setOpened(undefined);
    if (order) {
      const request = { docode: order.do_code, emp_value, queue_name: 'UpdateBillQOXBook' as const };
      await change(postBookingBill, () => [request], [order]);
      choice.drop(order.do_code);
    } else {
      // `nameGone` always throws, so after a failure neither the clearing of the choice nor the
      // success message is reached.
      await change(postBookingMultiBill, () => [{ emp_value, listDO: codes }], choice.selected).catch(nameGone);
      choice.clear();
    }
    showSuccessMessage('Cập nhật thành công');
    orders.fetchData();
  });

  // `onOpen` is the checking `open`, not `setOpened` as in the list of booked orders.
  return (
    <BillListScreen
      title={localize('vandonchobook')}
      {...byCustomer(orders, { tint: '#E7F6FF', onOpen: open, onDirections: handleDirection })}
      footer={
        codes.length > 0 && (
          <BulkButton title={`Book (${codes.length})`} color={ColorPalette.kavora} onPress={() => setAsking(true)} />
        )
      }
      busy={isChecking || isBooking}
    >
      {opened && (
        <OrderSheet
          order={opened}
          actions={[
            ['Book', () => book(opened)],
            [localize('danhsachsuco'), () => setTroubled(opened.do_code)],
          ]}
          onClose={() => setOpened(undefined)}
        />
      )}
      <IssueSheet code={troubled} type="express" onClose={() => setTroubled(undefined)} />
      {isAsking && (
        <BulkQuestion
          question={`Khách hàng đang có ${codes.length} đơn, bạn có muốn book toàn bộ?`}
          onAgree={() => book()}
          onClose={() => setAsking(false)}
        />
      )}
    </BillListScreen>
  );
}

/**
 * May stand below the component, since it is read when the screen renders, after the module has
 * been evaluated. Missing parts are dropped before joining, so no stray commas reach the map
 * search.
 */
const handleDirection = ({ s_address, s_ward_name, s_district_name, s_province_name }: PickupBookingRecord) =>
  openDirections([s_address, s_ward_name, s_district_name, s_province_name].filter(Boolean).join(', '));
