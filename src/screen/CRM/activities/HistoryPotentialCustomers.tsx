/*
 * Lists what has happened to one lead, a card for each entry, headed by its action. A card tells
 * in two halves, split by a divider, who asked for the action and who decided on it. Both halves
 * read the same record, through the two row tables below.
 */
import { getHistoryLeadsByApp, type LeadHistoryRecord } from '@/api/crm/leadActivities';
import { useLoad } from '@/components/data/useLoad';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { asPhone, Facts } from '../shared/Facts';
import { employeeText, timeText } from '../shared/texts';
import { Divider, RecordCard, RecordsOfLead } from './RecordsOfLead';

/**
 * The half of the one who asked, from the fields that end in `create_emp` and the like, with
 * `created_at` as the day of the request. `asPhone` is spread last, so its properties win over
 * those written before it.
 */
const request: InfoRow<LeadHistoryRecord>[] = [
  { label: 'Nội dung:', value: (entry) => entry.description, missing: '-' },
  { label: 'Người yêu cầu:', value: (entry) => employeeText(entry.emp_create_code, entry.name_create_emp) },
  { label: 'Ngày yêu cầu:', value: (entry) => timeText(entry.created_at) },
  { label: 'Liên hệ:', value: (entry) => entry.phone_create_emp, missing: '-', ...asPhone },
  { label: 'Vai trò:', value: (entry) => entry.role_create_emp, missing: '-' },
];

/**
 * The half of the one who decided: the same four facts from the fields without `create`, with
 * `updated_at` as the day of the decision.
 */
const decision: InfoRow<LeadHistoryRecord>[] = [
  { label: 'Người duyệt:', value: (entry) => employeeText(entry.emp_code, entry.name_emp) },
  { label: 'Ngày duyệt:', value: (entry) => timeText(entry.updated_at) },
  { label: 'Liên hệ:', value: (entry) => entry.phone_emp, missing: '-', ...asPhone },
  { label: 'Vai trò:', value: (entry) => entry.role_emp, missing: '-' },
];

export default function HistoryPotentialCustomers({ route }: ScreenProps<'HistoryPotentialCustomers'>) {
  const id = route.params?.id;
  const load = useLoad(getHistoryLeadsByApp, id ? [{ lead_id: id }] : undefined);

  // No `onAdd` is given, so this list has no button: entries are read here, not written.
  return (
    <RecordsOfLead
      title="Lịch sử"
      load={load}
      rows={load.data?.data?.leadHistories}
      renderItem={(entry) => (
        <RecordCard heading={entry.action}>
          <Facts item={entry} rows={request} />
          <Divider />
          <Facts item={entry} rows={decision} />
        </RecordCard>
      )}
    />
  );
}
