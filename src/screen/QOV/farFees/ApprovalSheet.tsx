/*
 * Lets an approver set the distance and fee of one far-delivery line at the level the line has
 * reached. The typed distance and the fee are separate states, and the fee remembers which
 * distance it stands for. Leaving the distance field, or pressing save with an unpriced distance,
 * asks for a quote; saving goes through only when both distances agree. The change is then made
 * against the line as it is now, after which the sheet closes and the list reloads.
 */
import { useState } from 'react';
import { View } from 'react-native';

import {
  UpdateControlCodFeeDetails,
  type FarFeeLineRecord,
  type FeeLineChange,
  type FeeStatementRow,
} from '@/api/courier/farFees';
import { controlCodFeeKm } from '@/api/courier/prices';
import { isSameValue } from '@/components/data/records/sameValues';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLookup } from '@/components/data/useLookup';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { amountField, formatCurrency, numberOf, replaceNonNumericChars, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { decimal, required } from '@/utils/rules';
import { wholeText } from '../statements/figures';
import { ActionButton, Fact } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { approvalsOf, lacksFee, levelOf, savedLine, typeOf } from './fees';

/**
 * Keyed by the result of levelOf, like the approvals from approvalsOf, so one sheet serves both
 * levels.
 */
const labels = {
  dispatch: { km: 'Số km điều độ duyệt', fee: 'Số tiền điều độ duyệt' },
  head: { km: 'Số km TPVH duyệt', fee: 'Số tiền TPVH duyệt' },
};

type Props = {
  line: FarFeeLineRecord;
  statement: FeeStatementRow;
  /** The lines as they are now. */
  current: () => Promise<FarFeeLineRecord[] | undefined>;
  /** Somebody else has approved it meanwhile. */
  onChanged: (line: FarFeeLineRecord) => void;
  reload: () => void;
  onClose: () => void;
};

/** The distance and the fee that one level approves. A new distance is priced, and its fee seen, before it is saved. */
export function ApprovalSheet({ line, statement, current, onChanged, reload, onClose }: Props) {
  const level = levelOf(line);
  // The initial values are read on mount only. A newer line handed in through onChanged does not
  // overwrite what the approver has typed.
  const [km, setKm] = useState(approvalsOf(line)[level].km);
  /** With the distance that it stands for. */
  const [fee, setFee] = useState({ km, text: approvalsOf(line)[level].fee });

  // Whether a fee may be missing depends on the line, so lacksFee decides first and required only
  // supplies the text.
  const feeGap = lacksFee(line, fee.text) ? required(fee.text) : undefined;

  const quote = useLookup(async (asked): Promise<{ Cod?: Amount; isRefused?: true }> => {
    try {
      return await controlCodFeeKm({ km: Number(asked), Bill: line.svd, Type: typeOf(line) });
    } catch (error) {
      // Only a refusal by the service is turned into an answer. Other errors are thrown on, so
      // that useLookup treats them as a failed lookup.
      if (!(error instanceof Refusal)) throw error;
      showErrorMessage(error.message);
      return { isRefused: true }; // beyond the price list, the approver decides
    }
  });

  /** Answers the fee of a new distance, if it has one. */
  async function price() {
    // Equal distances mean that the fee already stands for this one, whether quoted or typed by
    // hand, and asking again would overwrite a manual fee. An invalid distance is not priced
    // either.
    if (km === fee.km || decimal(km)) return undefined;
    const found = await quote.look(km || '0');
    if (!found) return undefined;
    // Going from 12 to 15 km with a quoted Cod of 30000 stores the fee as km '15' with text
    // '30000'. After a refusal the old text is kept but now counts for the new distance, so the
    // next save is not held up by pricing.
    const text = found.isRefused ? fee.text : String(numberOf(found.Cod));
    setFee({ km, text });
    return found.isRefused ? undefined : text;
  }

  // The status with this level's approval tells whether the line has moved since it was shown.
  // isDecided needs that move and also that saving the approval found there would give the same
  // line as saving this one; a colleague's different fee therefore does not pass as this change.
  const standingOf = (one: FarFeeLineRecord) => [one.matrangthai, approvalsOf(one)[level]];
  const approved = { km, fee: fee.text };
  // Both levels are sent: the other one's approval must not come from before.
  const { change } = useChange<FarFeeLineRecord>({
    read: rowIn(current, ({ idchitiet }) => idchitiet),
    show: onChanged,
    restsOn: ({ matrangthai }) => matrangthai,
    // A colleague may have approved another fee.
    isDecided: (now, shown) =>
      !isSameValue(standingOf(now), standingOf(shown)) &&
      isSameValue(savedLine(shown, approvalsOf(now)[level], statement), savedLine(shown, approved, statement)),
    rows: [
      { label: labels[level].km, value: (one) => approvalsOf(one)[level].km },
      { label: labels[level].fee, value: (one) => formatCurrency(approvalsOf(one)[level].fee) },
    ],
  });

  const [save, isSaving] = useAction(async () => {
    if (decimal(km)) return;
    // The first press after a new distance only prices it and shows the fee; it takes a second
    // press to save. When price() answers undefined there is no fee to announce, and a refusal has
    // already shown its own message.
    if (km !== fee.km) {
      const found = await price();
      if (found !== undefined)
        showWarningMessage(`Phí: ${formatCurrency(found)}. Bấm "${localize('capnhat')}" để lưu.`);
      return;
    }
    if (feeGap) return;
    // Built from the line as read for the change, not from the one on screen, so the other level's
    // approval in it is the current one.
    const bodyOf = (now: FarFeeLineRecord): FeeLineChange => ({
      ListDetails: [savedLine(now, approved, statement)],
    });
    // The steps below run only if the change goes through. An error thrown here leaves the sheet
    // open with the typed values.
    await change(UpdateControlCodFeeDetails, (now) => [bodyOf(now)], line);
    onClose();
    showSuccessMessage('Cập nhật thành công');
    reload();
  });

  // A comma is turned into a point before filtering, so '2,5' becomes '2.5'. Typing a fee stores
  // it with the distance of that moment, which marks the distance as priced.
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
          onEndEditing={() => void price()}
          isError={!!decimal(km)}
          textError={decimal(km)}
        />
        <OutlinedTextField
          label={labels[level].fee}
          placeholder={labels[level].fee}
          {...amountField(fee.text, (text) => setFee({ km, text }))}
          isError={!!feeGap}
          textError={feeGap}
        />
        <View style={shared.buttons}>
          <ActionButton title={localize('capnhat')} onPress={save} />
        </View>
      </ModalListLocation>
      <LoadingOverlay isLoading={quote.isLoading || isSaving} />
    </>
  );
}
