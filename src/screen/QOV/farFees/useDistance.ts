import { controlCodFeeKm } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import type { DraftName } from '@/platform/outbox/drafts';
import { commonFailure, showErrorMessage, showWarningMessage } from '@/utils/messages';
import { formatCurrency, replaceNonNumericChars, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { decimal } from '@/utils/rules';

type Way = Omit<Parameters<typeof controlCodFeeKm>[0], 'km'>;

/** No distance until one is typed; one that was emptied again is ''. */
const empty = { typed: undefined as string | undefined, ownFee: undefined as string | undefined };

type Quote = { fee: Amount; isRefused?: true };

const feeNames = { N: 'Phí nhận xa', T: 'Phí trả xa' };

/**
 * The kilometres of a far pickup or delivery, and their fee. It belongs to the bill as well as to the distance. With
 * a `name` they outlast the end of the app.
 */
export function useDistance(way: Way, isFound = true, name?: DraftName) {
  const { typed, ownFee, change, clear } = useOfCode(way.Bill, empty, isFound, name);
  const km = typed ?? '';
  const error = decimal(km);
  // A pickup's distance that was emptied is asked for as 0.
  const question = (km || (typed === '' && way.Type === 'N')) && !error ? `${km || 0} km, ${way.Bill}` : '';
  const feeText = (fee: Amount) => `${feeNames[way.Type]}: ${formatCurrency(fee)}`;

  const quote = useLookup(
    () =>
      controlCodFeeKm({ km: Number(km), ...way }).then(
        ({ Cod }): Quote => ({ fee: Cod ?? 0 }),
        (failure: unknown) => {
          if (!(failure instanceof Refusal)) throw failure;
          showErrorMessage(failure.message);
          return { fee: '0', isRefused: true };
        },
      ),
    { silent: true },
  );
  const fee = ownFee ?? (quote.code === question ? quote.record?.fee : undefined);

  return {
    km,
    fee: fee ?? '',
    /** The courier's own proposal, until the distance changes. */
    setFee: (ownFee: string) => change({ ownFee }),
    isLoading: quote.isLoading,
    field: {
      value: km,
      onChangeText: (text: string) =>
        change({ typed: replaceNonNumericChars(text.replaceAll(',', '.')), ownFee: undefined }),
      onEndEditing: () => void quote.look(question),
      isError: !!error,
      textError: error,
      infoText: fee === undefined ? undefined : feeText(fee),
    },

    /** No fee goes out unseen: one that is not on the screen yet is asked for and shown first. */
    async isSeen() {
      if (!km || (fee !== undefined && !error)) return true;
      const found = await quote.look(question);
      if (!found) showErrorMessage(error ?? commonFailure);
      else if (!found.isRefused) showWarningMessage(`${feeText(found.fee)}. Bấm "Xác nhận" để gửi.`);
      return false;
    },

    clear,
  };
}
