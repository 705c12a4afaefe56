/*
 * Lays out the COD, Zefra and COP amounts of a bill in two rows, with the day beside COP unless
 * its text is empty.
 */
import type { OwedBillRecord } from '@/api/courier/statements';
import { wholeText } from '../figures';
import { Ends, Fact } from '../parts';
import type { AmountName } from './cash';

/**
 * Only the three amounts are required, so a line rebuilt from a stored statement fits as well as
 * an owed bill.
 */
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
