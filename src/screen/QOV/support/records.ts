import dayjs from 'dayjs';

import { GetCSTicketData, UpdateKVBillPartnerRespond } from '@/api/courier/incidents';
import { createTicketCs, getTicketsListCs } from '@/api/tickets/supportRequests';
import { recordKind } from '@/components/data/records/kinds';
import { dayText, nowDate } from '@/utils/dateTexts';
import { dayEnd, dayStart } from '@/utils/days';

/** A moment as the service reads it. */
export const slashed = (moment: string) => dayText(moment, 'YYYY/MM/DD HH:mm:ss');

export const newRequest = recordKind(
  { name: 'supportRequest', subApp: 'QOV', make: createTicketCs },
  async ({ assigner_code: user_code }) => {
    const [from_date, to_date] = [dayStart(dayjs().subtract(30, 'day')), dayEnd(dayjs())].map(slashed) as [
      string,
      string,
    ];
    return (await getTicketsListCs({ user_code, from_date, to_date })).data;
  },
  {
    newBy: 'list',
    shown: ({ title, priority, due_date_at, assignee_code }) => ({ title, priority, due_date_at, assignee_code }),
    tell: ({ title = '' }) => title,
  },
);

/** An incident moves on with its answer, and never back. Who completes it doubts no more that it was taken up. */
export const incidentAnswer = recordKind(
  {
    name: 'incidentAnswer',
    subApp: 'QOV',
    make: UpdateKVBillPartnerRespond,
    about: ({ TicketId, bill, RespondStatus }) => [TicketId, bill, RespondStatus],
    stamps: ['responddate'],
  },
  async ({ OpsUpCode: empCode, RespondStatus: ttxuly }) => {
    const fromDate = dayjs().subtract(1, 'year').format('YYYY-MM-DD'); // however old it is
    return (await GetCSTicketData({ fromDate, toDate: nowDate(), empCode, ttxuly })).data;
  },
  {
    newBy: 'content',
    shown: ({ bill, ticket_id, loaisuco, ttxuly, note }) => ({
      bill,
      TicketId: ticket_id,
      Type: loaisuco,
      RespondStatus: ttxuly,
      note: note?.find(({ log }) => log === ttxuly)?.note,
    }),
    keyOf: ({ ticket_id }) => ticket_id,
    tell: ({ bill }) => bill,
  },
);
