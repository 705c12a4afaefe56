import { fetchFindBillEs } from '@/api/courier/bills';
import { uniqueId } from '@/platform/device';

/** Follows a bill by its code. */
export const trackBill = Object.assign(
  async (Bill: string, AndroidKey?: string) =>
    fetchFindBillEs({ Bill, IsAPP: 'ORVI', AndroidKey, imKey: await uniqueId() }),
  { address: fetchFindBillEs.address },
);
