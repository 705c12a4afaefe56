/*
 * Shows the three lists of a compensation ticket in tabs: stock, documents of the customer, and
 * fines. The data comes with the route's ticket, so nothing is loaded here. Each list is handed to
 * `Cards` with a row table that picks and formats its fields.
 */
import type { CompensationValues } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { formatCurrency } from '@/utils/numbers';
import { Cards, InfoScreen, paragraph, timeText } from './InfoScreen';

/** What became of the goods of a complaint, of its customer, and who pays for it. */
export default function AdditionalCompensationInfo({ route }: ScreenProps<'AdditionalCompensationInfo'>) {
  // Any missing link in this chain leaves `values` undefined. The tabs still appear, and `Cards`
  // then gets no items and shows its empty notice.
  const values = route.params?.ticket?.include?.ticket_values;

  return (
    <InfoScreen
      tabs={[
        { name: 'Tồn kho', page: <Cards items={values?.CaseInventoryInfo} rows={stockRows} /> },
        { name: 'Xử lý KH', page: <Cards items={values?.CaseDocumentInfo} rows={customerRows} /> },
        { name: 'Xử lý HH', page: <Cards items={values?.CaseFineInfo} rows={fineRows} /> },
      ]}
    />
  );
}

/**
 * Takes the type of one entry out of the named list, so a row that reads a field the list does not
 * have fails to compile.
 */
type RowsOf<List extends keyof CompensationValues> = InfoRow<NonNullable<CompensationValues[List]>[number]>[];

/**
 * The row tables stand below the component that uses them. This works because the component reads
 * them when it renders, after the module has been evaluated. Missing quantities are shown as 0.
 */
const stockRows: RowsOf<'CaseInventoryInfo'> = [
  { label: 'Tên sản phẩm:', value: (goods) => goods.itemName },
  { label: 'Số lượng:', value: (goods) => goods.quantity || 0, isParted: true },
  { label: 'SL đã thanh lý:', value: (goods) => goods.inventedQty || 0 },
  { label: 'SL tồn:', value: (goods) => goods.wHQty || 0 },
  { label: 'Tổng giá:', value: (goods) => formatCurrency(goods.toPrice), isParted: true },
  { label: 'Giá trị đã thanh lý:', value: (goods) => formatCurrency(goods.priceQty) },
  { label: 'Giá trị tồn :', value: (goods) => formatCurrency(goods.wHPrice) },
];

/**
 * Unlike the quantities of the stock rows, a `contractPay` of 0 or an empty one is passed on as
 * undefined, not as a zero.
 */
const customerRows: RowsOf<'CaseDocumentInfo'> = [
  { label: 'Tên khách hàng:', value: (file) => file.name },
  { label: 'Ngày tạo:', value: (file) => timeText(file.createdDate), isParted: true },
  { label: 'Ngày được duyệt:', value: (file) => timeText(file.checkDate) },
  { label: 'Ngày trả hồ sơ:', value: (file) => timeText(file.returnDocDate) },
  { label: 'Đền bù hợp đồng:', value: (file) => file.contractPay || undefined, isParted: true },
  { label: 'Diễn giải:', value: (file) => file.description, ...paragraph },
];

/**
 * The amount is per month and is shown beside the number of months; the two are not multiplied.
 */
const fineRows: RowsOf<'CaseFineInfo'> = [
  { label: 'Số tiền/Tháng:', value: (fine) => formatCurrency(fine.fineAmount) },
  { label: 'Số tháng:', value: (fine) => fine.numberOfMount || 0 },
  { label: 'Loại:', value: (fine) => fine.type },
  { label: 'Chi nhánh chịu TN:', value: (fine) => fine.orgTrx },
  { label: 'Nhân viên chịu TN:', value: (fine) => fine.bPartnerAssignCode },
  { label: 'Diễn giải:', value: (fine) => fine.description, ...paragraph },
];
