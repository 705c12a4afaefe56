/*
 * Answers what a leaver still owes and holds, and closes their accounts one by one. Every closed
 * account is a text key in `data.closedAccounts`, and the status queries look up the same keys, so
 * a closure shows at the next query. The debts and the assets are fixed and do not change with it.
 * The ticket's own status is changed separately, on the ticket in the shared data.
 */
import { getDebtFromERPAPI, type LeaverAccounts } from '../../src/api/courier/staff';
import {
  getCurrentAppAPI,
  getInventoryAssetAPI,
  onChangeStatusIicketAPI,
  onSendMailAPI,
  unActiveAnroidKeyAPI,
  unActiveStatusAppAPI,
  unActiveUserAPI,
} from '../../src/api/tickets/clearances';
import type { Answers } from '../frame';
import type { TicketData } from '.';
import { daysAgo } from './notes';
import { ticketOf } from './tickets';

/** What somebody who leaves still has, and how it is taken from them. */
export function answerClearances({ answer }: Answers, data: TicketData) {
  const isOpen = (account: string) => !data.closedAccounts.has(account);
  // Closing an account twice does no harm, since a set keeps a key once.
  function close(account: string) {
    data.closedAccounts.add(account);
    return { success: true };
  }

  answer(getDebtFromERPAPI, ({ user_id }) => ({
    ReturnCode: '200',
    Data: [
      {
        user_erp: `NV${user_id}`,
        status_erp: isOpen(`${user_id} user`) ? 'Y' : 'N',
        androidkey: `KVR-${user_id}`,
        status_android_key: isOpen(`${user_id} key`) ? 'Y' : 'N',
        tienzephra: 350_000,
        tiencod: 2_000_000,
      },
    ] as [LeaverAccounts],
  }));

  // `Object.entries` gives the app ids as text, "3" and "5". Only the key built from them matters,
  // and it is the same for the number 3 and the text "3".
  answer(getCurrentAppAPI, ({ user_id }) => ({
    success: true,
    data: Object.entries({ 3: 'CRM', 5: 'Ticket' }).map(([app_id, app_name]) => ({
      app_id,
      app_name,
      status: isOpen(`${user_id} app ${app_id}`) ? 'A' : 'D',
      created_at: daysAgo(400),
    })),
  }));

  answer(getInventoryAssetAPI, () => ({
    success: true,
    data: [
      { product_code: 'TS00318', name: 'Máy quét mã vạch cầm tay', total: 1, handover_status: 'A' },
      { product_code: 'TS00322', name: 'Áo đồng phục', total: 3, handover_status: 'P' },
    ],
  }));

  // The keys of these three answers must match, letter for letter, those asked of `isOpen` above;
  // otherwise an account would go on showing as active. User 2019 and app 3 give "2019 app 3".
  answer(unActiveUserAPI, (_, id) => close(`${id} user`));
  answer(unActiveAnroidKeyAPI, (_, id) => close(`${id} key`));
  answer(unActiveStatusAppAPI, ({ app_id }, id) => close(`${id} app ${app_id}`));
  answer(onSendMailAPI, () => ({ success: true }));

  answer(onChangeStatusIicketAPI, ({ id, status_id }) => {
    const ticket = ticketOf(data, id);
    if (!ticket) return { success: false, message: 'Không tìm thấy đề nghị' };
    // A request for status 2 is stored as 5, and any other status as it was sent. The ticket is
    // changed in place, so the ticket lists see it too.
    ticket.status_id = status_id === 2 ? 5 : status_id; // nobody is left to approve
    return { success: true, data: { id } };
  });
}
