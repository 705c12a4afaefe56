import { scanDOBILL } from '@/api/courier/bills';
import { isDeclined } from '@/utils/refusal';
import { FlashMessageError } from '../shared/feedback';

/** The order behind a code. A refusal is told, if somebody still waits for it, and thrown on like any other failure. */
export async function findOrder(Bill: string, isWanted = () => true) {
  try {
    return await scanDOBILL({ Bill });
  } catch (error) {
    if (isDeclined(error) && isWanted()) {
      const isUnknown = error.message.includes('Bill Not Found');
      FlashMessageError('Cảnh báo', isUnknown ? `Không tìm thấy bill: ${Bill}` : error.message);
    }
    throw error;
  }
}
