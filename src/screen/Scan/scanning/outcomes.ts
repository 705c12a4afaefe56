import { commonFailure, showErrorMessage, showLastingError } from '@/utils/messages';
import { errorSound, FlashMessageError, FlashMessageSuccess } from '../shared/feedback';
import type { Outcome } from './scanRoad';

// Each outcome is told by one message and one sound. The field and the camera have words of their own.

export type ScanOutcomeEntry = { bill: string; title: string; description: string };

const taken = 'Quét đơn thành công !';
const nowhere = 'Đơn không tồn tại hoặc không nằm tại kho!';
const alreadyScanned = 'Đơn này đã quét rồi !';

const wordsOf = ({ kind, message, advice }: Outcome) => {
  const words: Record<typeof kind, [title: string, description: string, namesCode?: true]> = {
    taken: ['Thành công', taken],
    duplicate: ['Cảnh báo', 'Chuỗi số không hợp lệ hoặc bị trùng lặp'],
    unanswered: ['Lỗi', commonFailure, true],
    nowhere: ['Lỗi', nowhere],
    elsewhere: ['Lỗi', 'Đơn không nằm tại kho!'],
    unknown: ['Cảnh báo', 'Không tìm thấy bill', true],
    unconfirmed: ['Cảnh báo', 'Đơn chưa được xác nhận', true],
    invalid: ['Cảnh báo', 'Chuỗi Số Vận Đơn Không Hợp Lệ', true],
    refused: ['Cảnh báo', advice || message],
  };
  return words[kind];
};

/**
 * Tells how a typed code has fared, and answers its entry in the list of errors if it is a wrong one. After a late
 * answer others are in hand.
 */
export function tellTyped(bill: string, outcome: Outcome, isLate = false): ScanOutcomeEntry | void {
  const { kind } = outcome;
  const [title, description, namesCode] = wordsOf(outcome);
  if (kind === 'taken') return FlashMessageSuccess(title, description, true);
  if (kind === 'duplicate') return FlashMessageError(title, description, true);

  errorSound.play();
  showErrorMessage(`${title}, ${description} ${namesCode || isLate ? `: ${bill}` : ''}`);
  if (kind !== 'unanswered') return { bill, title, description };
}

/** Names the codes that were refused while their user was elsewhere: no list does. */
export function tellElsewhere(codes: string, outcome: Outcome) {
  errorSound.play();
  showLastingError(`${wordsOf(outcome).slice(0, 2).join(', ')}: ${codes}`);
}

/**
 * Tells how a code from the camera has fared. Answers what to say when it is read again, unless it may be retried. After a
 * late answer others are in view.
 */
export function tellRead(bill: string, { kind, message }: Outcome, isLate: boolean): string | void {
  const named = (text: string) => (isLate ? `${text} (${bill})` : text);
  if (kind === 'taken') {
    FlashMessageSuccess('Thông báo', taken, true);
    return alreadyScanned;
  }
  if (kind === 'nowhere') return FlashMessageError('Cảnh báo', named(nowhere), true);
  if (kind === 'elsewhere' || kind === 'unanswered') {
    errorSound.play();
    return showErrorMessage(kind === 'elsewhere' ? `Cảnh báo ${named(message)}` : `${commonFailure} (${bill})`);
  }

  const verdict = {
    duplicate: alreadyScanned,
    unknown: `Không tìm thấy bill: ${bill}`,
    unconfirmed: `Bill ${bill} chưa được xác nhận !`,
    invalid: named(message),
    refused: named(message),
  }[kind];
  FlashMessageError('Cảnh báo', verdict, true);
  return verdict;
}
