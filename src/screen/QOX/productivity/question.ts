import type { CourierUserRecord } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';

/** What the report and its bills are asked for by. A courier without a branch has neither. */
export function questionOf(courier: Partial<CourierUserRecord> | undefined, startDate: string, endDate: string) {
  if (!courier?.OrgCode || !courier.partnerId) return undefined;
  return {
    fromDate: dayText(startDate),
    toDate: dayText(endDate),
    page: 1,
    limit: 500,
    partnercode: courier.partnerId,
    orgcode: courier.OrgCode.split(' ')[0]!,
  };
}
