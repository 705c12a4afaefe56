/*
 * Lists the e-mails of one lead, with the lead's id and address taken from the route. Adding
 * passes both on, so that the new e-mail's form knows its recipient, and pressing a card passes
 * the whole record to the details, which do not load it again.
 */
import { getEmailLeadsByApp } from '@/api/crm/leadActivities';
import { useLoad } from '@/components/data/useLoad';
import { RowContent } from '@/components/rows/RowContent';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { timeText } from '../shared/texts';
import { EmailBody } from './EmailBody';
import { Divider, RecordCard, RecordsOfLead } from './RecordsOfLead';

export default function EmailPotentialCustomers({ route }: ScreenProps<'EmailPotentialCustomers'>) {
  // The screen may be opened without parameters; then `id` is undefined, there is nothing to ask
  // for and no button to add.
  const { id, email } = route.params ?? {};
  const load = useLoad(getEmailLeadsByApp, id ? [{ type: 'Leads', parentId: id }] : undefined);

  return (
    <RecordsOfLead
      title="Danh sách Email"
      load={load}
      rows={load.data?.data?.emails}
      onAdd={id ? () => navigate('CreateEmailPotentialCustomers', { id, email }) : undefined}
      renderItem={(data) => (
        <RecordCard
          heading={data.title_email}
          marks={data}
          onPress={() => navigate('DetailsEmailPotentialCustomers', { data })}
        >
          <EmailBody text={data.description} />
          <Divider />
          <RowContent leftValue="Ngày gửi:" rightValue={timeText(data.date_sent)} />
        </RecordCard>
      )}
    />
  );
}
