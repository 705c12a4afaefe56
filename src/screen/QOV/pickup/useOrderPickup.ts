import { useEffect, useEffectEvent, useState } from 'react';

import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { scanDOBILL, type DeliveryOrderRecord } from '@/api/courier/bills';
import { ConfirmCsBill } from '@/api/courier/pickups';
import { calculatorQOV } from '@/api/courier/prices';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { useForm } from '@/components/fields/useForm';
import { confirmStep } from '@/features/billPhotos/confirmStep';
import { draftOf, receiverRules } from '@/features/pickup/draft';
import { useCorrections } from '@/features/pickup/useCorrections';
import { checkCount } from '@/features/pricing/parcels';
import { endRoute, finishFor } from '@/navigation/ref';
import type { Photo } from '@/platform/images';
import { holdDrafts } from '@/platform/outbox/drafts';
import { useCourier } from '@/store/useCourier';
import { commonFailure, showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import { useDistance } from '../farFees/useDistance';
import { priceOf } from './calculation';
import { billOf, confirmationOf, goodsOf, missingOf, recalculationOf, transferOf, unpricedRules } from './confirmation';
import { codeOf, unpricedOf, type PickupRouteParams } from './order';

const finished = ['DoOnlineBill', 'DoBillDuAn'] as const;
const cancelled = '99';

/** An order of the logistics brand, from its opening to the screen that follows its confirmation. */
export function useOrderPickup(params: PickupRouteParams, hasLines: boolean) {
  const courier = useCourier();
  const androidKey = courier?.androidKey;
  const { billcode, resultCal } = params;
  // What is measured here is kept. With a price, the order comes as that was reckoned.
  const bill = useForm(
    billOf(params, hasLines),
    resultCal ? {} : unpricedRules,
    resultCal ? undefined : `QOV measures ${billcode}`,
  );
  const draft = useForm(draftOf(params, goodsOf(params)), resultCal ? receiverRules : {}, `QOV pickup ${billcode}`);
  const distance = useDistance(
    {
      Type: 'N',
      Bill: billcode,
      cityCode: params.senderCityCode,
      districtCode: params.senderDistrictCode,
      serviceCode: params.Service,
    },
    true,
    `QOV far pickup ${billcode}`,
  );
  const [isAsking, setAsking] = useState(false);

  // The order as it stands now. A refusal is an answer too: the confirmation then has the last word.
  const current = useLookup(
    async (Bill): Promise<DeliveryOrderRecord> => {
      try {
        const order = await scanDOBILL({ Bill, androidKey });
        bill.change((held) => missingOf(held, params, order));
        return order;
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        showErrorMessage(error.message);
        return {};
      }
    },
    { silent: true },
  );
  const confirmOnce = useCorrections({
    order: bill.form,
    ordered: bill.form.ordered,
    read: () => scanDOBILL({ Bill: billcode, androidKey }),
    asShown: unpricedOf,
    show(ordered, corrections) {
      current.renew(ordered);
      bill.change({ ...corrections, ordered });
      draft.renew(draftOf({ ...bill.form, ...corrections }, goodsOf(params)));
    },
    asked: bill.form.asked,
    price: (asked) => calculatorQOV({ androidKey, ...asked }),
    showPrice: (quote, asked) => bill.change({ asked, ...priceOf(quote) }),
  });
  const lookAtStart = useEffectEvent(() => void current.look(billcode));
  useEffect(() => lookAtStart(), []);

  /** An order without a price is confirmed only once the service could price it. */
  async function recalculate(unpriced: PickupRouteParams) {
    checkCount(unpriced.parcels ?? [], unpriced.PackageNo);
    const { VolumetricWeight } = await calculatorQOV({ androidKey, ...recalculationOf(unpriced) });
    const dimWeight = hasLines && Number(VolumetricWeight) ? VolumetricWeight : unpriced.dimWeight;
    bill.change({ dimWeight });
    return { ...unpriced, dimWeight };
  }

  const [confirm, isConfirming] = useAction(async ({ leave }, photo: Photo, isAgreed = false) => {
    setAsking(false);
    holdDrafts(billcode); // without a signal it may not even come to a try
    const order = await current.look(billcode);
    if (!courier || !order) return showErrorMessage(commonFailure);
    if (String(order.statusCode) === cancelled && !isAgreed) return setAsking(true);
    if (!bill.isValid()) return showErrorMessage('Vui lòng nhập đầy đủ thông tin hàng hoá');
    if (!(await distance.isSeen())) return;

    // An order that has come only since the press is not in the form yet.
    const sent = current.record ? bill.form : { ...bill.form, ...missingOf(bill.form, params, order) };
    const body = confirmationOf(resultCal ? sent : await recalculate(sent), draft.form, distance);
    const stored = await confirmOnce(() =>
      confirmStep(
        'pickup',
        { androidKey: courier.androidKey, ...body, transfer: transferOf(bill.form, draft.form) },
        [billPhoto(billPhotoForm('senderCopyOfOrder', photo, courier, { bill: billcode }))],
        async ({ transfer: _, ...pickup }) => (await ConfirmCsBill(pickup)).ReturnMessage,
      ),
    );
    endRoute('CalculatorIndex', (opened) => !!opened?.databill && codeOf(opened.databill) === billcode);

    // The sender pays what the service has. While that may be one of two amounts, there is no QR code.
    const transfers = uniqueBy(
      stored.map((one) => one?.transfer), // a try of an older version has none
      (one) => one?.Amount ?? '',
    );
    const transfer = transfers.length === 1 ? transfers[0] : undefined;
    if (draft.form.senderTransfers && transfer) return leave(() => finishFor(finished, 'QrPaymentPinkBill', transfer));
    const next = resultCal && params.type !== 'new' ? 'BillOnline' : 'DoBillNewIndex';
    leave(() => finishFor(finished, next, { screen: 'DoOnlineBill', params: '02' }), 1000);
  });

  return { bill, draft, distance, confirm, isBusy: isConfirming || distance.isLoading, isAsking, setAsking };
}

export type OrderPickup = ReturnType<typeof useOrderPickup>;
