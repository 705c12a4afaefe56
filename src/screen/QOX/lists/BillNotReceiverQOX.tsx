import { fetchBillAssignEmp } from '@/api/courier/bookings';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { Screen } from '@/components/screen/Screen';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';
import { orderRowsOf } from './orders';

/** The orders that are the courier's, and whose goods are still with their senders. */
export default function BillNotReceiverQOX() {
  const courier = useCourier();
  const { data, retry } = useLoad(fetchBillAssignEmp, courier && [{ emp_value: courier.partnerId }], {
    silent: true,
    asksOnReturn: false,
  });
  const items = data?.data ?? [];

  return (
    <Screen title={`${localize('danhsachvdchuanhan')} (${items.length})`}>
      <PagedList
        list={{ items, isLoading: false, retry }}
        renderItem={(order) => <BillCard code={order.do_code} rows={orderRowsOf(order)} />}
      />
    </Screen>
  );
}
