import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { searchInventoryLo } from '@/api/tickets/assets';
import { useLookup } from '@/components/data/useLookup';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { InfoRows } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { amountOf, type Amount } from '@/utils/numbers';
import { FormSheet } from '../common/FormSheet';
import { nameRow, stockRow, typeRow } from '../common/rows';

/** Whole numbers from 1 to the stock pass. */
export function amountError(amount: string, stock?: Amount) {
  if (!/^\d+$/.test(amount) || Number(amount) < 1) return localize('khongduocdetrong');
  return Number(amount) <= amountOf(stock) ? undefined : localize('soluongbangiaonhohon');
}

type Props = { visible: boolean; holder: string; onClose: () => void };

/** Finds a batch by its code, and asks how much of it changes hands. */
export function BatchSheet({ visible, holder, onClose }: Props) {
  const lookup = useLookup(
    async (batch_code) => (await searchInventoryLo({ batch_code, employee_id: holder, in_stock: true })).data[0],
  );
  const { code, record: batch } = lookup;
  const [amount, setAmount] = useState('');
  const [isTried, setTried] = useState(false);
  const searched = useRef<string>(undefined);
  const error = amountError(amount, batch?.stock_amount);

  function search() {
    searched.current = code;
    void lookup.look();
  }

  function forget() {
    searched.current = undefined;
    lookup.clear();
    lookup.change(code);
  }

  // After a hand-over less is in stock.
  const navigation = useNavigation();
  const onReturn = useEffectEvent(() => {
    if (!visible) return;
    forget();
    void lookup.refresh();
  });
  useEffect(() => navigation.addListener('focus', () => onReturn()), [navigation]);

  function goOn() {
    if (!code.trim()) return showErrorMessage('không tìm thấy lô');
    if (!batch) return search();
    setTried(!!error);
    if (!error) navigate('HandOverAssetOdd', { data: [], type: 'lot', batch_code: code.trim(), amount });
  }

  const step = batch
    ? { text: localize('bangiao'), colour: ColorPalette.primary }
    : { text: localize('xacnhan'), colour: ColorPalette.secondary2 };

  return (
    <FormSheet
      visible={visible}
      title={localize('bangiaotaisan')}
      button={{ ...step, onPress: goOn }}
      onClose={() => {
        forget();
        onClose();
      }}
    >
      <OutlinedTextField
        label={localize('nhapmalo')}
        placeholder={localize('nhapmalo')}
        autoCapitalize="characters"
        autoFocus={!batch}
        value={code}
        isError={isTried && !code}
        textError={localize('khongduocdetrong')}
        onChangeText={lookup.change}
        onEndEditing={() => searched.current !== code && search()}
      />
      {batch && (
        <>
          <InfoRows item={batch} rows={[nameRow, typeRow, stockRow]} />
          <OutlinedTextField
            label={localize('soluongcanbangiao')}
            placeholder={localize('soluongcanbangiao')}
            keyboardType="number-pad"
            autoFocus
            value={amount}
            isError={isTried && !!error}
            textError={error}
            onChangeText={setAmount}
          />
        </>
      )}
    </FormSheet>
  );
}
