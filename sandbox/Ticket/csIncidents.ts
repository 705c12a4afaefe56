/*
 * Creates incidents for two couriers from one table of cases, lists them by courier, status and
 * date, and records a courier's response. A response changes the incident in the shared array, so
 * it leaves the list of its old status and appears in that of the new one. Notes are kept newest
 * first, both at the start and when one is added.
 */
import { GetCSTicketData, UpdateKVBillPartnerRespond } from '../../src/api/courier/incidents';
import { colleagues, people, personOf } from '../cast';
import type { Answers } from '../frame';
import type { TicketData } from '.';
import { liesIn } from './matching';
import { daysAgo } from './notes';

/**
 * The status belongs to the incident as it stands now. Where an answer is given, it becomes a
 * second note logged under that status, while the complaint is logged as `CS01`.
 */
const cases: [type: string, status: string, complaint: string, answer?: string][] = [
  ['CS01', 'CS01', 'Khách báo chưa có người đến lấy hàng'],
  ['CS05', 'CS01', 'Khách báo bị thu COD cao hơn trên đơn'],
  ['CS02', 'CS05', 'Người nhận chưa nhận được hàng', 'Đang xử lý'],
  ['CS03', 'CS01', 'Người gửi yêu cầu chuyển hoàn'],
  ['CS04', 'CS02', 'Khách phản ánh không được gọi trước', 'Đã gọi xin lỗi và giao lại cho khách'],
  ['CS06', 'CS04', 'Hàng đến kho trễ một ngày', 'Vận đơn không thuộc tuyến của tôi'],
];

/** What customer service has raised against two couriers in the last days. */
export const createCsIncidents = () =>
  [people.demo, people.courier].flatMap((courier, who) =>
    cases.map(([loaisuco, ttxuly, complaint, answer], n) => {
      // Even cases come from colleague 3, odd ones from colleague 8.
      const agent = colleagues[3 + (n % 2) * 5]!;
      // `who` and `n` keep the numbers apart: the third case of the second courier gets ticket
      // 730113 and bill QV88204624. The tens step of the ticket ids leaves room for ten cases per
      // courier. Its answer is dated 1.8 days ago, after the complaint of 2 days ago.
      return {
        empCode: courier.code,
        created_at: daysAgo(n),
        bill: `QV${88_204_510 + who * 100 + n * 7}`,
        ticket_id: 730_101 + who * 10 + n,
        ...{ loaisuco, ttxuly, ttempcode: 1 },
        nguoitao: agent.name,
        chinhanh: 'Hồ Chí Minh',
        sdt: colleagues[20 + n]!.phone,
        note: [
          ...(answer ? [{ ngaytao: daysAgo(n - 0.2), note: answer, log: ttxuly, nv: courier.name }] : []),
          { ngaytao: daysAgo(n), note: complaint, log: 'CS01', nv: agent.name },
        ],
      };
    }),
  );

export function answerCsIncidents({ answer }: Answers, { csIncidents }: TicketData) {
  answer(GetCSTicketData, ({ fromDate, toDate, empCode, ttxuly }) => ({
    success: true,
    data: csIncidents.filter(
      (one) =>
        one.empCode === empCode &&
        one.ttxuly === ttxuly &&
        liesIn({ from_date: fromDate, to_date: toDate }, one.created_at),
    ),
  }));

  answer(UpdateKVBillPartnerRespond, ({ TicketId, RespondStatus, note, OpsUpCode }) => {
    // `TicketId` may come as text, whereas the stored id is a number.
    const incident = csIncidents.find(({ ticket_id }) => ticket_id === Number(TicketId));
    if (!incident) return { ReturnCode: '404', ReturnMessage: 'Không tìm thấy sự cố' };
    incident.ttxuly = RespondStatus;
    // Added in front to keep the newest note first. A code that belongs to nobody leaves the name
    // empty.
    incident.note.unshift({ ngaytao: daysAgo(0), note, log: RespondStatus, nv: personOf(OpsUpCode)?.name ?? '' });
    return { ReturnCode: '200' };
  });
}
