/*
 * Lists the owed bills of the hub's period, each with its statement and transfer badges, and
 * offers two ways on. Picked bills go to `CreateDebBill` as a new statement, while a single bill
 * can open a QR payment of its own. Before that payment opens, the bill is read again from the
 * list and compared with what the card showed.
 */
import type { OwedBillRecord } from '@/api/courier/statements';
import { PagedList } from '@/components/data/PagedList';
import { useAsk } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { ColorPalette, COLORS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { wholeText } from '../figures';
import { ActionButton, Fact, QrAction } from '../parts';
import { nothingPicked, PickBar, PickCard } from '../picking';
import type { PageProps } from '../StatementHub';
import { Amounts } from './Amounts';
import { billPayment, dateOf, isPickup } from './cash';
import { useOwedBills } from './useOwedBills';

/**
 * One colour serves both the text and the border.
 */
const outlined = (name: string, color: string) => ({ name, color, borderColor: color });

/** The statement that holds a bill. */
const badges = {
  none: outlined('Chưa tạo', COLORS.danger),
  '01': outlined('Đã tạo', COLORS.secondary),
  '02': outlined('Đang chuyển', COLORS.info),
  '03': outlined('Đã xác nhận', COLORS.warning),
  '04': outlined('Đã hoàn thành', COLORS.success),
};

/**
 * These codes share the `Status` field with the statement codes above, so one bill cannot have a
 * statement code and a transfer code at once.
 */
const transfers = {
  '00': { name: 'Đã CK', backgroundColor: ColorPalette.Accent_1_2 },
  '05': { name: 'CK 1 phần', backgroundColor: ColorPalette.secondaryBorder2 },
};

/** The bills whose money the courier owes, to be picked for a new statement. */
export function OwedBills({ fromDate, toDate, allPicked }: PageProps) {
  // `allPicked` is owned by the hub and arrives as a prop, unlike in `AddListBill`, which keeps
  // its own.
  const { list, chosen, cardOf, allButton, isPickingAll } = useOwedBills({ fromDate, toDate }, allPicked);

  // The chosen records themselves travel in the params, and the next screen starts from them. With
  // nothing picked a message is shown instead.
  const create = () => (chosen.length ? navigate('CreateDebBill', { data: chosen }) : showErrorMessage(nothingPicked));

  // The rows name what matters to the payment. The first is the rest still owed: amounts of 100 in
  // total with 30 transferred give 70. The second has text only for '00', so a move from '01' to
  // '02' leaves it as it was.
  const { decide } = useChange<OwedBillRecord>({
    read: rowIn(list.current, ({ BillNo }) => BillNo),
    rows: [
      { label: 'Số tiền', value: (bill) => wholeText(billPayment(bill).Amount) },
      { label: 'Trạng thái', value: ({ Status }) => Status === '00' && transfers[Status].name },
    ],
    isUrgent: true, // the customer waits, and further pages may not come
  });
  // Leaving happens inside the callback of `decide`, so the QR screen opens only once that calls
  // it. The payment is built from the bill on the card.
  const [pay, isChecking] = useAsk(({ leave }, bill: OwedBillRecord) =>
    decide(bill, async () => leave(() => navigate('QrPaymentPinkBill', billPayment(bill)))),
  );

  function card(bill: OwedBillRecord) {
    // A missing status becomes '', which is not a key of `badges`, so the card shows 'Chưa tạo'.
    // The same holds for '00' and '05', whose own badge comes from `transfers`.
    const code = bill.Status ?? '';
    // A bill paid in part, '05', keeps its QR button for the rest; '00' loses it even when
    // `ShowQR` is 'PIC'.
    const hasQr = code !== '00' && bill.ShowQR === 'PIC';
    return (
      <PickCard
        {...cardOf(bill)}
        badges={
          <>
            <StatusBadge statuses={badges} code={code in badges ? code : 'none'} />
            <StatusBadge statuses={transfers} code={code} />
          </>
        }
        action={
          hasQr && (
            <QrAction
              disabled={list.isStale} // it may have been paid
              onPress={() => pay(bill)}
            />
          )
        }
      >
        <Amounts
          bill={bill}
          dayLabel={isPickup(bill) ? 'Ngày nhận' : 'Ngày trả'}
          day={dayText(dateOf(bill), dateFormatDMY)}
        />
        {code === '05' && <Fact label="Số tiền đã CK" value={wholeText(bill.TranAmt)} />}
        <Fact label="SĐT" value={bill.Phone} />
        <Fact label="Địa chỉ" value={bill.Address} />
      </PickCard>
    );
  }

  return (
    <>
      <PagedList list={list} empty={localize('khongtimthayvandon')} renderItem={card} />
      <PickBar>
        <ActionButton {...allButton} />
        <ActionButton title={localize('taobangke')} onPress={create} />
      </PickBar>
      <LoadingOverlay isLoading={isChecking || isPickingAll} />
    </>
  );
}
