/*
 * Shows what was filled in along with a payment: extra form fields, a list that some kinds have,
 * attached purchases and invoices. The kind in `pm_type` selects the rows and lists from
 * `paymentPapers`, and without a kind the screen stays blank. The form stores codes for vehicles,
 * offices and units, so `useNames` loads the lists that the kind needs and looks the names up. The
 * names are then passed to `moreInfoRows`, while the other values are read straight from the
 * payment.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { fetchListPostOffice } from '@/api/common/organisations';
import { fetchSubDepartement } from '@/api/hr/departments';
import { getTMSAsset } from '@/api/tickets/ticketDetails';
import type { PaymentValues } from '@/api/tickets/ticketValues';
import { useLoad } from '@/components/data/useLoad';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { formatCurrency, sumOf } from '@/utils/numbers';
import { AssetCard } from '../shared/AssetCard';
import { Block, CardStrip } from '../shared/Block';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { entriesOf, formOf, invoices, moreInfoRows, ownLists, type List } from './paymentPapers';

/** The papers that go with a payment. */
export default function AdditionalPaymentInfo({ route }: ScreenProps<'AdditionalPaymentInfo'>) {
  const ticket = route.params?.ticketData;
  // The empty object lets the hook below run on every render, as hooks must, even when no ticket
  // was passed.
  const payment = ticket?.include?.ticket_values?.[0] ?? {};
  const { names, isLoading } = useNames(payment, ticket?.org_id);
  const rows = moreInfoRows(payment, names);
  // Most kinds have no list of their own. For them, and for a missing kind looked up as 0, this is
  // undefined and the block is left out.
  const ownList = ownLists[payment.pm_type ?? 0];

  return (
    <FormScreen title="Chứng từ kèm theo" background={ColorPalette.background} busy={isLoading}>
      {!!payment.pm_type && (
        <>
          {rows && (
            <Block title="Thông tin thêm">
              <InfoRows item={formOf(payment)} rows={rows} />
            </Block>
          )}
          {ownList && <Entries payment={payment} list={ownList} />}
          <Block title="Đề nghị mua sắm đính kèm">
            <Strip
              items={payment.pm_attach?.values?.pm_list_shopping}
              renderItem={(asset) => (
                <>
                  <InfoRows item={asset} rows={purchaseRows} />
                  <AssetCard asset={asset} moreRows={chosenRows} />
                </>
              )}
            />
          </Block>
          <Entries payment={payment} list={invoices} />
        </>
      )}
    </FormScreen>
  );
}

/**
 * Resolves the codes in the payment's form to names. A name stays undefined until its list has
 * arrived, or when no entry matches.
 */
function useNames(payment: PaymentValues, org_value?: Id) {
  // A missing kind becomes NaN, which is in neither list of kinds below, so all three loads get
  // undefined in place of arguments.
  const kind = Number(payment.pm_type);
  // These are the kinds whose rows in `moreInfoRows` show an office and a unit. A kind that gains
  // those rows there has to be added here too, or its names stay empty.
  const hasPlace = [2, 3, 4, 24, 34].includes(kind);
  // Kinds 16, 21 and 22 are the ones with a plate row. The empty array means a call without
  // arguments, which differs from undefined.
  const vehicles = useLoad(getTMSAsset, [16, 21, 22].includes(kind) ? [] : undefined);
  const offices = useLoad(fetchListPostOffice, hasPlace ? [{ org_value }] : undefined);
  const units = useLoad(fetchSubDepartement, hasPlace ? [] : undefined);

  const form = formOf(payment);
  // The form of kind 22 stores its vehicle in the field of kind 21.
  const vehicle = formOf({ ...payment, pm_type: kind === 22 ? 21 : kind })('asset');

  // The matches are strict, so a code stored as '5' does not find an entry whose id is the number
  // 5. For kind 22 the vehicle is read from `pm_21_asset`.
  return {
    names: {
      plate: vehicles.data?.data.find(({ id }) => id === vehicle)?.value,
      office: offices.data?.data.find(({ value }) => value === form('post_id'))?.name,
      unit: units.data?.data?.find(({ value }) => value === form('sub_deparment_code'))?.name,
    },
    isLoading: vehicles.isLoading || offices.isLoading || units.isLoading,
  };
}

/**
 * The entries are reader functions, not records: a row calls one with a field name, and `totalOf`
 * does the same. The total line appears only for lists that define `totalOf`.
 */
function Entries({ payment, list: { title, name, rows, totalOf } }: { payment: PaymentValues; list: List }) {
  const entries = entriesOf(payment, name);

  return (
    <Block title={title}>
      <Strip items={entries} renderItem={(entry) => <InfoRows item={entry} rows={rows} />} />
      {totalOf && (
        <Text style={[TicketDetailStyles.text, styles.total]}>
          Tổng cộng: <Text style={styles.sum}>{formatCurrency(sumOf(entries, totalOf))}</Text>
        </Text>
      )}
    </Block>
  );
}

/**
 * The comma after `Item` keeps the type parameter from being parsed as a JSX tag. A missing list
 * and an empty one both end in the notice.
 */
const Strip = <Item,>(strip: { items?: Item[]; renderItem: (item: Item) => ReactNode }) =>
  strip.items?.length ? <CardStrip {...strip} /> : <EmptyListView title="Không có dữ liệu" isLoading={false} />;

/**
 * Without a ticket number the first row still shows a bare '#'.
 */
const purchaseRows: InfoRow<{ ticket_id?: Id; sp_device_name?: string }>[] = [
  { label: 'Mã ĐNMS', value: (asset) => `#${asset.ticket_id ?? ''}`, style: TicketDetailStyles.link },
  { label: 'Tên tài sản:', value: (asset) => asset.sp_device_name, isLong: true, style: TicketDetailStyles.title },
];

/**
 * Handed to `AssetCard` as additional rows. A chosen amount of 0 becomes undefined.
 */
const chosenRows: InfoRow<{ id: number; amount_chosen?: Id }>[] = [
  { label: 'SL chọn thanh toán:', value: (asset) => asset.amount_chosen || undefined },
];

const styles = StyleSheet.create({
  total: { textAlign: 'right' },
  sum: textStyle(18, 'semibold', 600, ColorPalette.linkBlue),
});
