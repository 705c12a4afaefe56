/*
 * Lists the bills whose documents are owed in the chosen days and gathers picks for a new
 * statement. The typed text becomes a filter when editing ends, and a change of that filter asks
 * for another list. Picks are held apart from the list, so a bill can stay picked while a search
 * hides it. The create button hands the picked bills to CreateDebDoc, where their counts can be
 * corrected.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';

import { owedDocumentPages, type OwedDocuments } from '@/api/courier/documentHandovers';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, Fact } from '../parts';
import { nothingPicked, PickBar, PickCard, usePicks } from '../picking';
import type { PageProps } from '../StatementHub';
import { StatementScreenStyles as shared } from '../StatementScreenStyles';

/**
 * CreateDebDoc shows these rows too, so a change here alters both screens.
 */
export const deliveryRows: InfoRow<OwedDocuments>[] = [
  { label: 'Ngày trả hàng:', value: ({ DateDelivery }) => dayText(DateDelivery) },
  { label: 'Ngày xuất kho trả hàng:', value: ({ DateExportDelivery }) => dayText(DateExportDelivery) },
  { label: 'Trạng thái:', value: ({ Status }) => Status },
];

const rows: InfoRow<OwedDocuments>[] = [
  { label: 'Số DO:', value: ({ DoCode }) => DoCode },
  ...deliveryRows,
  { label: 'Số lượng chứng từ:', value: ({ QtyBillDocument }) => QtyBillDocument },
];

/**
 * Bills are told apart by this code both in the list and among the picks; the two have to agree
 * for a pick to show on its card.
 */
const codeOf = ({ Bill }: OwedDocuments) => Bill;

/** The bills whose documents the courier owes, to be picked for a new statement. Picks outlast a search. */
export function OwedDocumentBills({ fromDate, toDate }: PageProps) {
  const courier = useCourier();
  const [typed, setTyped] = useState('');
  // Kept apart from `typed`, because a change here alters the query. Tied to the field itself, it
  // would alter the query at each keystroke.
  const [partner, setPartner] = useState('');
  const { picked, isPicked, toggle } = usePicks(codeOf);

  // A search asks for up to 999 bills in one page instead of 20. An empty partner sends
  // isSeachPartner as false and no search text at all.
  const list = usePagedList(
    owedDocumentPages,
    courier && {
      isSeachPartner: !!partner,
      SeachPartner: partner || undefined,
      PageNum: 1,
      PageSize: partner ? 999 : 20,
      AndroidKey: courier.androidKey,
      StartDate: fromDate,
      EndDate: toDate,
    },
    { silent: !!partner, keyOf: codeOf, keepsRows: false },
  );

  // Clears the search whenever the screen gains focus, also on the way back from CreateDebDoc; the
  // picks are left alone. The empty dependency list keeps the callback the same. A new one at each
  // render would run the effect again and wipe the text while it is typed.
  useFocusEffect(
    useCallback(() => {
      setTyped('');
      setPartner('');
    }, []),
  );

  // With nothing picked it shows a message and stays here, so CreateDebDoc is not opened from here
  // with an empty list.
  const create = () => (picked.length ? navigate('CreateDebDoc', { data: picked }) : showErrorMessage(nothingPicked));

  return (
    <>
      <OutlinedTextField
        label="Tìm theo đối tác"
        returnKeyType="search"
        style={styles.search}
        value={typed}
        onChangeText={setTyped}
        onEndEditing={() => setPartner(typed.trim())}
      />
      <PagedList
        list={list}
        empty={localize('khongtimthayvandon')}
        renderItem={(bill) => (
          <PickCard title={`Số VĐ: ${bill.Bill}`} isPicked={isPicked(bill)} onToggle={() => toggle(bill)}>
            <InfoRows item={bill} rows={rows} />
            <Fact label="Địa chỉ" value={bill.Address} />
            {!!bill.Description && <Fact label="Ghi chú" value={bill.Description} style={shared.note} />}
          </PickCard>
        )}
      />
      <PickBar>
        <ActionButton title={localize('taobangke')} onPress={create} />
      </PickBar>
    </>
  );
}

const styles = StyleSheet.create({ search: { width: 'auto', marginVertical: 6, marginHorizontal: 12 } });
