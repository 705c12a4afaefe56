import { useState } from 'react';
import { View } from 'react-native';

import { farFeeBillPages, UpdateBillAmtIncurred, type FarFeeBillRecord } from '@/api/courier/farFees';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { usePagedList } from '@/components/data/usePagedList';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { numberWithCommas, numberWithCommasChange, type Amount } from '@/utils/numbers';
import { uniqueBy } from '@/utils/uniqueBy';
import { ActionButton } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { FeeFace } from './FeeFace';
import { numberOf } from './fees';
import { finishButton } from './ForwardButton';
import { billLook } from './looks';
import { useFeeFilter } from './useFeeFilter';

/** The courier's own far-delivery fees. What was not approved may be pushed back into a statement, three times. */
export default function ListBillEmp() {
  const courier = useCourier();
  const { bar, status, fromDate, toDate } = useFeeFilter('Trạng thái đơn');
  const { header } = useHeaderSearch('Nhập mã vận đơn');
  const [isScanning, setScanning] = useState(false);
  const [pushed, setPushed] = useState<{ bill: FarFeeBillRecord; amount: Amount }>();

  // A code counts under the filter that it was given in.
  const filter = [status, fromDate, toDate].join();
  const [sought, setSought] = useState({ code: '', filter });
  const code = sought.filter === filter ? sought.code : '';
  const list = usePagedList(
    farFeeBillPages,
    courier && {
      partnercode: courier.partnerId,
      bill: code || undefined,
      startdate: fromDate,
      enddate: toDate,
      status,
    },
  );
  const show = (wanted: string) => (wanted === code ? list.reload() : setSought({ code: wanted, filter }));

  const [pushBack, isPushing] = useAction(async () => {
    if (!pushed) return;
    const { bill, amount } = pushed;
    if (numberOf(amount) <= 0) return showErrorMessage('Số tiền đẩy lại phải lớn hơn 0');
    if (numberOf(amount) > numberOf(bill.phiconlai)) {
      return showErrorMessage('Số tiền đẩy lại không được vượt quá phí còn lại');
    }
    await UpdateBillAmtIncurred({ ListBill: [{ Bill: bill.svd, Type: bill.maloaidon, CodFas: amount }] });
    setPushed(undefined);
    showSuccessMessage('Cập nhật thành công');
    show('');
  });

  const card = (bill: FarFeeBillRecord) => (
    <Card>
      <FeeFace row={bill} look={billLook} />
      {bill.daylai === 'Y' && numberOf(bill.solandaylai) < 3 && (
        <View style={shared.buttons}>
          <ActionButton
            title="Đẩy lại bảng kê"
            color={ColorPalette.Accent_1_2}
            textColor={ColorPalette.white}
            onPress={() => setPushed({ bill, amount: bill.phiconlai ?? '' })}
          />
        </View>
      )}
    </Card>
  );

  return (
    <Screen
      header={
        <HeaderFilterDriver
          {...header}
          title={localize('danhsachphitraxa')}
          textStyle={{ fontSize: 15 }}
          rightComponent={<HeaderButton icon="maximize" onPress={() => setScanning(true)} />}
          onEndEditing={() => show(header.searchValue.trim())}
          onCancelSearch={() => {
            header.onCancelSearch();
            show('');
          }}
        />
      }
      background={ColorPalette.background}
      busy={isPushing}
    >
      {bar}
      <PagedList
        list={{ ...list, items: uniqueBy(list.items, ({ svd, maloaidon }) => [svd, maloaidon].join()) }}
        empty={localize('khongtimthayvandon')}
        renderItem={card}
      />
      <CodeScanner fixed="fullScreen" visible={isScanning} onClose={() => setScanning(false)} onCode={show} />
      {pushed && (
        <ModalizeBottom
          visible
          label="Đẩy lại bảng kê"
          containerStyle={shared.sheet}
          onClose={() => setPushed(undefined)}
        >
          <OutlinedTextField
            label="Số tiền đẩy lại"
            placeholder="Số tiền đẩy lại"
            keyboardType="number-pad"
            value={numberWithCommas(pushed.amount)}
            onChangeText={(text) => setPushed({ ...pushed, amount: numberWithCommasChange(text) })}
          />
          <View style={shared.buttons}>
            <ActionButton {...finishButton} onPress={pushBack} />
          </View>
        </ModalizeBottom>
      )}
    </Screen>
  );
}
