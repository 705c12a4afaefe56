/*
 * Shows one bill as three cards: the bill itself, its sender and its receiver. The record arrives
 * whole in the route's params and nothing is loaded here. The cards are a table of labels and
 * reading functions, which InfoRows applies to the record.
 */
import type { PickupBookingRecord } from '@/api/courier/bookings';
import { MyHeader } from '@/components/headers/MyHeader';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { TitledCard } from '@/features/pickup/TitledCard';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';

/**
 * Partial lets the rows read from the empty object that stands in when the route brings no bill.
 */
type Row = InfoRow<Partial<PickupBookingRecord>>;

/**
 * The side becomes the prefix of the keys, so 's' reads s_name and s_phone, and 'r' reads r_name
 * and r_phone.
 */
const party = (side: 's' | 'r'): Row[] => [
  { label: 'Họ tên:', value: (bill) => bill[`${side}_name`] },
  { label: 'Số điện thoại:', value: (bill) => bill[`${side}_phone`] },
  {
    label: 'Địa chỉ:',
    // Gives the four parts as a list, from the street address up to the province.
    value: (bill) =>
      (['address', 'ward_name', 'district_name', 'province_name'] as const).map((part) => bill[`${side}_${part}`]),
  },
];

/**
 * The keys serve as card titles, and Object.entries keeps their order, so the cards appear as
 * written here.
 */
const cards: Record<string, Row[]> = {
  'Vận đơn': [
    { label: 'Số DO:', value: (bill) => bill.do_code },
    { label: 'Ngày tạo:', value: (bill) => dayText(bill.created_at, 'DD/MM/YYYY HH:mm') },
    { label: 'Dịch vụ:', value: (bill) => bill.service_name },
    { label: 'Hàng hoá:', value: (bill) => bill.cargo_content },
    { label: 'Số kiện:', value: (bill) => bill.package_no },
    { label: 'Trọng lượng(kg):', value: (bill) => bill.weight },
    { label: 'Tiền thu hộ:', value: (bill) => formatCurrency(bill.cod_amount) },
    { label: 'Ghi chú:', value: (bill) => bill.note, when: (bill) => bill.note },
  ],
  'Người gửi': party('s'),
  'Người nhận': party('r'),
};

/** One bill of the courier's figures, as the list has just looked it up. */
export default function DetailsBillQOX({ route: { params } }: ScreenProps<'DetailsBillQOX'>) {
  return (
    <FormScreen header={<MyHeader title="Chi tiết vận đơn" />} background={ColorPalette.background}>
      {Object.entries(cards).map(([title, rows]) => (
        <TitledCard key={title} title={title}>
          <InfoRows item={params?.databills ?? {}} rows={rows} />
        </TitledCard>
      ))}
    </FormScreen>
  );
}
