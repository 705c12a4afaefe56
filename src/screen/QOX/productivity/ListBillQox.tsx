/*
 * Lists the bills behind one figure of the productivity report and opens the details of a pressed
 * one. The route brings the courier, the period and the kind of figure, which together form the
 * question for the server. The search and the choice of bills with money then work on the loaded
 * list.
 */
import { useState } from 'react';

import { checkBillStatus } from '@/api/courier/bookings';
import { getListBillProductivityQOX } from '@/api/courier/expressProductivity';
import { useAsk } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { BillList } from '@/features/productivity/BillList';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';
import { questionOf } from './question';

/** The bills behind a figure of the express courier's report. */
export default function ListBillQox({ route }: ScreenProps<'ListBillQox'>) {
  const { datauser, startDate, endDate, get_type, debt_codamt, debt_zph, loaidon } = route.params;
  const question = questionOf(datauser, startDate, endDate);
  const load = useLoad(
    getListBillProductivityQOX,
    question && [{ ...question, debt_cod: debt_codamt, debt_zph, loaivandon: loaidon }],
    { asksOnReturn: 'toApp' },
  );
  const [code, setCode] = useState('');

  // A search matches any of the three codes in full. For 'ALL' a bill is dropped when both sums
  // are the text '0': zephraamt '0' with codamt '5000' stays, and so does a bill whose sum is
  // missing.
  const bills = load.data?.data
    ?.filter(({ sodocode, svd, do_code }) => !code || [sodocode, svd, do_code].includes(code))
    .filter(({ zephraamt, codamt }) => get_type !== 'ALL' || zephraamt !== '0' || codamt !== '0');

  // The id is the card's sodocode, or svd where that is empty. The details screen loads nothing
  // itself, so the record is fetched first; if that fails, the navigation is not reached.
  const [open, isOpening] = useAsk(async ({ leave }, id: string) => {
    const { data } = await checkBillStatus({ id });
    leave(() => navigate('DetailsBillQOX', { databills: data }));
  });

  return (
    <BillList
      load={load}
      busy={isOpening}
      bills={bills}
      onSearch={setCode}
      renderBill={({ sodocode, svd = '', diachigui, zephraamt, codamt }) => (
        <Card onPress={() => open(sodocode || svd)}>
          <LabelValueRow title={localize('mavandon')} value={sodocode || svd} />
          <LabelValueRow title="Địa chỉ gửi" value={diachigui} />
          <LabelValueRow title="Tổng tiền zephra" value={numberWithDot(zephraamt || 0)} />
          <LabelValueRow title="Tổng tiền COD" value={numberWithDot(codamt || 0)} />
        </Card>
      )}
    />
  );
}
