/*
 * Lists the calls or the meetings of a lead with one shared component, which reads the differences
 * from a `Kind`. Pressing a card fetches the list again and opens the form with the fresh row, and
 * the add button opens the same form without data.
 */
import type { Id } from '@/api/client/engine';
import { useLoad } from '@/components/data/useLoad';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import type { InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { Paragraph } from '../shared/Block';
import { Facts } from '../shared/Facts';
import { dateText } from '../shared/texts';
import { calls, meetings, type Appointment, type Kind } from './kinds';
import { Divider, RecordCard, RecordsOfLead } from './RecordsOfLead';

/**
 * The params may be missing, in which case `Appointments` gets no id.
 */
export const PhonePotentialCustomers = ({ route }: ScreenProps<'PhonePotentialCustomers'>) => (
  <Appointments kind={calls} id={route.params?.id} />
);

export const MeetPotentialCustomers = ({ route }: ScreenProps<'MeetPotentialCustomers'>) => (
  <Appointments kind={meetings} id={route.params?.id} />
);

const place: InfoRow<Appointment>[] = [{ label: 'Địa điểm:', value: (meeting) => meeting.location, missing: '-' }];

function Appointments({ kind, id }: { kind: Kind; id?: Id }) {
  const load = useLoad(kind.load, id ? [{ type: 'Leads', parentId: id }] : undefined);
  // The two kinds keep their rows under different keys of the reply. The shown list and the
  // refetched one are both read through here.
  const rowsOf = (reply: typeof load.data) => reply?.data?.[kind.listedAs];

  // The fetched rows are matched by id, so the edit form starts from the current values and not
  // from those on the card.
  const [open, isOpening] = useOpenFresh(
    async () => rowsOf(await load.current()),
    (row) => row.id,
    (data) => id && navigate(kind.form, { id, data }),
  );

  // Without a lead there is nothing to attach an appointment to, so no add action is offered.
  return (
    <RecordsOfLead
      title={kind.titles.list}
      load={load}
      rows={rowsOf(load.data)}
      busy={isOpening}
      onAdd={id ? () => navigate(kind.form, { id }) : undefined}
      renderItem={(data) => (
        <RecordCard heading={data.name} marks={data} onPress={() => open(data)}>
          <Paragraph text={data.description} />
          {kind.hasPlace && <Facts item={data} rows={place} />}
          <Divider />
          <RowContent leftValue="Thời gian hẹn:" rightValue={dateText(data.date_start)} />
        </RecordCard>
      )}
    />
  );
}
