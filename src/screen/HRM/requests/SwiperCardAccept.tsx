/*
 * Fits the employee's supplements to card swipes into the common request list, which does the
 * loading, filtering and cancelling. What is particular here is the rows of a card, the detail
 * screen that opens and the body of an update, in which the date is normalised.
 */
import { getAddTimeKepping, updateAddTimeKeepingId, type AddTimekeepingRecord } from '@/api/hr/cardSwipes';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { dayOf } from '@/utils/days';
import { rejectionRow } from './OwnRequestCard';
import { OwnRequestList } from './OwnRequestList';

/**
 * The last row borrows the label and look of `rejectionRow` but reads its text from
 * `note_approve`. In the row with the hours a missing one leaves its side of the hyphen empty, so
 * an end of 17:00 alone reads "-17:00".
 */
const rows: InfoRow<AddTimekeepingRecord>[] = [
  { label: 'Ngày cập nhật:', value: ({ updated_at }) => dayText(updated_at) },
  { label: 'Ngày đăng ký bổ sung:', value: ({ date }) => dayText(date, dateFormatDMY) },
  { label: 'Thời gian in-out:', value: ({ hour_start, hour_end }) => [hour_start, hour_end].join('-') },
  { label: 'Lý do đăng ký:', value: ({ reason_name }) => reason_name },
  { ...rejectionRow, value: ({ note_approve }) => note_approve },
];

/** The employee's own supplements to card swipes. */
export default function SwiperCardAccept({ route }: ScreenProps<'SwipeCardAccept'>) {
  return (
    <OwnRequestList
      title="Duyệt Quẹt thẻ bổ sung"
      firstTab={route.params?.tab}
      load={getAddTimeKepping}
      employee={useUser('HRM')?.partner_id}
      emptiesFirst
      rows={rows}
      open={(child, mode) => navigate('SwipeCardDetails', { child, ...mode })}
      update={updateAddTimeKeepingId}
      bodyOf={(request) => ({ ...request, date: dayOf(request.date) })}
    />
  );
}
