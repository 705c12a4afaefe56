import { commonFailure, showErrorMessage } from '@/utils/messages';
import { errorSound, FlashMessageError, FlashMessageSuccess } from '../shared/feedback';
import type { Outcome } from './scanRoad';

// Each outcome is told by one message and one sound. The field and the camera have words of their own.

export type ScanOutcomeEntry = { bill: string; title: string; description: string };

const taken = 'Quét đơn thành công !';
const nowhere = 'Đơn không tồn tại hoặc không nằm tại kho!';
const alreadyScanned = 'Đơn này đã quét rồi !';

/**
 * Tells how a typed code has fared, and answers its entry in the list of errors if it is a wrong one. After a late
 * answer others are in hand.
 */
export function tellTyped(bill: string, { kind, message, advice }: Outcome, isLate = false): ScanOutcomeEntry | void {
  if (kind === 'taken') return FlashMessageSuccess('Thành công', taken, true);
  if (kind === 'duplicate') return FlashMessageError('Cảnh báo', 'Chuỗi số không hợp lệ hoặc bị trùng lặp', true);

  const errors: Record<typeof kind, [title: string, description: string, namesCode?: true]> = {
    unanswered: ['Lỗi', commonFailure, true],
    nowhere: ['Lỗi', nowhere],
    elsewhere: ['Lỗi', 'Đơn không nằm tại kho!'],
    unknown: ['Cảnh báo', 'Không tìm thấy bill', true],
    unconfirmed: ['Cảnh báo', 'Đơn chưa được xác nhận', true],
    invalid: ['Cảnh báo', 'Chuỗi Số Vận Đơn Không Hợp Lệ', true],
    refused: ['Cảnh báo', advice || message],
  };
  const [title, description, namesCode] = errors[kind];
  errorSound.play();
  showErrorMessage(`${title}, ${description} ${namesCode || isLate ? `: ${bill}` : ''}`);
  if (kind !== 'unanswered') return { bill, title, description };
}

/** Tells how a code from the camera has fared. Answers what to say when it is read again, unless it may be retried. */
export function tellRead(bill: string, { kind, message }: Outcome): string | void {
  if (kind === 'taken') {
    FlashMessageSuccess('Thông báo', taken, true);
    return alreadyScanned;
  }
  if (kind === 'nowhere') return FlashMessageError('Cảnh báo', nowhere, true);
  if (kind === 'elsewhere' || kind === 'unanswered') {
    errorSound.play();
    return showErrorMessage(kind === 'elsewhere' ? `Cảnh báo ${message}` : `${commonFailure} (${bill})`); // others are in view by then
  }

  const verdict = {
    duplicate: alreadyScanned,
    unknown: `Không tìm thấy bill: ${bill}`,
    unconfirmed: `Bill ${bill} chưa được xác nhận !`,
    invalid: message,
    refused: message,
  }[kind];
  FlashMessageError('Cảnh báo', verdict, true);
  return verdict;
}
