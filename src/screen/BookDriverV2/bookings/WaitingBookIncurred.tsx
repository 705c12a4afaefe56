/*
 * Lists the raised bookings with filters for status and day, and opens the detail of the one that
 * is pressed. LoadList does the paging; this screen supplies the source, the filter fields and the
 * card for each booking.
 */
import { bookingDraftPages, type BookingDraft } from '@/api/transport/bookingDrafts';
import { fixed } from '@/components/data/useOptions';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import type { FilterField } from '@/components/sheets/filterFields';
import { STATUS_BOOKING_DRAFT, TMS_ROLE_CODES } from '@/constants/fleet';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { CardHead } from '../shared/CardHead';
import { LoadList } from '../shared/LoadList';
import { searchHint } from '../shared/loads';
import { userText } from '../shared/people';
import { TripBadge } from '../shared/TripBadge';
import { draftRows, statusOf } from './draftTexts';

/**
 * A chosen status fills two values at once: the option's name goes to status_name for display and
 * its value to status.
 */
const fields: FilterField<string>[] = [
  {
    kind: 'choice',
    label: 'Trạng thái',
    title: 'Chọn trạng thái',
    search: searchHint,
    options: fixed(STATUS_BOOKING_DRAFT),
    sets: { status_name: 'name', status: 'value' },
  },
  { kind: 'day', label: 'Ngày báo', name: 'day' },
];

const rows: InfoRow<BookingDraft>[] = [
  ...draftRows,
  { label: ' Điều phối xử lý:', value: (draft) => userText(draft.user_coordinator) },
];

/**
 * The startDate of the list is sent on as a UTC ISO string. Without one, the && passes the empty
 * value on, since toISOString would throw a RangeError for an undefined date.
 */
export default function WaitingBookIncurred() {
  // Other roles, or no user, get no add button.
  const raises = useUser('Driver')?.roleCode === TMS_ROLE_CODES.warehouse;

  return (
    <LoadList
      title="Danh sách báo tải phát sinh"
      pages={bookingDraftPages}
      more={({ startDate }) => ({ date: startDate && new Date(startDate).toISOString() })}
      fields={fields}
      onAdd={raises ? () => navigate('UpdateWaitingBookIncurred', {}) : undefined}
      renderItem={(draft) => (
        <Card onPress={() => navigate('WaitingBookIncurredDetail', { id: draft.id })}>
          <CardHead title={draft.booking_draft_code}>
            <TripBadge trip={statusOf(draft)} />
          </CardHead>
          <InfoRows item={draft} rows={rows} missing="" />
        </Card>
      )}
    />
  );
}
