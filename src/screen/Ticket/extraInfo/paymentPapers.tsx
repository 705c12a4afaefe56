/*
 * Describes, per kind of payment, which form fields and lists are shown and how they are read.
 * Values lie in one flat object under keys built from kind, field and entry, and `formOf` hides
 * this behind a function that takes a field name. Small factories such as `text` and `money` turn
 * a label and field into a row that calls that reader. The screen gets its rows from
 * `moreInfoRows`, its lists from `ownLists` and `invoices`, and the readers of list entries from
 * `entriesOf`.
 */
import type { PaymentValues } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import { EWI_FEE_TYPE, INVOICE_TYPE } from '@/constants/tickets';
import { openWebPage } from '@/platform/links';
import { dayText } from '@/utils/dateTexts';
import { amountOf, formatCurrency, numberWithCommas, type Amount } from '@/utils/numbers';
import { ValueLink } from '../shared/links';
import { paragraph } from './InfoScreen';

/** Reads one field of the payment's form, or of one entry of a list in it. */
type Form = (field: string) => unknown;

/** The field `fare` of a payment of kind 17 is stored as "pm_17_fare", and that of its entry 3 as "pm_17_fare_3". */
export const formOf =
  ({ pm_type, pm_attach }: PaymentValues, entry?: unknown): Form =>
  (field) =>
    pm_attach?.values?.[`pm_${pm_type}_${field}${entry === undefined ? '' : `_${entry}`}`];

/**
 * Form values are untyped, so anything that is not an array is treated as an empty list and
 * callers can map without a check.
 */
function listIn(payment: PaymentValues, name: string): unknown[] {
  const list = payment.pm_attach?.values?.[name];
  return Array.isArray(list) ? list : [];
}

/** A list names its entries, except that of the invoices, which go by their places. */
export const entriesOf = (payment: PaymentValues, name: string) =>
  listIn(payment, name).map((entry, place) => formOf(payment, name === 'display_hoadon' ? place : entry));

/**
 * Narrows an untyped form value to what the formatters accept: objects, arrays, booleans and null
 * all become undefined.
 */
const plain = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? value : undefined);
/**
 * For calculations: `|| 0` also replaces NaN, so one unreadable value cannot spoil a whole sum.
 */
const plainAmount = (value: unknown) => amountOf(plain(value)) || 0;

type Row = InfoRow<Form>;

/**
 * Takes the format first and returns a factory for rows. `text('Đơn vị:', 'unit')` on a payment of
 * kind 6 reads `pm_6_unit`, narrows it with `plain` and then formats it.
 */
const shownAs =
  (format: (value?: Amount) => Amount | undefined) =>
  (label: string, field: string): Row => ({ label, value: (form) => format(plain(form(field))) });

/**
 * An empty string or a 0 is treated as no value, so use `count` where a zero should be shown.
 */
const text = shownAs((value) => value || undefined);
const money = shownAs(formatCurrency);
/**
 * The opposite of `text`: a missing value is shown as a zero.
 */
const count = shownAs((value) => numberWithCommas(value || 0));
const day = shownAs(dayText);
const month = shownAs((value) => dayText(value, 'MM/YYYY'));
/**
 * For values found outside the reader, such as loaded names. The row ignores the form it is given.
 */
const known = (label: string, value?: Amount): Row => ({ label, value: () => value });

/**
 * Makes two rows from one field that holds a pair of dates. Wrapping and flattening lets a single
 * value pass as well: it fills the first row and leaves the second undefined.
 */
const span = (labels: [from: string, to: string], field: string) =>
  labels.map((label, end): Row => ({
    label,
    value: (form) => dayText(plain([form(field)].flat()[end])),
    missing: '',
  }));

/**
 * `qlc_radio` is stored without the prefix of kind and field, hence the direct read. Type 2 leaves
 * out quantity and unit, and a missing type counts as 0, which keeps them.
 */
function feeRows(payment: PaymentValues) {
  const type = plainAmount(payment.pm_attach?.values?.qlc_radio);
  const usage = type === 2 ? [] : [text('Số lượng:', 'amount'), text('Đơn vị:', 'unit')];
  return [known('Loại chi phí:', EWI_FEE_TYPE[type]), ...usage, money('Thành tiền:', 'sum')];
}

/**
 * The field `sum` is labelled here as the money advanced, while in `feeRows` the same field name
 * is the cost itself.
 */
const businessTripRows = [
  text('Địa điểm công tác:', 'workplace'),
  text('Số ngày:', 'ndays'),
  money('Số tiền đã ứng (VNĐ):', 'sum'),
  money('Chi phí lưu trữ (VNĐ):', 'storage_cost'),
  money('Chi phí đi lại (VNĐ):', 'travel_cost'),
  money('Chi phí tiếp khách (VNĐ):', 'customer_cost'),
  money('Chi phí công tác (VNĐ):', 'business_cost'),
  money('Chi phí khác (VNĐ):', 'others_cost'),
  money('Chi phí duyệt (VNĐ):', 'approved_cost'),
];

