/*
 * Loads two lists for one shopping ticket, its stock intakes and its payments, and shows them in
 * two tabs. Both requests use the ticket id from the route and run side by side. The screen is
 * busy until neither is loading, and each list is passed to `Cards` together with its own rows.
 */
import type { Id } from '@/api/client/engine';
import { getAssetInventoryShopping, getPaymentShopping } from '@/api/tickets/ticketDetails';
import { listOf } from '@/components/data/listOf';
import { useLoad } from '@/components/data/useLoad';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { numberWithCommas } from '@/utils/numbers';
import { joined } from '@/utils/joined';
import { Cards, InfoScreen, paragraph, timeText } from './InfoScreen';

/** How the assets of a shopping ticket came into stock, and what was paid for them. */
export default function AdditionalShoppingInfo({ route }: ScreenProps<'AdditionalShoppingInfo'>) {
  const id = route.params?.ticketId;
  // Shared by both loads so that they ask about the same ticket. Without an id it is undefined and
  // no request arguments are built.
  const question: [{ id: Id }] | undefined = id ? [{ id }] : undefined;
  const payments = listOf(useLoad(getPaymentShopping, question));
  const intakes = listOf(useLoad(getAssetInventoryShopping, question));

  // The results of `listOf` are spread into `Cards`, so their field names have to agree with
  // `CardsProps`.
  return (
    <InfoScreen
      busy={payments.isLoading || intakes.isLoading}
      tabs={[
        { name: 'Trạng thái nhập kho', page: <Cards {...intakes} rows={intakeRows} /> },
        { name: 'Trạng thái thanh toán', page: <Cards {...payments} rows={paymentRows} /> },
      ]}
    />
  );
}

/**
 * Both entry types are derived from what the API functions return, so a change to a response type
 * shows up in the rows below at compile time.
 */
type Intake = Awaited<ReturnType<typeof getAssetInventoryShopping>>['data'][number];
type Payment = Awaited<ReturnType<typeof getPaymentShopping>>['data'][number];

/**
 * The employee's id and name share one row through `joined`.
 */
const intakeRows: InfoRow<Intake>[] = [
  { label: 'Mã tài sản:', value: (intake) => intake.product_code },
  { label: 'Tên tài sản:', value: (intake) => intake.name, isParted: true, ...paragraph },
  { label: 'Nhân viên:', value: (intake) => joined(intake.employee_id, intake.employee_name), isParted: true },
  { label: 'Thao tác:', value: (intake) => intake.action },
  { label: 'Thời gian :', value: (intake) => timeText(intake.created_at) },
];

/**
 * Separate from the `paymentRows` that `content.ts` imports: these describe payments made for a
 * shopping ticket. A missing remaining amount is shown as 0.
 */
const paymentRows: InfoRow<Payment>[] = [
  { label: 'Mã ĐNTT:', value: (payment) => payment.payment_id },
  { label: 'Tên tài sản:', value: (payment) => payment.shopping_name, isParted: true, ...paragraph },
  { label: 'Nội dung:', value: (payment) => payment.content, ...paragraph },
  { label: 'SL tồn:', value: (payment) => numberWithCommas(payment.remain_amount || 0), isParted: true },
  { label: 'Thời gian :', value: (payment) => timeText(payment.created_at) },
];
