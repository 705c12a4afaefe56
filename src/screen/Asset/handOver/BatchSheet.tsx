/*
 * Takes a batch code, looks the batch up among the holder's stock, then asks for an amount and
 * passes both on to the hand-over screen. One button does both steps: `goOn` searches as long as
 * there is no batch, and checks the amount and navigates once there is one. Changing the code
 * drops the batch, so an amount is not sent on for a batch other than the one on show.
 */
import { useState } from 'react';

import { searchInventoryLo } from '@/api/tickets/assets';
import { useLoad } from '@/components/data/useLoad';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { InfoRows } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { localize } from '@/utils/localize';
import { amountOf, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { FormSheet } from '../shared/FormSheet';
import { nameRow, stockRow, typeRow } from '../shared/rows';

/** Whole numbers from 1 to the stock pass. */
export function amountError(amount: string, stock?: Amount) {
  // The pattern turns away an empty text, `-1` and `1.5`; `00` gets past it and is stopped by the
  // comparison with 1.
  if (!/^\d+$/.test(amount) || Number(amount) < 1) return localize('khongduocdetrong');
  return Number(amount) <= amountOf(stock) ? undefined : localize('soluongbangiaonhohon');
}

type Props = { visible: boolean; holder: string; onClose: () => void };

/** Finds a batch by its code, and asks how much of it changes hands. */
export function BatchSheet({ visible, holder, onClose }: Props) {
  const [code, setCode] = useState('');
  const [isSearched, setSearched] = useState(false);
  const [amount, setAmount] = useState('');
  const [isTried, setTried] = useState(false);
  const [hasLeft, setLeft] = useState(false);
  // Each return asks anew: after a hand-over less is in stock, or nothing, which is no news then.
  const search = useLoad(
    searchInventoryLo,
    visible && isSearched ? [{ batch_code: code.trim(), employee_id: holder, in_stock: true }] : undefined,
    { silent: (fault) => hasLeft && fault instanceof Refusal },
  );
  // The search may still hold an earlier result, so a batch counts only while its code is
  // unchanged and the last request has not failed.
  const batch = isSearched && !search.error ? search.data?.data[0] : undefined;
  const error = amountError(amount, batch?.stock_amount);

  function goOn() {
    if (search.isLoading) return;
    if (!batch) {
      // A press asks on purpose, so a refusal must be told again even if the user has been to the
      // hand-over. The first press starts the search, later ones repeat it.
      setLeft(false);
      return isSearched ? search.reload() : setSearched(true);
    }
    // Marks the fields only when there is an error, and removes the marks of an earlier try once
    // the amount is right.
    setTried(!!error);
    if (error) return;
    // Set before leaving, so that the search made on the return keeps quiet if the batch is used
    // up.
    setLeft(true);
    navigate('HandOverAssetOdd', { data: [], type: 'lot', batch_code: code.trim() || batch.batch_code, amount });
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
        // The code and the amount stay for the next opening, but the batch has to be searched for
        // again.
        setSearched(false);
        onClose();
      }}
    >
      <OutlinedTextField
        label={localize('nhapmalo')}
        placeholder={localize('nhapmalo')}
        autoCapitalize="characters"
        autoFocus
        takesCodes
        value={code}
        isError={isTried && !code}
        textError={localize('khongduocdetrong')}
        onChangeText={(typed) => {
          setCode(typed);
          // Both belong to the old code: its batch must go, and a refusal of the new code is news.
          setSearched(false);
          setLeft(false);
        }}
        onEndEditing={() => visible && code.trim() && setSearched(true)}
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
