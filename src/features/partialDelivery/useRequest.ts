import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { allPages } from '@/api/client/pages';
import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { useForm } from '@/components/fields/useForm';
import { findOut } from '@/features/billPhotos/billSteps';
import { expressPhoto } from '@/features/billPhotos/expressPhoto';
import { tellTaken } from '@/features/billPhotos/taken';
import { navigationGoBack } from '@/navigation/ref';
import { endDrafts } from '@/platform/outbox/drafts';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { required } from '@/utils/rules';
import { partialDeliveryBrands } from './brands';
import { newRequest } from './records';
import { useAgreed, type ListedBill } from './useAgreed';

/** A new request for a bill, or one that was sent. Without either, the courier looks a bill up. */
type Opening = { databill?: ListedBill; data?: PartialDeliveryRequest };

/** The service has a text of its own for the lookup of a bill on these screens. */
function byErrorMessage(error: unknown): never {
  if (!(error instanceof Refusal)) throw error;
  const { ErrorMessage } = error.reply;
  throw typeof ErrorMessage === 'string' && ErrorMessage ? new Refusal(ErrorMessage, error.reply) : error;
}

const notKnown = (says: string) =>
  `${says}\nChưa rõ lần gửi trước đã được ghi nhận hay chưa. ` +
  `Hãy kiểm tra vận đơn trong mục “${localize('vdtrahang')}”.`;

/**
 * The receiver keeps only a part of the goods: the courier asks the sender for another COD amount, and completes the
 * delivery once the sender agrees. `leaveSent` leads on from a request that has gone out; without it the screen stays.
 */
export function useRequest(brand: Brand, { databill, data }: Opening, leaveSent?: () => void) {
  const service = partialDeliveryBrands[brand];
  const courier = useCourier();
  const make = useMake(newRequest(brand));
  const given = databill?.docode || data?.do_code;
  const agreed = useAgreed(brand, databill ?? {}, navigationGoBack);
  const [sent, setSent] = useState<Partial<PartialDeliveryRequest> | undefined>(data);
  const [isCompleted, setCompleted] = useState(false);
  const mayBeCompleted = useRef(false); // its answer was lost

  const [unanswered, setUnanswered] = useState<string>();
  const bill = useLookup((code) =>
    service.findBill(code, courier?.androidKey ?? '').catch((error: unknown) => {
      setUnanswered(error instanceof NoAnswer ? code : undefined);
      return byErrorMessage(error);
    }),
  );
  const start = {
    amount: String(data?.cod_request ?? ''),
    reason: data?.description ?? '',
    photos: [] as { uri: string }[],
  };
  const draft = `${brand} partial delivery ${sent?.request_key ?? given ?? ''}` as const;
  const own = useOfCode(bill.code.trim(), start, bill.record !== undefined, draft);
  const fields = useForm(start, { amount: required, reason: required }, own.state);
  const { photos } = own;
  const lacksPhoto = service.needsPhotos && photos.length === 0;

  const look = useEffectEvent(() => void bill.look(given));
  useEffect(() => {
    if (given) return look();
    const pause = setTimeout(() => look(), 500); // not for each letter that is typed
    return () => clearTimeout(pause);
  }, [given, bill.code]);

  const [send, isSending] = useAction(async ({ leave }) => {
    if (!courier || !fields.isValid()) return;
    if (lacksPhoto) return showErrorMessage('Vui lòng chụp ít nhất 1 hình ảnh');
    const { amount: cod_request, reason: description } = fields.form;
    const body = { do_code: bill.code, employee_request: courier.partnerId, cod_request, description };
    const uploads = photos.map((photo) => expressPhoto('RD', bill.code, photo));
    const { reply, row } = await make([body], { uploads });
    endDrafts(bill.code); // it is not delivered as a whole
    const stored = row ?? reply?.data;
    showSuccessMessage('Gửi yêu cầu thành công');
    if (leaveSent) leave(leaveSent, 1000);
    else setSent({ ...stored, status: stored?.status || 'P' });
  });

  /**
   * Whether the delivery is completed; nothing while the service does not tell. That its request has left the lists
   * proves nothing: the sender may have called it back.
   */
  async function findCompleted() {
    const question = { employee_request: courier?.partnerId ?? '', status: 'A' } as const;
    const approved = await allPages(service.pages, question).catch(() => []);
    const own = approved.find(({ request_key }) => request_key === sent?.request_key);
    return (own?.is_sync_erp || 'N') !== 'N' || (await findOut(service.step, bill.code, false)).isDone;
  }

  const [complete, isCompleting] = useAction(async ({ leave }) => {
    if (lacksPhoto) return showErrorMessage('Vui lòng chụp ít nhất 1 ảnh để xác nhận hoàn thành');
    await service.complete(sent?.request_key ?? '', photos).catch(async (error: unknown) => {
      if (error instanceof NoAnswer) mayBeCompleted.current = true;
      if (!mayBeCompleted.current) throw error;
      // A repeat is refused when the first try has arrived.
      const isStored = await findCompleted();
      if (isStored) return;
      throw isStored === undefined && error instanceof Refusal ? new Refusal(notKnown(error.message)) : error;
    });
    setCompleted(true);
    tellTaken(service.step, [bill.code]);
    showSuccessMessage('Cập nhật thành công');
    leave(undefined, 1000);
  });

  const isBusy = bill.isLoading || isSending || isCompleting;
  return {
    given,
    agreed,
    bill,
    lacksBill: !bill.record && !bill.isLoading && unanswered === bill.code.trim(),
    fields,
    sent,
    photos,
    addPhotos: (more: { uri: string }[]) => own.change((latest) => ({ photos: [...latest.photos, ...more] })),
    removePhoto: (place: number) => own.change({ photos: photos.filter((_, index) => index !== place) }),
    send,
    complete,
    isCompleted,
    isBusy,
  };
}

export type Request = ReturnType<typeof useRequest>;
