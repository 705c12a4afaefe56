/*
 * Answers the requests about leads: searching, reading, updating, and moving one through contract
 * approval. Each handler works on the shared lead records, and changes pass through one function
 * that also writes the history. Approval isn't a status of its own: a lead stays "Waiting" and
 * gains a url, and stageOf turns that pair into "IsSync" for filters and counts. Who may approve
 * depends on the asker at the time of the call.
 */
import {
  actionLeadById,
  getImageByLeadId,
  getLeadById,
  getLeadsByApp,
  getLeadSourceByCRM,
  updateLeadById,
  type LeadFilter,
} from '../../src/api/crm/leads';
import { parseObject } from '../../src/utils/json';
import { people, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { historyEntry } from './activities';
import { addressedTo, contractOf, leadSources, stamp, type CrmData, type Lead } from './data';
import { fits, has, is, notFound, ok, paged } from './search';

/** The status as filters and counts name it. */
export const stageOf = ({ status, url }: Lead) => (status === 'Waiting' && url ? 'IsSync' : status);

/**
 * Counts by stageOf, so an approved lead falls under IsSync and not under waiting. Drafts appear
 * in the total alone, hence the single counts need not add up to it.
 */
export function countsOf(leads: Lead[]) {
  const count = (...stages: string[]) => leads.filter((lead) => stages.includes(stageOf(lead) ?? '')).length;
  const signed = count('Converted', 'Transaction');
  return {
    count_total: leads.length,
    count_KHTN: count('New', 'In Process', 'Waiting', 'IsSync', 'CustomerReject'),
    count_new: count('New'),
    count_in_Process: count('In Process'),
    count_waiting: count('Waiting'),
    count_waiting_all: count('Waiting', 'IsSync'),
    count_IsSync: count('IsSync'),
    count_reject: count('Reject'),
    count_customerReject: count('CustomerReject'),
    count_converted: signed,
    count_converted_dsb: signed,
  };
}

/** A query names one status, a list, or several in one text. */
function stagesOf(query: LeadFilter & { 'status[]'?: string[] }) {
  // String joins a list with commas, so ["New", "Reject"] and "New, Reject" both end as the same
  // two stages. An empty result means no filter on status.
  const stages = String(query['status[]'] ?? query.status ?? '')
    .split(/\s*,\s*/)
    .filter(Boolean);
  return Number(query.isShowWaiting) ? [...stages, 'IsSync'] : stages;
}

/** Whom a request goes to. The demo user gets their own, and so can walk the whole road alone. */
const approverOf = (person: Person) => (person === people.demo ? people.demo : people.contractApprover);
/**
 * Passing a request on swaps it between two people: from the demo user to the contract approver,
 * and from anyone else to the demo user.
 */
const superiorOf = (person: Person) => (person === people.demo ? people.contractApprover : people.demo);

export function answerLeads({ answer }: Answers, { leads, histories, pictures }: CrmData) {
  const leadOf = (id: unknown) => leads.find((lead) => String(lead.id) === String(id));

  // Changes the record in place, with updated_at set last so that no passed value replaces it. The
  // history entry is made after that, from the changed lead, and put in front because the list is
  // kept newest first.
  function change(lead: Lead, changes: Partial<Lead>, action: string, note?: string) {
    Object.assign(lead, changes, { updated_at: stamp() });
    histories.unshift(historyEntry(lead, action, asker(), note));
    return ok;
  }

  answer(getLeadsByApp, (query) => {
    const stages = stagesOf(query);
    const found = leads.filter(
      (lead) =>
        fits(lead, query) &&
        (!stages.length || stages.includes(stageOf(lead) ?? '')) &&
        has(lead.account_name, query.account_name) &&
        has(lead.last_name, query.last_name) &&
        has(lead.phone_mobile, query.phone) &&
        is(lead.primary_address_city, query.primary_address_city) &&
        is(lead.primary_address_district_id, query.primary_address_district_id) &&
        is(lead.lead_source, query.leadSource) &&
        is(lead.utm_source, query.utm_source),
    );
    const { rows, paging } = paged(found, query);
    return { ...ok, data: { leads: rows, paging } };
  });

  answer(getLeadById, (_, id) => {
    const lead = leadOf(id);
    return lead ? { ...ok, data: { lead } } : notFound;
  });

  // The type only picks the history text, and the two display names are dropped. The parent code
  // lives inside the JSON text of the request form, so it is merged there and the other form
  // fields stay. The id is written back last, so the body cannot renumber the lead.
  answer(updateLeadById, ({ type, parent_code, lead_type_name: _type, leadSource_name: _source, ...fields }, id) => {
    const lead = leadOf(id);
    if (!lead) return notFound;
    if (parent_code !== undefined) {
      fields.request_form_data = JSON.stringify({ ...parseObject(lead.request_form_data), parent_code });
    }
    return change(lead, { ...fields, id: lead.id }, type ? 'Cập nhật thông tin' : 'Chuyển sang đang liên hệ');
  });

  // Acts on the first id of the list alone. Type 3 asks for approval, 4 records the customer's
  // refusal, 1 approves or passes on, and other types refuse the contract.
  answer(actionLeadById, (action) => {
    const lead = leadOf(action.listLeadId[0]);
    if (!lead) return notFound;

    if (action.type === 3) {
      // The url has to be cleared: with an old one left, stageOf would report the new request as
      // already approved. Form data that the lead already has is kept, and with it a parent code
      // entered earlier.
      const request = { ...contractOf(lead), ...addressedTo(approverOf(asker())), status: 'Waiting', url: null };
      return change(
        lead,
        { ...request, request_form_data: lead.request_form_data ?? request.request_form_data },
        'Đề nghị tạo mã',
      );
    }
    if (action.type !== 1) {
      return action.type === 4
        ? change(lead, { status: 'CustomerReject' }, 'Khách hàng từ chối', action.reason)
        : change(lead, { status: 'Reject', url: null, ...addressedTo(asker()) }, 'Từ chối hợp đồng', action.reason);
    }
    // Approval needs a request that is still open and addressed to the asker. Once the url is set,
    // the stage is "IsSync" and a second approval ends here.
    if (stageOf(lead) !== 'Waiting' || lead.request_user_id !== asker().id) {
      return { statusCode: 400, message: 'Hợp đồng này không chờ bạn duyệt' };
    }
    // Passing on changes the addressee and leaves the lead waiting. Approving sets the url and
    // leaves the status untouched.
    return action.isRequestConfirm
      ? change(lead, addressedTo(superiorOf(asker())), 'Yêu cầu duyệt')
      : change(lead, { url: `contracts/da-duyet-${lead.id}.pdf` }, 'Duyệt hợp đồng');
  });

  answer(getImageByLeadId, ({ object_id }) => ({
    ...ok,
    data: pictures.filter((one) => is(one.object_id, object_id)),
  }));
  answer(getLeadSourceByCRM, () => ({ ...ok, data: { leadsource: leadSources } }));
}
