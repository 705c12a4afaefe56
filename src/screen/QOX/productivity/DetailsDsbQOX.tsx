/*
 * Lists what a courier owes of one kind of money in a period, one card for each bill. The route
 * sets the period and the kind, and the search narrows the loaded bills to an exact code without
 * asking the server.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { fetchDebbyEmpDetailsQOX } from '@/api/courier/expressProductivity';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { BillList } from '@/features/productivity/BillList';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';

/**
 * A kind that is not listed here is labelled 'Phí Cod' on the cards.
 */
const moneyNames: Record<string, string> = { ZPH: 'Zefra', COD: 'COD' };

/** What an express courier owes of one kind of money, bill by bill. */
export default function DetailsDsbQOX({ route }: ScreenProps<'DetailsDsbQOX'>) {
  const { from_date, to_date, get_type } = route.params;
  const courier = useCourier();
  // The initialiser runs once, so a period without dates keeps the same moment and the question
  // does not change with each render.
  const [now] = useState(Date.now);
  const [code, setCode] = useState('');
  const period = { StartDate: dayjs(from_date ?? now).valueOf(), EndDate: dayjs(to_date ?? now).valueOf() };
  const load = useLoad(
    fetchDebbyEmpDetailsQOX,
    courier && [{ BPartnerValue: courier.partnerId, ...period, Type: get_type }],
    { asksOnReturn: 'toApp' },
  );

  function search(text: string) {
    setCode(text);
    // Clearing the search also loads the bills afresh, while a typed code just filters those at
    // hand.
    if (!text && courier) load.reload();
  }

  return (
    <BillList
      load={load}
      bills={load.data?.Data?.Data?.filter(({ DoCode }) => !code || DoCode === code)}
      onSearch={search}
      renderBill={({ DoCode, DebtAmt }) => (
        <Card>
          <LabelValueRow title={localize('mavandon')} value={DoCode} />
          <LabelValueRow title={`Số tiền ${moneyNames[get_type] ?? 'Phí Cod'}`} value={numberWithDot(DebtAmt || 0)} />
        </Card>
      )}
    />
  );
}
