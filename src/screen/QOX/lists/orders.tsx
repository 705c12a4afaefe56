/*
 * Holds what the two booking lists share: loading, searching and choosing orders, and drawing them
 * under their customers. `useOrders` joins the search, the pages and the choice, and `byCustomer`
 * turns its result into props that a screen spreads into `BillListScreen`. The screens differ in
 * the pages they pass and in what they do with an opened order.
 */
import { waitingOrderPages, type PickupBookingRecord } from '@/api/courier/bookings';
import type { Section } from '@/components/data/FoldableList';
import { usePagedList } from '@/components/data/usePagedList';
import { Blink } from '@/components/motion';
import { Picture } from '@/components/Picture';
import { withoutTaken } from '@/features/billPhotos/taken';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';
import { CustomerHeader } from './CustomerHeader';
import { useBillChoice } from './useBillChoice';
import { useBillSearch } from './useBillSearch';

/**
 * The defaults keep the word "undefined" out of the text when a part is missing. The cards and the
 * order sheet both use this, so they show the same address.
 */
export const pickupAddressOf = ({
  s_address = '',
  s_ward_name = '',
  s_district_name = '',
  s_province_name = '',
}: PickupBookingRecord) => `${s_address} ${s_ward_name}  ${s_district_name}  ${s_province_name}`;

export const orderRowsOf = (order: PickupBookingRecord): [string, string | undefined][] => [
  [localize('refcode'), order.ref_code],
  [localize('ngaytao'), dayText(order.created_at, 'DD/MM/YYYY HH:mm')],
  [localize('diachi'), pickupAddressOf(order)],
];

/** The orders of one of the two booking lists, with what is looked for and chosen among them. */
export function useOrders(pages: typeof waitingOrderPages, route?: { barcodes?: string }) {
  const courier = useCourier();
  const search = useBillSearch(route);
  // The searched code is part of the request, so the service does the searching and a new code
  // means a new load.
  const loaded = usePagedList(
    pages,
    courier && { emp_value: courier.partnerId, limit: 100, page: 1, q: search.wanted.code },
    { keepsRows: false },
  );
  const list = withoutTaken('pickup', loaded, ({ do_code }) => [do_code]);
  // Built on the list without the taken orders, so "choose all" of a customer works on the rows
  // that are shown.
  const choice = useBillChoice(list.items, ({ do_code }) => do_code);

  // The search is cleared along with the reload, as the order it was for may have left the list.
  function fetchData() {
    search.showAll();
    list.reload();
  }

  return { search, list, choice, fetchData };
}

/**
 * What a screen may vary. Without `onDirections` the customer's bar has no directions button.
 */
type Look = {
  tint?: string;
  onOpen: (order: PickupBookingRecord) => void;
  onDirections?: (order: PickupBookingRecord) => void;
};

/** Orders under their customers, for a `BillListScreen`. */
export const byCustomer = (
  { search, list, choice }: ReturnType<typeof useOrders>,
  { tint, onOpen, onDirections }: Look,
) => ({
  search,
  list,
  sectionOf: ({ user_name = '' }: PickupBookingRecord) => user_name,
  keyOf: ({ do_code }: PickupBookingRecord) => do_code,

  // The first order of a group stands for its customer: its phone is called and its address is
  // used for directions. `onDirections` is wrapped only if given, since an arrow function made
  // regardless would always bring up the button.
  renderHeader: ({ key, items }: Section<PickupBookingRecord>, isFolded: boolean, fold: (key: string) => void) => (
    <CustomerHeader
      name={key}
      count={items.length}
      phone={items[0]!.s_phone}
      isFolded={isFolded}
      onFold={() => fold(key)}
      onChoose={() => choice.toggleGroup(items)}
      onDirections={onDirections && (() => onDirections(items[0]!))}
    />
  ),

  // A missing `issue_transfer` counts as 0. Comparing with 0 gives a plain false for orders
  // without issues, so no bare number ends up among the rendered marks.
  renderItem: (order: PickupBookingRecord) => (
    <BillCard
      code={order.do_code}
      marks={
        (order.issue_transfer ?? 0) > 0 && (
          <Blink duration={1000} label="Có sự cố">
            <Picture name="warning" size={20} />
          </Blink>
        )
      }
      rows={orderRowsOf(order)}
      tint={tint}
      isSelected={choice.isSelected(order)}
      failure={choice.failureOf(order)}
      onPress={() => onOpen(order)}
    />
  ),
});
