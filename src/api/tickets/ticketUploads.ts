import type { FilePart } from '../client/form';
import { having, saying, statusCode, success, when } from '../client/rules';
import { bareCourier, openTickets, tickets } from '../client/services';

type Picture = { object: 'tickets'; object_type: string; object_id: string; img_base64: string };

/** Stores a picture of a comment, also for those without a login there. */
export const uploadFileTicket = tickets<[form: Picture], { data: { data: string } }>(
  'POST v1/cdn/upload-base64',
  having(statusCode('201'), 'data', { data: 'tickets/1.jpg' }),
  { credential: 'ticketOrUpload', ends: 'Ticket', asForm: true },
);

/** Stores a picture of a support request or a resignation. Its path lies two levels down. */
export const uploadImageTicketCs = bareCourier<[form: Picture], { data: { data: { data: string } } }>(
  'uploadImageTicketCs',
  when(
    { success: true, data: { statusCode: 201, data: { data: 'tickets/1.jpg' } } },
    ({ success: isStored, data }) =>
      isStored === true || String((data as { statusCode?: unknown } | undefined)?.statusCode) === '201',
    'message',
  ),
  { asForm: true },
);

export const uploadFile = tickets<[form: { files: FilePart }], { data: { data: string } }>(
  'POST v1/cdn/upload-file',
  having(statusCode('201'), 'data', { data: 'tickets/1.pdf' }),
  { asForm: true },
);

/** Stores the document of a leave or overtime request, and answers with its path. Nobody is logged in there. */
export const uploadFileTicketCs = openTickets<
  [form: { files: FilePart; object: 'hrm'; fileName: string; object_type: string; object_id: string }],
  { data: string }
>('POST v1/hooks/upload-files', saying(having(success, 'data', 'hrm/1.pdf'), 'File không hợp lệ'), {
  credential: 'baseTokenAMSUpload',
  asForm: true,
  timeout: 3 * 60_000,
});
