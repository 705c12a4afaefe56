/*
 * Shows the owed bills of a chosen period, lets the courier pick some, and adds the picks to the
 * statement whose code came with the route. The period becomes a span for `useOwedBills`, which
 * supplies the list, the picks and the props of each card. Adding runs the picks through
 * `useFreshBills` before they are sent, then leaves for the details of the same statement.
 */
import { useState } from 'react';

import type { OwedBillRecord } from '@/api/courier/statements';
import { useToday } from '@/components/data/useDay';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { PagedList } from '@/components/data/PagedList';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { dataFilterlast7day, pickedPeriod } from '@/utils/days';
import { localize } from '@/utils/localize';
import { spanOf } from '../figures';
import { ActionButton, Ends, Fact } from '../parts';
import { PickCard } from '../picking';
import { StatementScreenStyles as shared } from '../StatementScreenStyles';
import { Amounts } from './Amounts';
import { dateOf } from './cash';
import { addedBills } from './records';
import { useFreshBills, useOwedBills } from './useOwedBills';

/**
 * Shown for a bill with an empty `Status`, and for a status that the table below lacks.
 */
const inNoStatement = { name: 'Chưa tạo', color: 'red' };
/**
 * Keyed by the bill's `Status`. The transfer codes '00' and '05' have no entry here, so such bills
 * get the fallback.
 */
const statuses: Record<string, typeof inNoStatement> = {
  '01': { name: 'Đã tạo', color: 'gold' },
  '02': { name: 'Đang chuyển', color: 'green' },
  '03': { name: 'Đã xác nhận', color: 'darkorange' },
  '04': { name: 'Đã hoàn thành', color: '#ff0f0f' },
};

/** Adds owed bills to a statement that is still new. */
export default function AddListBill({ route }: ScreenProps<'AddListBill'>) {
  // Both travel on to the details screen after adding: `value` names the statement to add to,
  // `status` is only passed along.
  const { value, status } = route.params;
  // The function form computes the first period once, on mount. The `!` relies on the list of
  // periods not being empty.
  const [period, setPeriod] = useState(() => dataFilterlast7day()[0]!);
  const [isChoosingDays, setChoosingDays] = useState(false);
  // The whole pair of value and setter is handed over, since `useOwedBills` takes both.
  const allPicked = useState(false);
  const span = useToday(() => spanOf(period));
  const { list, chosen, choose, cardOf, allButton, isPickingAll } = useOwedBills(span, allPicked);

  const make = useMake(addedBills);
  const fresh = useFreshBills(chosen, choose); // those of other days are no longer listed
  const [add, isAdding] = useAction(async ({ leave }) => {
    // The body is built from the `info` that `fresh.make` hands in, not from `chosen`, so the
    // callback must not read the picks itself.
    await fresh.make(make, chosen, (info) => [{ value, info }]);
    // Reached only when making did not throw. The details screen fills the fields missing here
    // from the record it was first opened with.
    leave(() => leaveFor('DetailsDebBill', { data: { value, status } }));
  });

  function card(bill: OwedBillRecord) {
    // '02' gives a green 'Đang chuyển'; an absent status becomes '' and falls through to 'Chưa
    // tạo'.
    const { name, color } = statuses[bill.Status ?? ''] ?? inNoStatement;
    const date = dateOf(bill);
    return (
      <PickCard {...cardOf(bill)}>
        <Amounts bill={bill} day={typeof date === 'string' ? date : dayText(date)} />
        <Ends>
          <Fact label="SĐT" value={bill.Phone} />
          <Text style={[shared.value, { color }]}>{name}</Text>
        </Ends>
        <Fact label="Địa chỉ" value={bill.Address} />
      </PickCard>
    );
  }

  return (
    <Screen
      header={
        <HeaderStyle1
          title={localize('bangkevandon')}
          actions={[{ icon: 'filter', onPress: () => setChoosingDays(true) }]}
        />
      }
      footer={
        <>
          <ActionButton {...allButton} />
          <ActionButton title={localize('themvandon')} onPress={add} />
        </>
      }
      background={ColorPalette.background}
      busy={isAdding || isPickingAll}
    >
      <PagedList list={list} empty={localize('khongtimthayvandon')} renderItem={card} />
      <RangeSheet
        visible={isChoosingDays}
        value={[period.fromdate, period.todate]}
        onPick={(first, last) => setPeriod(pickedPeriod(first, last))}
        onClose={() => setChoosingDays(false)}
      />
    </Screen>
  );
}
