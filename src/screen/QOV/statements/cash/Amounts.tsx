import type { OwedBillRecord } from '@/api/courier/statements';
import { localize } from '@/utils/localize';
import { wholeText } from '../figures';
import type { LineField } from '../LineSheet';
import { Ends, Fact } from '../parts';

export type AmountName = 'COD' | 'COP' | 'Zefra';

export const amountFields: LineField<AmountName>[] = [
  { name: 'COD', label: localize('tiencod') },
  { name: 'COP', label: localize('tiencop') },
  { name: 'Zefra', label: localize('tienzephra') },
];

type Props = { bill: Pick<OwedBillRecord, AmountName>; day: string; dayLabel?: string };

/** The three kinds of money on a bill, and its day. */
export const Amounts = ({ bill, day, dayLabel = 'Ngày' }: Props) => (
  <>
    <Ends>
      <Fact label="COD" value={wholeText(bill.COD)} />
      <Fact label="Zephra" value={wholeText(bill.Zefra)} />
    </Ends>
    <Ends>
      <Fact label="COP" value={wholeText(bill.COP)} />
      {!!day && <Fact label={dayLabel} value={day} />}
    </Ends>
  </>
);
