/*
 * Lists the courier's own far-delivery fees and lets an unapproved one be pushed back with an
 * amount. The filter, together with a code from the search field or the scanner, drives the list.
 * A card's button sets the pushed bill, which opens the sheet; the amount sent from there is
 * turned into a request for that bill and checked against the bill as it is now. Afterwards the
 * sheet closes and the list is shown again without a search.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { farFeeBillPages, type FarFeeBillRecord, type UpdateBillAmtIncurred } from '@/api/courier/farFees';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { PagedList } from '@/components/data/PagedList';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Card } from '@/components/rows/Card';
import { SearchChip } from '@/components/rows/SearchChip';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { formatCurrency, type Amount } from '@/utils/numbers';
import { ActionButton } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { FeeFace } from './FeeFace';
import { billLook } from './looks';
import { PushBackSheet } from './PushBackSheet';
import { pushedBack, pushesOf } from './records';
import { useFeeFilter } from './useFeeFilter';

/** A bill may have a fee for its pickup and one for its delivery. */
const keyOf = ({ svd, maloaidon }: FarFeeBillRecord) => [svd, maloaidon].join();

/**
 * Taken from the request itself, so the body built in pushBack fails to compile if the two drift
 * apart.
 */
type Args = Parameters<typeof UpdateBillAmtIncurred.carryOut>;

/** The courier's own far-delivery fees. What was not approved may be pushed back into a statement, three times. */
export default function ListBillEmp() {
  const courier = useCourier();
  const { bar, code, setCode, status, fromDate, toDate } = useFeeFilter('Trạng thái đơn');
  const [isScanning, setScanning] = useState(false);
  // The bill whose sheet is open; undefined closes it.
  const [pushed, setPushed] = useState<FarFeeBillRecord>();

  // Serves both the list and the record of the push made by pushedBack, so the two ask about the
  // same selection. A code is added to the dates and status and does not replace them; an empty
  // one becomes undefined.
  const filter = {
    partnercode: courier?.partnerId ?? '',
    bill: code || undefined,
    startdate: fromDate,
    enddate: toDate,
    status,
  };
  const list = usePagedList(farFeeBillPages, courier && filter, { keyOf, keepsRows: false });
  // The same code would not change the state, so it reloads instead. Called without a code it
  // drops the search, or reloads if there was none.
  const show = (wanted = '') => (wanted === code ? list.reload() : setCode(wanted));
  const { header } = useHeaderSearch('Nhập mã vận đơn', show);

  const make = useMake(pushedBack(filter));
  // A bill that has changed meanwhile is put into the open sheet through setPushed, with the
  // remaining fee and the number of pushes as the values to compare.
  const fees = useChange<FarFeeBillRecord>({
    read: rowIn(list.current, keyOf),
    show: setPushed,
    rows: [
      { label: 'Phí còn lại', value: ({ phiconlai }) => formatCurrency(phiconlai) },
      { label: 'Số lần đẩy lại', value: pushesOf },
    ],
  });
  // The first argument comes from useAction and is not needed; the bill and the amount are those
  // given by the sheet.
  const [pushBack, isPushing] = useAction(async (_, bill: FarFeeBillRecord, CodFas: Amount) => {
    // known is written after the spread, so it wins over a value of that name in following. It
    // holds the bill as the user saw it when sending.
    const send = (args: Args, following: object) => make(args, { ...following, known: [bill] });
    // Bill code and type go together, because the code alone could mean either the pickup fee or
    // the delivery fee. Both come from the row handed in, while the amount is the one entered.
    await fees.make(send, bill, ({ svd, maloaidon }): Args => [{ ListBill: [{ Bill: svd, Type: maloaidon, CodFas }] }]);
    // Comes after the request, so a thrown error leaves the sheet open for another try.
    setPushed(undefined);
    showSuccessMessage('Cập nhật thành công');
    show();
  });

  // A bill pushed back twice still shows the button, as 2 is below 3; after the third push it is
  // gone, even if daylai is still 'Y'.
  const card = (bill: FarFeeBillRecord) => (
    <Card>
      <FeeFace row={bill} look={billLook} />
      {bill.daylai === 'Y' && pushesOf(bill) < 3 && (
        <View style={shared.buttons}>
          <ActionButton
            title="Đẩy lại bảng kê"
            color={ColorPalette.Accent_1_2}
            textColor={ColorPalette.white}
            disabled={list.isStale} // it may have just been pushed back
            onPress={() => setPushed(bill)}
          />
        </View>
      )}
    </Card>
  );

  // Scanned and typed codes both end in show(), and the chip lets the user see and clear the
  // active one. The sheet is mounted only while a bill is set, so it starts afresh each time it is
  // opened.
  return (
    <Screen
      header={
        <HeaderFilterDriver
          {...header}
          title={localize('danhsachphitraxa')}
          titleStyle={{ fontSize: 15 }}
          right={<HeaderButton icon="maximize" onPress={() => setScanning(true)} />}
        />
      }
      background={ColorPalette.background}
      busy={isPushing}
    >
      {bar}
      {!!code && <SearchChip isAlone text={`Vận đơn: ${code}`} onClear={() => setCode('')} />}
      <PagedList list={list} empty={localize('khongtimthayvandon')} renderItem={card} />
      <CodeScanner fixed="fullScreen" visible={isScanning} onClose={() => setScanning(false)} onCode={show} />
      {pushed && (
        <PushBackSheet
          bill={pushed}
          onSend={(amount) => pushBack(pushed, amount)}
          onClose={() => setPushed(undefined)}
        />
      )}
    </Screen>
  );
}
