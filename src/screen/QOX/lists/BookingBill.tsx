/*
 * Lists the orders a courier has booked, under their customers, and lets the courier give them
 * back, price them or report a problem. A press on an order puts it in `opened`, and its sheet
 * leads on to another screen, to the issue list or to giving that one order back. The chosen
 * orders go through `choice.sendEach` instead, so each has its own request and its own outcome.
 * Giving back and reporting both end with `orders.fetchData`, which clears the search and loads
 * the list again.
 */
import { useState } from 'react';

import { bookedOrderPages, postUnBookingBill, type PickupBookingRecord } from '@/api/courier/bookings';
import type { DelayReasonRecord } from '@/api/courier/expressIncidents';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { IssueSheet } from '@/features/issues/IssueSheet';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { quickProblemOf } from '../problems/problems';
import { useSendProblem } from '../problems/useSendProblem';
import { BillListScreen } from './BillListScreen';
import { byCustomer, useOrders } from './orders';
import { QuickReport, useQuickReasons } from './QuickReport';
import { BulkButton, BulkQuestion, OrderSheet } from './sheets';

/** How long the service takes to show reports in its list. */
const timeToShow = 5000;

/** The orders that the courier has booked, and is to pick up. */
export default function BookingBill({ route: { params } }: ScreenProps<'BookingBill'>) {
  const courier = useCourier();
  const orders = useOrders(bookedOrderPages, params);
  const { choice } = orders;
  const reasons = useQuickReasons();
  const sendProblem = useSendProblem();
  const [opened, setOpened] = useState<PickupBookingRecord>();
  // Kept apart from `opened`, so the issue list can open while the order's sheet stays as it is.
  const [troubled, setTroubled] = useState<string>();
  const [isAsking, setAsking] = useState(false);
  const count = choice.selected.length;

  // Finds an order again by its `do_code` among the list's current rows, not in the copy that was
  // on screen when the button was pressed.
  const { change } = useChange<PickupBookingRecord>({
    read: rowIn(orders.list.current, ({ do_code }) => do_code),
    isJudged: true,
  });
  // The single and the bulk way both pass through here, so an order is handled alike in either.
  const giveBack = (order: PickupBookingRecord) => change(postUnBookingBill, ({ do_code }) => [do_code], order);

  /** Gives one order back, or the chosen ones. */
  const [unbook, isUnbooking] = useAction(async (_, order?: PickupBookingRecord) => {
    // If `giveBack` rejects, nothing below it runs: the order stays chosen and its sheet stays
    // open.
    if (order) {
      await giveBack(order);
      // The opened order may also be among the chosen ones, and must not be counted there once it
      // is given back.
      choice.drop(order.do_code);
      setOpened(undefined);
    }
    // With a single order the left side is enough. Otherwise `sendEach` decides: if one of two
    // orders is refused, no success is shown, yet the list is still loaded again and the refused
    // order stays chosen.
    if (order || (await choice.sendEach((_code, one) => giveBack(one)))) showSuccessMessage('Cập nhật thành công');
    orders.fetchData();
  });

  // The reload is handed to `leave` with the 5000 ms instead of being called at once as in
  // `unbook`, since a list read immediately might not show the reports yet. It is handed over even
  // if some reports failed.
  const [report, isReporting] = useAction(async ({ leave }, reason: DelayReasonRecord) => {
    if (!courier) return;
    const isDone = await choice.sendEach((code) => sendProblem(quickProblemOf(reason, code, courier)));
    if (isDone) showSuccessMessage('Báo cáo thành công');
    leave(orders.fetchData, timeToShow);
  });

  function calculate(databill: PickupBookingRecord) {
    setOpened(undefined);
    orders.search.change(''); // once it is picked up, its code would find nothing
    navigate('CalculatorIndexQox', { screen: 'BookingBill', databill });
  }

  // Unlike `calculate`, this leaves the search as it is.
  function reportOne(databill: PickupBookingRecord) {
    setOpened(undefined);
    navigate('ReportBillQOX', { databill });
  }

  // `unbook` tells its two uses apart by its argument: the sheet passes the opened order, while
  // the bulk question must call it with none.
  return (
    <BillListScreen
      title={localize('vandondabook')}
      {...byCustomer(orders, { onOpen: setOpened })}
      showsRead
      onRefresh={reasons.reload}
      footer={
        count > 0 && (
          <>
            <QuickReport reasons={reasons} count={count} onReport={report} />
            <BulkButton title={`Unbook (${count})`} color="#FF6969" onPress={() => setAsking(true)} />
          </>
        )
      }
      busy={isUnbooking || isReporting}
    >
      {opened && (
        <OrderSheet
          order={opened}
          actions={[
            [localize('tinhgia'), () => calculate(opened)],
            [localize('baocaosuco'), () => reportOne(opened)],
            [localize('danhsachsuco'), () => setTroubled(opened.do_code)],
            ['Unbook', () => unbook(opened)],
          ]}
          onClose={() => setOpened(undefined)}
        />
      )}
      <IssueSheet code={troubled} type="express" onClose={() => setTroubled(undefined)} />
      {isAsking && (
        <BulkQuestion
          question={`Khách hàng đang có ${count} đơn,bạn có muốn unbook toàn bộ?`}
          onAgree={() => unbook()}
          onClose={() => setAsking(false)}
        />
      )}
    </BillListScreen>
  );
}
