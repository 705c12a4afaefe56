/*
 * Answers the side questions of the ticket screens: organisations, departments, assets, payments,
 * files, and the decisions on accounts. Most answers are fixed lists wrapped by `listing`. Three
 * touch the shared data: the ERP sync writes to a ticket's log, a decision on an account is
 * stored, and an upload takes the next id.
 */
import { fetchDepartments, fetchListOrgs, fetchListPostOffice } from '../../src/api/common/organisations';
import { fetchSubDepartement } from '../../src/api/hr/departments';
import {
  getAssetInventoryShopping,
  getLiquidationAgreement,
  getPaymentShopping,
  getTMSAsset,
  sysnERP,
  updateUserAPI,
} from '../../src/api/tickets/ticketDetails';
import { uploadFileTicket } from '../../src/api/tickets/ticketUploads';
import { branches, people, postOffices, vehicles } from '../cast';
import type { Answers } from '../frame';
import type { TicketData } from '.';
import { daysAgo } from './notes';
import { log, ticketOf } from './tickets';

const listing = <Row>(data: Row[]) => ({ success: true, data });
/**
 * Branches and post offices go out as value and name, with their code as the value. That value
 * comes back as `org_value` when the post offices of a branch are asked for.
 */
const named = (places: { code: string; name: string }[]) =>
  listing(places.map(({ code, name }) => ({ value: code, name })));
/**
 * Takes a map from code to name; the choices appear in the order in which they are written.
 */
const units = (names: Record<string, string>) =>
  listing(Object.entries(names).map(([value, name]) => ({ value, name })));

/** What the screens around a ticket ask for. */
export function answerDetails({ answer }: Answers, data: TicketData) {
  answer(fetchListOrgs, () => named(branches));
  answer(fetchListPostOffice, ({ org_value }) => named(postOffices.filter(({ branch }) => branch === org_value)));
  answer(fetchDepartments, () => units({ VH: 'Phòng Vận hành', KD: 'Phòng Kinh doanh', KT: 'Phòng Kế toán' }));
  answer(fetchSubDepartement, () => units({ GN: 'Bộ phận Giao nhận', KHO: 'Bộ phận Kho' }));
  answer(getTMSAsset, () => listing(vehicles.map(({ id, plate }) => ({ id, value: plate }))));

  const name = 'Máy quét mã vạch cầm tay';
  // Two payments: 1005 from two days ago with 3 remaining, and 1006 from one day ago with nothing
  // remaining.
  answer(getPaymentShopping, () =>
    listing(
      [3, 0].map((remain_amount, n) => ({
        payment_id: 1005 + n,
        shopping_name: name,
        content: `Thanh toán đợt ${n + 1}`,
        remain_amount,
        created_at: daysAgo(2 - n),
      })),
    ),
  );
  // Each step is a tenth of a day later than the one before, so the three run from oldest to
  // newest: 1, 0.9 and 0.8 days ago.
  answer(getAssetInventoryShopping, () =>
    listing(
      ['Nhập kho', 'Nhập kho', 'Bàn giao'].map((action, n) => ({
        product_code: `TS00${412 + n}`,
        name,
        employee_id: people.storekeeper.code,
        employee_name: people.storekeeper.name,
        action,
        created_at: daysAgo(1 - n / 10),
      })),
    ),
  );

  answer(getLiquidationAgreement, ({ type, value }) => ({ url: `https://example.com/kndb/${value}-${type}.pdf` }));

  answer(sysnERP, (_, id) => {
    const ticket = ticketOf(data, id);
    // An unknown id logs nothing and is answered with `success: false`.
    if (ticket) log(ticket, 'đã đồng bộ ERP');
    return { success: !!ticket };
  });

  answer(updateUserAPI, (account) => {
    // Decisions are appended and never merged, so two on the same account are both kept, in order
    // of arrival.
    data.accountDecisions.push(account);
    return { success: true };
  });

  // The file itself is not kept; only a path is made up. The shared counter gives each upload a
  // name of its own, such as 20001.jpg when it is the first thing added.
  answer(uploadFileTicket, ({ object_type }) => ({
    statusCode: 201,
    data: { data: `${object_type}/${data.nextId()}.jpg` },
  }));
}
