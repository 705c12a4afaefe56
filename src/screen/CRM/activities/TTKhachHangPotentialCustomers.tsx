/*
 * Lists the notes about one lead and offers to add one. The note's text is the heading of its
 * card, so the rows below tell merely when and by whom it was written. The lead's id from the
 * route serves both the request and the form for a new note.
 */
import { getLeadsNoteByApp, type LeadNoteRecord } from '@/api/crm/leadActivities';
import { useLoad } from '@/components/data/useLoad';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { Facts } from '../shared/Facts';
import { timeText } from '../shared/texts';
import { Divider, RecordCard, RecordsOfLead } from './RecordsOfLead';

const rows: InfoRow<LeadNoteRecord>[] = [
  { label: 'Ngày tạo:', value: (note) => timeText(note.created_at) },
  { label: 'Người tạo:', value: (note) => note.created_by, missing: '-' },
];

/** The notes about a lead. */
export default function TTKhachHangPotentialCustomers({ route }: ScreenProps<'TTKhachHangPotentialCustomers'>) {
  const id = route.params?.id;
  // Without an id there are no arguments to ask with, and below no `onAdd` either, since a new
  // note needs its lead.
  const load = useLoad(getLeadsNoteByApp, id ? [{ lead_id: id }] : undefined);

  return (
    <RecordsOfLead
      title="Thông tin khách hàng"
      load={load}
      rows={load.data?.data?.leadNotes}
      onAdd={id ? () => navigate('CreateLeadNotePotentialCustomers', { id }) : undefined}
      renderItem={(note) => (
        <RecordCard heading={note.note}>
          <Divider />
          <Facts item={note} rows={rows} />
        </RecordCard>
      )}
    />
  );
}
