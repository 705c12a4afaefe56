/*
 * Asks in a bottom sheet how much of a bill's fee to push back, and hands the amount to `onSend`
 * only if it is above 0 and no more than what is left. The sheet sends nothing and does not close
 * itself: both are up to the callbacks of its owner.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { FarFeeBillRecord } from '@/api/courier/farFees';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { showErrorMessage } from '@/utils/messages';
import { amountField, numberOf, wholeOf, type Amount } from '@/utils/numbers';
import { ActionButton } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { finishButton } from './ForwardButton';

type Props = { bill: FarFeeBillRecord; onSend: (amount: Amount) => void; onClose: () => void };

/** How much of what is left of a fee goes back into a statement: all of it, unless less is typed. */
export function PushBackSheet({ bill, onSend, onClose }: Props) {
  const [amount, setAmount] = useState(bill.phiconlai ?? '');

  function send() {
    // The limit is compared in whole amounts, since what is left can have a fraction that the user
    // does not see: with 5999.6 left, 6000 passes and 6001 is refused. `onSend` still gets the
    // amount as typed.
    if (numberOf(amount) <= 0) showErrorMessage('Số tiền đẩy lại phải lớn hơn 0');
    else if (numberOf(wholeOf(amount)) > numberOf(wholeOf(bill.phiconlai)))
      showErrorMessage('Số tiền đẩy lại không được vượt quá phí còn lại');
    else onSend(amount);
  }

  return (
    <ModalizeBottom visible label="Đẩy lại bảng kê" style={shared.sheet} onClose={onClose}>
      <OutlinedTextField label="Số tiền đẩy lại" placeholder="Số tiền đẩy lại" {...amountField(amount, setAmount)} />
      <View style={shared.buttons}>
        <ActionButton {...finishButton} onPress={send} />
      </View>
    </ModalizeBottom>
  );
}
