/*
 * Keeps the kilometres typed for a bill and asks the service what they cost. The typed text
 * becomes a question, and an answer counts as the fee only while it belongs to that question.
 * `isSeen` is the gate before sending: it passes only when there is no distance or its fee is
 * already known.
 */
import type { PinkBillRecord } from '@/api/courier/deliveries';
import { controlCodFeeKm } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { commonFailure, showErrorMessage, showWarningMessage } from '@/utils/messages';
import { formatCurrency, replaceNonNumericChars } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { decimal } from '@/utils/rules';

const feeText = (fee: string) => `Phí trả xa: ${formatCurrency(fee)}`;

/** The kilometres of a far delivery, and their fee. It belongs to the bill as well as to the distance. */
export function useDistance(code: string, bill?: PinkBillRecord) {
  const { km, change } = useOfCode(code, { km: '' });
  const error = decimal(km);
  // For '12.5' and bill 'A1' this is '12.5 km, A1'. The code is part of it, so the same distance
  // for another bill is asked anew.
  const question = km && !error ? `${km} km, ${code}` : '';

  const quote = useLookup(
    async (): Promise<{ fee: string; isRefused?: true }> => {
      try {
        const { Cod } = await controlCodFeeKm({
          km: Number(km),
          Bill: code,
          Type: 'T',
          cityCode: bill?.ReceiverCity,
          districtCode: bill?.ReceiverDistrict,
        });
        return { fee: String(Cod ?? 0) };
      } catch (failure) {
        // A refusal becomes an answer with the fee '0', shown once with its reason; other failures
        // go on to the lookup.
        if (!(failure instanceof Refusal)) throw failure;
        showErrorMessage(failure.message);
        return { fee: '0', isRefused: true };
      }
    },
    { silent: true },
  );
  // After 12 is changed to 13 the old answer still carries the question for 12, so no fee is shown
  // until the new one is there.
  const fee = quote.code === question ? quote.record?.fee : undefined;

  return {
    km,
    fee: fee ?? '',
    isLoading: quote.isLoading,
    field: {
      value: km,
      onChangeText: (text: string) => change({ km: replaceNonNumericChars(text.replaceAll(',', '.')) }),
      onEndEditing: () => void quote.look(question),
      isError: !!error,
      textError: error,
      infoText: fee && feeText(fee),
    },

    /** No fee goes out unseen: one that is not on the screen yet is asked for and shown first. */
    async isSeen() {
      // A refused fee is '0' and not undefined, so it lets the next call through. Otherwise the
      // answer is false even when the fee has just been found: the courier has to confirm again.
      if (!km || fee !== undefined) return true;
      const found = await quote.look(question);
      if (!found) showErrorMessage(error ?? commonFailure);
      else if (!found.isRefused) showWarningMessage(`${feeText(found.fee)}. Bấm "Xác nhận" để gửi.`);
      return false;
    },

    clear: () => change({ km: '' }),
  };
}
