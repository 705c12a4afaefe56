import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

import { getBillVaPaymentQRCodeVib, type PaymentQrRecord } from '@/api/courier/payments';
import { useAsk } from '@/components/data/useAction';
import { PAYMENT_CHANNEL } from '@/constants/paymentTexts';
import { money } from '@/features/delivery/atTheDoor';
import { localNotifications } from '@/platform/localNotifications';
import { listenTo } from '@/platform/realtime';
import { useCourier } from '@/store/useCourier';
import { commonFailure, failureText } from '@/utils/messages';
import type { Amount as Money } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';

type Transfer = { Description: string; Amount: number };

/** A bank transfer by QR code: asks for the code, and hears when the money has come. */
export function useBankQr(
  { Description, Amount }: Transfer,
  paidEvent: string,
  /** How much has come, as the service has it. */
  received: () => Promise<Money | undefined>,
  due = Amount,
) {
  const courier = useCourier();
  const [qr, setQr] = useState<PaymentQrRecord>();
  const [failure, setFailure] = useState<string>();
  // The customer may have scanned any of the codes that were shown.
  const [events, setEvents] = useState<string[]>([]);
  const isPaid = usePaid(events, async () => money(await received()) >= due);

  function show(found: PaymentQrRecord) {
    if (!found.qrCode) throw new Refusal('', found);
    setQr({ ...found, amount: found.amount ?? Amount, description: found.description || Description });
    setEvents((known) => [...known, found.PusherID || paidEvent]);
  }

  const [ask, isAsking] = useAsk(async () => {
    if (!courier) return;
    setFailure(undefined);
    const reply = getBillVaPaymentQRCodeVib({ BPartner: courier.partnerId, Description, Amount });
    await reply
      .then(({ Data }) => show(Data[0]))
      .catch((error: unknown) => {
        setFailure(failureText(error) || commonFailure);
        if (qr) throw error; // else the reason stands where the code would
      });
  });

  return {
    qr,
    ask,
    isAsking,
    isPaid,
    /** Why there is no code. */
    failure: qr ? undefined : failure,
  };
}

/** In ms. */
const pause = 15_000;

/**
 * Whether one of these events has come. A phone that sleeps or has no line misses it, so the service is asked, too.
 * Says so in a notice: the courier may be looking elsewhere.
 */
function usePaid(events: string[], hasMoney: () => Promise<boolean>) {
  const [isPaid, setPaid] = useState(false);
  const isAwaited = events.length > 0 && !isPaid;

  const hear = useEffectEvent((event: string, payload: unknown) => {
    if (events.includes(event) && !isEmpty(payload)) setPaid(true);
  });

  useEffect(
    () => (isAwaited ? listenTo(PAYMENT_CHANNEL, (event, payload) => hear(event, payload)) : undefined),
    [isAwaited],
  );

  const look = useEffectEvent(() => {
    hasMoney().then(
      (has) => has && setPaid(true),
      () => undefined,
    ); // asked again soon
  });
  useEffect(() => {
    if (!isAwaited) return;
    const timer = setInterval(() => look(), pause);
    const front = AppState.addEventListener('change', (state) => state === 'active' && look());
    return () => {
      clearInterval(timer);
      front.remove();
    };
  }, [isAwaited]);

  useEffect(() => {
    if (isPaid) notify().catch(console.warn);
  }, [isPaid]);

  return isPaid;
}

const isEmpty = (payload: unknown) =>
  payload === undefined ||
  payload === null ||
  payload === '' ||
  (typeof payload === 'object' && Object.keys(payload).length === 0);

async function notify() {
  await localNotifications.requestPermission();
  await localNotifications.createChannel('default', 'Default Channel');
  await localNotifications.show('Thông báo', 'Thanh toán thành công', 'default');
}
