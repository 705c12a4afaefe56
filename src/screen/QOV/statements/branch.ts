import { useEffect } from 'react';

import { isAreaCode } from '@/constants/places/lookup';
import { useCourier, type CourierUserRecord } from '@/store/useCourier';
import { showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

const noBranch = 'Không tìm thấy mã chi nhánh của bạn, vui lòng đăng xuất và đăng nhập lại!';

/** The first word of the courier's organisation, when it is the code of a province. */
function branchCodeOf(courier?: CourierUserRecord) {
  const [word = ''] = courier?.OrgCode?.split(' ') ?? [];
  return courier?.partnerId && isAreaCode(word) ? word : undefined;
}

/** Who sends a statement, and from which branch. Without a branch nothing is sent. */
export function senderOf(courier?: CourierUserRecord) {
  const OrgCode = branchCodeOf(courier);
  if (!courier || !OrgCode) throw new Refusal(noBranch);
  return { ...courier, OrgCode };
}

/** Tells a courier without a branch so, before they have done any work. */
export function useBranchCheck() {
  const courier = useCourier();
  const isMissing = !!courier?.partnerId && !branchCodeOf(courier);

  useEffect(() => {
    if (isMissing) showErrorMessage(noBranch);
  }, [isMissing]);
}
