/*
 * Shows one e-mail of a lead: title and addresses, then the time it was sent with its text, then
 * its attachments. The whole record comes in the route's parameters, so nothing is loaded here.
 * The attachments keep their own list in state, from which a press opens a picture in the viewer
 * or hands a file to `openFile`.
 */
import { useState } from 'react';

import type { EmailAttachment, LeadEmailRecord } from '@/api/crm/leadActivities';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { AttachmentRow } from '@/components/rows/Attachment';
import type { InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import type { ScreenProps } from '@/navigation/params';
import { parseList } from '@/utils/json';
import { storedFile } from '@/utils/storedFile';
import { textOf } from '@/utils/texts';
import { Block } from '../shared/Block';
import { openFile } from '../shared/contractFiles';
import { DetailPage } from '../shared/DetailPage';
import { Facts } from '../shared/Facts';
import { timeText } from '../shared/texts';
import { EmailBody } from './EmailBody';

const addresses: InfoRow<LeadEmailRecord>[] = [
  { label: 'Từ:', value: (email) => email.from_addr, missing: '-' },
  { label: 'Đến:', value: (email) => email.to_addrs, missing: '-' },
];

export default function DetailsEmailPotentialCustomers({ route }: ScreenProps<'DetailsEmailPotentialCustomers'>) {
  const email = route.params.data;

  return (
    <DetailPage title="Gửi Email">
      <Block title={email.title_email}>
        <Facts item={email} rows={addresses} />
      </Block>
      <Block>
        <RowContent leftValue="Ngày gửi:" rightValue={timeText(email.date_sent)} />
        <EmailBody text={email.description} />
      </Block>
      <Attachments key={JSON.stringify(email)} files={email.files} />
    </DetailPage>
  );
}

/** The files of an e-mail. Removing one only hides it here: the e-mail keeps it. */
function Attachments({ files }: Pick<LeadEmailRecord, 'files'>) {
  // The files come as an array or as JSON text, and empty entries are dropped:
  // `[{"fileName":"gia.pdf"},null]` leaves one row. The initializer runs once per mount, and the
  // key that the page gives, the e-mail as JSON, mounts this anew for another e-mail, so hidden
  // files of one do not carry over.
  const [shown, setShown] = useState(() =>
    (Array.isArray(files) ? files : parseList<EmailAttachment>(files)).filter(Boolean),
  );
  // The picture that is open in the viewer; undefined means that the viewer is closed.
  const [picture, setPicture] = useState<string>();

  function open({ type, image_url }: EmailAttachment) {
    const path = textOf(image_url);
    // Without a path an image opens nothing, because the viewer is shown for a non-empty address.
    if (type === 'image' && path) setPicture(storedFile(path));
    if (type === 'file') openFile(path);
  }

  return (
    <Block title="File đính kèm">
      {shown.map((file, index) => (
        <AttachmentRow
          key={index}
          name={file.fileName}
          onPress={() => open(file)}
          onRemove={() => setShown(shown.filter((other) => other !== file))}
        />
      ))}
      {!!picture && <PhotoViewer photos={[picture]} onClose={() => setPicture(undefined)} />}
    </Block>
  );
}
