/*
 * Lists the user's shop orders with filters for status and period and a search field. Status and
 * period are part of the request, so changing them asks the server again, whereas the search text
 * only sifts the orders already received. The filtered orders go to `PagedList` together with the
 * loading state from `useLoad`, and each is drawn as an `OrderCard`.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { GetListProductOrders, type ShopOrderRecord } from '@/api/courier/shopOrders';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { fixed } from '@/components/data/useOptions';
import { Screen } from '@/components/screen/Screen';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { endOfMonth, thisMonth } from '@/utils/days';
import { isDeclined } from '@/utils/refusal';
import { searchable } from '@/utils/texts';
import { FilterRow } from '../shared/FilterRow';
import { HeaderEcom } from '../shared/HeaderEcom';
import { looks } from '../shared/looks';
import { OrderCard } from './OrderCard';
import { SHOP_ORDER_STATUS_FILTER } from './statuses';

const filter = { look: 'bordered', label: '', numberOfLines: 2, style: looks.wide } as const;

/**
 * One matching part is enough: the order code, the waybill or any product name. Both sides go
 * through `searchable`, so they are compared in the same form. The parts are tested one by one, so
 * a text that runs from one product name into the next does not match.
 */
const mentions = ({ orderValue, deliverOrder, details = [] }: ShopOrderRecord, text: string) =>
  [orderValue, deliverOrder, ...details.map(({ productName }) => productName)].some((part) =>
    searchable(part).includes(searchable(text)),
  );

/** The user's orders, by status and by the day of purchase. The search narrows what is loaded. */
export default function OrderEcom() {
  const courier = useCourier();
  const [text, setText] = useState('');
  // `value` goes into the request and marks the chosen option, while `label` is what the field
  // shows. They are kept together so that the two cannot drift apart.
  const [status, setStatus] = useState({ value: '', label: '' });
  // Passed as a function, so that the current month is worked out on the first render only.
  const [period, setPeriod] = useState(() => thisMonth(endOfMonth));

  // Without a user there are no arguments for the request. The dates are sent as milliseconds, and
  // a refusal by the server is taken as an answer and not as a failure.
  const { data, hasNone, ...list } = useLoad(
    GetListProductOrders,
    courier && [
      {
        partnerCode: courier.partnerId,
        fromDate: dayjs(period.fromdate).valueOf(),
        toDate: dayjs(period.todate).valueOf(),
        status: status.value,
      },
    ],
    { silent: true, isAnswer: isDeclined },
  );
  // `hasNone` wins over `data`, and a missing list becomes an empty one, so the filter below has
  // an array to work on.
  const orders = (!hasNone && data?.Data) || [];

  // A picked period is taken over only once it has an end, so a half-chosen one never reaches the
  // request. The search text is added to `start`, which therefore changes with each new text even
  // though nothing is loaded. `reload` is withheld while there is no user to load for.
  return (
    <Screen
      background={ColorPalette.background}
      header={
        <HeaderEcom
          placeholder="Tên SP/Mã ĐH/Mã VĐ"
          value={text}
          onChangeText={setText}
          onSearch={() => Keyboard.dismiss()}
        />
      }
    >
      <FilterRow>
        <PickField
          {...filter}
          placeholder="Trạng thái đơn"
          title="Lọc theo trạng thái"
          value={status.label}
          options={fixed(SHOP_ORDER_STATUS_FILTER)}
          textOf={({ label }) => label}
          isChosen={({ value }) => value === status.value}
          onPick={setStatus}
        />
        <SheetField {...filter} placeholder="Ngày mua" iconRight="calendar" value={period.label}>
          {(sheet) => <PeriodSheet {...sheet} value={period} onPick={(picked) => picked.todate && setPeriod(picked)} />}
        </SheetField>
      </FilterRow>
      <PagedList
        list={{
          ...list,
          reload: courier && list.reload,
          items: orders.filter((order) => mentions(order, text)),
          start: list.start + text,
        }}
        empty="Không có đơn hàng"
        keyExtractor={({ id, orderValue }) => String(id || orderValue)}
        renderItem={(order) => <OrderCard order={order} />}
      />
    </Screen>
  );
}