/** The names of what a payment holds the codes of. */
type Names = { plate?: string; office?: string; unit?: string };

/** What the form of each kind of payment asks for. */
export function moreInfoRows(payment: PaymentValues, names: Names): Row[] | undefined {
  // All row lists are built on each call, before the kind picks one, so everything here has to
  // cope with fields and names that are absent. A kind that is not a key of the table gives
  // undefined, and the screen then omits the whole block.
  const plate = known('Biển số xe:', names.plate);
  const place = [known('Bưu cục:', names.office), known('Bộ phận:', names.unit)];
  const handover = [text('Biên bản bàn giao:', 'handover_report'), ...place];
  const fee = feeRows(payment);

  return {
    2: handover,
    3: handover,
    4: handover,
    6: fee,
    7: fee,
    8: fee,
    9: businessTripRows,
    10: [
      text('Tên khách hàng:', 'customer_name'),
      text('Số điện thoại:', 'phone_number'),
      text('Chức vụ:', 'position_job'),
      { ...text('Nội dung:', 'content'), ...paragraph },
    ],
    16: [plate, text('Lịch trình ngày/Mã chuyến:', 'trip_code')],
    17: [
      text('Lịch trình ngày:', 'schedule'),
      known('Số vận đơn/phiếu xuất kho:', payment.pm_17_waybill_number),
      text('Biển số xe:', 'asset'),
    ],
    18: [text('Số vận đơn/mã xuất kho:', 'waybill_number')],
    21: [text('Số phiếu quản lý bảo trì:', 'qlbt'), plate],
    22: [plate, ...span(['Thời hạn từ ngày', 'Thời hạn đến ngày'], 'limit_time')],
    24: [
      ...place,
      text('Kỳ thanh toán:', 'month_number'),
      text('Tên chủ nhà:', 'host_name'),
      text('Địa chỉ:', 'address'),
      ...span(['Từ ngày', 'Đến ngày'], 'time'),
    ],
    34: place,
  }[payment.pm_type ?? 0];
}

/**
 * A fare of '150000' and an amount of 2 give 300,000. If either is missing the product is 0, so
 * the entry adds nothing to the total.
 */
const fareTotal = (form: Form) => plainAmount(form('fare')) * plainAmount(form('amount'));

/**
 * `name` is the key under which the form values hold the list, and `entriesOf` looks it up
 * unchanged. `totalOf` is worked out per entry and is left out where a sum is not wanted.
 */
export type List = { title: string; name: string; rows: Row[]; totalOf?: (form: Form) => number };

/** The kinds of payment that have a list of their own. */
export const ownLists: Record<number, List | undefined> = {
  17: {
    title: 'Thông tin vé',
    name: 'list_mgv_sl',
    rows: [
      money('Giá vé (VNĐ):', 'fare'),
      count('Số lượng:', 'amount'),
      { label: 'Thành tiền:', value: (form) => formatCurrency(fareTotal(form)) },
    ],
    totalOf: fareTotal,
  },
  26: {
    title: 'Thông tin khách hàng',
    name: 'list_kh',
    rows: [
      { label: 'Loại KH:', value: (form) => (form('customer_type') === 'O' ? 'Khách hàng cũ' : 'Khách hàng mới') },
      text('Dịch vụ:', 'service'),
      text('Mã KH:', 'customer_id'),
      text('Tên KH:', 'customer_name'),
      month('Tháng:', 'month'),
      money('Doanh thu (VNĐ):', 'revenue'),
      money('Tiền hoa hồng (VNĐ):', 'commission'),
      count('Tỷ lệ hoa hồng (%):', 'percentage'),
    ],
  },
  28: {
    title: 'Thông tin đền bù',
    name: 'list_svd',
    rows: [text('Mã vận đơn:', 'link'), text('Mã KH:', 'customer_id'), text('Tên KH:', 'customer_name')],
  },
};

/**
 * Shown for every kind of payment. The entries go by position, counted from 0, so the first
 * invoice of kind 17 reads its number from `pm_17_receipt_number_0`. This depends on `name`
 * matching the string tested in `entriesOf`.
 */
export const invoices: List = {
  title: 'Hóa đơn',
  name: 'display_hoadon',
  rows: [
    text('Số HĐ:', 'receipt_number'),
    { label: 'Loại HĐ:', value: (form) => INVOICE_TYPE[plain(form('type')) ?? ''] },
    text('Mã tra cứu:', 'receipt_code'),
    text('Mã số thuê:', 'tax_id'),
    day('Ngày giao dịch:', 'transaction_date'),
    {
      label: 'Link hóa đơn',
      value: (form) => <ValueLink text="Truy cập" onPress={() => openWebPage(String(form('receipt_link') ?? ''))} />,
    },
  ],
};
