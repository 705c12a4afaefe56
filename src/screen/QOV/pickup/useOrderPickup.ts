import { useEffect, useEffectEvent, useState } from 'react';

import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { scanDOBILL } from '@/api/courier/bills';
import { ConfirmCsBill } from '@/api/courier/pickups';
import { calculatorQOV } from '@/api/courier/prices';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { useForm } from '@/components/fields/useForm';
import { submitWithUploads } from '@/components/uploads/submitRecord';
import { useDistance } from '@/features/farFee/useDistance';
import { draftOf, receiverRules } from '@/features/pickup/draft';
import { checkCount } from '@/features/pricing/parcels';
import { finishFor } from '@/navigation/ref';
import type { Photo } from '@/platform/images';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import {
  billOf,
  confirmationOf,
  goodsOf,
  packagesOf,
  recalculationOf,
  transferOf,
  unpricedRules,
} from './confirmation';
import type { PickupRouteParams } from './order';

const finished = ['CalculatorIndex', 'DoOnlineBill', 'DoBillDuAn'] as const;
const cancelled = '99';

/** An order of the logistics brand, from its opening to the screen that follows its confirmation. */
export function useOrderPickup(params: PickupRouteParams, hasLines: boolean) {
  const courier = useCourier();
  const androidKey = courier?.androidKey;
  const { billcode, resultCal } = params;
  const bill = useForm(billOf(params, hasLines), resultCal ? {} : unpricedRules);
  const draft = useForm(draftOf(params, goodsOf(params)), resultCal ? receiverRules : {});
  const distance = useDistance({
    Type: 'N',
    Bill: billcode,
    cityCode: params.senderCityCode,
    districtCode: params.senderDistrictCode,
    serviceCode: params.Service,
  });
  const [isAsking, setAsking] = useState(false);

  // The order as it stands now. A refusal is an answer too: the confirmation then has the last word.
  const current = useLookup(async (Bill) => {
    try {
      const order = await scanDOBILL({ Bill, androidKey });
      bill.change(({ dimWeight, parcels, PackageNo }) => ({
        dimWeight: dimWeight ?? order.dimWeight,
        ...(!params.parcels && parcels?.length === 0 && packagesOf(order.parcels ?? [], PackageNo)),
      }));
      return { isCancelled: String(order.statusCode) === cancelled };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      showErrorMessage(error.message);
      return { isCancelled: false };
    }
  });
  const lookAtStart = useEffectEvent(() => void current.look(billcode));
  useEffect(() => lookAtStart(), []);

  /** An order without a price is confirmed only once the service could price it. */
  async function recalculate() {
    checkCount(bill.form.parcels ?? [], bill.form.PackageNo);
    const { VolumetricWeight } = await calculatorQOV({ androidKey, ...recalculationOf(bill.form) });
    const dimWeight = hasLines && Number(VolumetricWeight) ? VolumetricWeight : bill.form.dimWeight;
    bill.change({ dimWeight });
    return { ...bill.form, dimWeight };
  }

  const [confirm, isConfirming] = useAction(async ({ leave }, photo: Photo, isAgreed = false) => {
    setAsking(false);
    const status = await current.look(billcode);
    if (!courier || !status) return;
    if (status.isCancelled && !isAgreed) return setAsking(true);
    if (!bill.isValid()) return showErrorMessage('Vui lòng nhập đầy đủ thông tin hàng hoá');
    if (!(await distance.isSeen())) return;

    const body = confirmationOf(resultCal ? bill.form : await recalculate(), draft.form, distance);
    const reply = await submitWithUploads('pickup', () => ConfirmCsBill({ androidKey: courier.androidKey, ...body }), [
      billPhoto(billPhotoForm('senderCopyOfOrder', photo, courier, { bill: billcode })),
    ]);
    showSuccessMessage(reply.ReturnMessage);

    if (draft.form.senderTransfers)
      return leave(() => finishFor(finished, 'QrPaymentPinkBill', transferOf(bill.form, draft.form)));
    const next = resultCal && params.type !== 'new' ? 'BillOnline' : 'DoBillNewIndex';
    leave(() => finishFor(finished, next, { screen: 'DoOnlineBill', params: '02' }), 1000);
  });

  return { bill, draft, distance, confirm, isBusy: isConfirming || distance.isLoading, isAsking, setAsking };
}

export type OrderPickup = ReturnType<typeof useOrderPickup>;
