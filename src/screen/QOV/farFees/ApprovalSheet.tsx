import { useState } from 'react';
import { View } from 'react-native';

import { UpdateControlCodFeeDetails, type FarFeeLineRecord, type FeeStatementRow } from '@/api/courier/farFees';
import { controlCodFeeKm } from '@/api/courier/prices';
import { reloadIfLost } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { amountField, numberOf, replaceNonNumericChars } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { decimal } from '@/utils/rules';
import { wholeText } from '../statements/figures';
import { ActionButton, Fact } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { approvalsOf, levelOf, savedLine, typeOf } from './fees';

const labels = {
  dispatch: { km: 'Số km điều độ duyệt', fee: 'Số tiền điều độ duyệt' },
  head: { km: 'Số km TPVH duyệt', fee: 'Số tiền TPVH duyệt' },
};

type Props = { line: FarFeeLineRecord; statement: FeeStatementRow; reload: () => void; onClose: () => void };

/** The distance and the fee that one level approves. A new distance is priced, and its fee seen, before it is saved. */
export function ApprovalSheet({ line, statement, reload, onClose }: Props) {
  const level = levelOf(line);
  const [km, setKm] = useState(approvalsOf(line)[level].km);
  /** With the distance that it stands for. */
  const [fee, setFee] = useState({ km, text: approvalsOf(line)[level].fee });

  const [price, isPricing] = useAction(async () => {
    if (km === fee.km || decimal(km)) return;
    try {
      const { Cod } = await controlCodFeeKm({ km: Number(km) || 0, Bill: line.svd, Type: typeOf(line) });
      setFee({ km, text: String(numberOf(Cod)) });
    } catch (error) {
      if (error instanceof Refusal) setFee((kept) => ({ ...kept, km })); // beyond the price list, the approver decides
      throw error;
    }
  });

  const [save, isSaving] = useAction(async () => {
    if (decimal(km)) return;
    if (km !== fee.km) return price();
    await UpdateControlCodFeeDetails({ ListDetails: [savedLine(line, { km, fee: fee.text }, statement)] }).catch(
      reloadIfLost(reload),
    );
    onClose();
    showSuccessMessage('Cập nhật thành công');
    reload();
  });

  return (
    <>
      <ModalListLocation visible title="Cập nhật vận đơn" style={shared.sheet} onClose={onClose}>
        <Fact label="Số vận đơn" value={line.svd} />
        <OutlinedTextField label="Số tiền đề nghị trả xa" editable={false} value={wholeText(line.phitraxa)} />
        <OutlinedTextField
          label={labels[level].km}
          placeholder={labels[level].km}
          keyboardType="decimal-pad"
          value={km}
          onChangeText={(text) => setKm(replaceNonNumericChars(text.replace(',', '.')))}
          onEndEditing={price}
          isError={!!decimal(km)}
          textError={decimal(km)}
        />
        <OutlinedTextField
          label={labels[level].fee}
          placeholder={labels[level].fee}
          {...amountField(fee.text, (text) => setFee({ km, text }))}
        />
        <View style={shared.buttons}>
          <ActionButton title={localize('capnhat')} onPress={save} />
        </View>
      </ModalListLocation>
      <LoadingOverlay isLoading={isPricing || isSaving} />
    </>
  );
}
