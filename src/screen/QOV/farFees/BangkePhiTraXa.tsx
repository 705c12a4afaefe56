/*
 * Lists statements of far-delivery fees for a period and status, or for one searched code, and
 * lets the courier take over those still on offer. The active role and the courier's partner id
 * shape the query, which loads again when the filter or the code changes. Tapping a card opens its
 * details with the role passed along. Taking over runs from the card's button through a confirming
 * dialog to a status change, after which the full list is shown again.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { feeStatementPages, takeFeesOver, type FeeStatementRow } from '@/api/courier/farFees';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderFilter } from '@/components/headers/HeaderFilter';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { dataRoleTPVH } from '@/constants/roles';
import { QOV_ROLE_ACTIVE } from '@/constants/storageKeys';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { storage, useStored } from '@/platform/keyValue';
import { holdsRole, useCourier } from '@/store/useCourier';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { ActionButton } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { FeeFace } from './FeeFace';
import { askedBy, isHolder } from './fees';
import { statementLook } from './looks';
import { useFeeFilter } from './useFeeFilter';

/**
 * The status sent when a statement is taken over. ForwardButton reads the same '06' as the stage
 * at which a head can be chosen, so the two must agree.
 */
const takenOver = '06' as const;

/** The statements of far-delivery fees, for dispatch or for a head of operations: the active role says which. */
export default function BangkePhiTraXa() {
  const courier = useCourier();
  const role = useStored(() => storage.getNumber(QOV_ROLE_ACTIVE));
  // The roles are narrowed to the active one before the check, so another role from this list that
  // the courier also holds does not count while it is inactive.
  const isTPVH = holdsRole(
    courier,
    dataRoleTPVH.filter(({ id }) => id === role),
  );
  const { bar, code, setCode, status, fromDate, toDate } = useFeeFilter('Trạng thái', 1000);
  const [hasSearchBar, setSearchBar] = useState(false);
  // What is being typed is kept apart from the code in the query, so the list is not asked anew at
  // every keystroke but when editing ends.
  const [typed, setTyped] = useState('');
  // The statement waiting for an answer in the dialog; the dialog is visible exactly while this is
  // set.
  const [offered, setOffered] = useState<FeeStatementRow>();

  const days = { startdate: dayText(fromDate, dateFormatDMY), enddate: dayText(toDate, dateFormatDMY) };
  // A searched code replaces both the dates and the status, so a statement is found even outside
  // the chosen period. Without a courier there is no query.
  const list = usePagedList(
    feeStatementPages,
    courier && {
      ...askedBy(courier.partnerId, isTPVH),
      ...(code ? { controlcodfee: code } : { ...days, status }),
    },
    { keyOf: ({ mabangke }) => mabangke, keepsRows: false },
  );
  // Setting the code it already has would change nothing and load nothing, so the same code
  // reloads instead. With no search active, show('') is a reload; with one, it drops the search.
  const show = (wanted: string) => (wanted === code ? list.reload() : setCode(wanted));

  // Both parts of isDecided are needed: a holder alone may belong to a statement still at '01',
  // and another status alone may be the work of somebody else.
  const { change } = useChange<FeeStatementRow>({
    read: rowIn(list.current, ({ mabangke }) => mabangke),
    rows: [{ label: 'Trạng thái', value: ({ trangthai }) => trangthai }],
    // A colleague may have taken it over, and a new one may name its dispatcher already.
    isDecided: (now) => now.matrangthai !== '01' && isHolder(now, courier?.partnerId),
  });
  const [takeOver, isTaking] = useAction(async () => {
    // This closes the dialog at once. The offered row below is still the one from this render, so
    // clearing the state does not lose it.
    setOffered(undefined);
    if (!offered || !courier) return;
    const { partnerId: BpartnerCode } = courier;
    await change(
      takeFeesOver,
      ({ mabangke }) => [{ ControlCodFeeCode: mabangke, Status: takenOver, BpartnerCode }],
      offered,
    );
    showSuccessMessage('Cập nhật thành công');
    // Goes back to the unsearched list, so a takeover made from a code search ends with the search
    // dropped.
    show('');
  });

  // The statement and the role travel as route params, so the details screen does not work out the
  // role again.
  const [open, isOpening] = useOpenFresh(
    list.current,
    ({ mabangke }) => mabangke,
    (data) => navigate('DetailsFee', { data, isTPVH }),
  );

  // Only status '01' offers the takeover; in other statuses the card just opens the details.
  const card = (row: FeeStatementRow) => (
    <Card>
      <PressBase style={shared.body} onPress={() => open(row)}>
        <FeeFace row={row} look={statementLook} />
      </PressBase>
      {row.matrangthai === '01' && (
        <View style={shared.buttons}>
          <ActionButton
            title={localize('nhanbangke')}
            color={ColorPalette.Accent_1_2}
            textColor={ColorPalette.white}
            onPress={() => setOffered(row)}
          />
        </View>
      )}
    </Card>
  );

  // Loading counts as busy only when rows are already there; with an empty list the first load is
  // left to PagedList.
  return (
    <Screen
      header={
        <HeaderFilter
          title={localize('bangkephitraxa')}
          haveSearchBar={hasSearchBar}
          onPressSearch={() => setSearchBar(!hasSearchBar)}
          onChangeValue={setTyped}
          onEndEditing={() => show(typed.trim())}
          onSearch={() => show('')}
        />
      }
      background={ColorPalette.background}
      busy={isTaking || isOpening || (list.isLoading && list.items.length > 0)}
    >
      {bar}
      <PagedList list={list} empty={localize('khongtimthaybangke')} renderItem={card} />
      <AgreeCancelDialog
        visible={!!offered}
        onClose={() => setOffered(undefined)}
        onConfirm={takeOver}
        title="Chú ý"
        text="Bạn có muốn nhận bảng kê này?"
      />
    </Screen>
  );
}
