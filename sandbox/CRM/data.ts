/*
 * Builds the sample records of the CRM in memory: leads first, then the accounts that follow from
 * the leads with an account code, then pictures and empty lists for activities. Nearly all values
 * are computed from a running number, so names, stages and amounts come out the same on each run,
 * while times are counted back from the present. createData returns one object whose arrays are
 * shared by reference, and the code that answers requests changes them in place. The small helpers
 * for times, staff and contract papers also serve that later code, so records made at the start
 * and records changed afterwards have the same form.
 */
import dayjs, { type Dayjs } from 'dayjs';

import type { Id } from '../../src/api/client/engine';
import type { AccountRecord } from '../../src/api/crm/companies';
import type {
  LeadEmailRecord,
  LeadHistoryRecord,
  LeadMeetingRecord,
  LeadNoteRecord,
} from '../../src/api/crm/leadActivities';
import type { LeadImageRecord, LeadRecord } from '../../src/api/crm/leads';
import { colleagues, people, type Person } from '../cast';
import { addresses } from './places';

/**
 * The id is narrowed to a number because addLead takes the highest one and adds 1, and the
 * assigned user because isVisible compares it strictly with the asker's id.
 */
export type Lead = LeadRecord & { id: number; assigned_user_id: number; account_code?: string };

export type Account = AccountRecord & {
  assigned_user_id: number;
  /** Per cent of the revenue, for the sales staff and for the customer. */
  sale_comission: number;
  account_comission: number;
  price_type: number;
  account_code_at: string;
  accout_code_update_at?: string;
  /** One entry for each month ("YYYY-MM") with revenue, of the last six. */
  revenues: { month: string; revenue: number; revenue_total: number }[];
};

export type Appointment = LeadMeetingRecord & { parent_id: Id };

/** Those whom leads and accounts are assigned to. */
export const salesStaff = [
  people.salesperson,
  people.demo,
  people.salesManager,
  ...colleagues.filter(({ title }) => title === people.salesperson.title),
];

export const leadSources = ['Nhân viên giới thiệu', 'Tự tìm kiếm', 'Trang web', 'Tổng đài', 'Hội chợ, triển lãm'].map(
  (description, index) => ({ value: index + 1, description }),
);

/** Times are local, without a zone. */
export const stamp = (time: Dayjs = dayjs()) => time.format('YYYY-MM-DD HH:mm:ss');

/**
 * Wraps round at the end of the list: 12 in a list of 11 gives the second item. It expects a whole
 * n from 0 up and a list with at least one item, as an empty one would give undefined in spite of
 * the type.
 */
export const inTurn = <Item>(items: Item[], n: number) => items[n % items.length]!;

export const assignedTo = ({ id, code, name }: Person) => ({ assigned_user_id: id, emp_code: code, name_emp: name });
export const addressedTo = ({ id, name }: Person) => ({ request_user_id: id, request_user: name });

/** The papers that come with a request for a customer code. */
export const contractOf = ({ id, tax_code }: Lead) => ({
  tmp_url: `contracts/hop-dong-${id}.pdf`,
  request_form_data: JSON.stringify({
    mst: tax_code,
    fax: `0283820${id}`,
    website: `kh${id}.example.com`,
    parent_code: '',
  }),
});

/**
 * Lists that are combined have lengths without a common factor, so pairs repeat late: 7 trades
 * with 11 brands give 77 company names, and 9 families with 8 names give 72 people. Changing a
 * length can bring repeats much closer together.
 */
const brands = [
  'An Phú',
  'Minh Long',
  'Hoàng Gia',
  'Tân Việt',
  'Sao Mai',
  'Đại Lộc',
  'Hưng Thịnh',
  'Bảo Ngọc',
  'Kim Sơn',
  'Phương Nam',
  'Thiên Hà',
];
const trades = [
  'TNHH Thời trang',
  'CP Dược phẩm',
  'TNHH Điện máy',
  'TNHH Mỹ phẩm',
  'CP Nông sản',
  'TNHH Nội thất',
  'CP Sách',
];
const families = ['Nguyễn', 'Trần', 'Lê', 'Phạm', 'Huỳnh', 'Võ', 'Đinh', 'Cao', 'Tạ'];
const names = ['Thị Hạnh', 'Minh Khôi', 'Thu Trang', 'Quốc Bảo', 'Ngọc Ánh', 'Gia Hưng', 'Hải Đăng', 'Diệu Linh'];
const streets = ['Nguyễn Trãi', 'Lê Lợi', 'Trần Hưng Đạo', 'Hai Bà Trưng', 'Lý Thường Kiệt'];

/** What a courier has asked a customer. */
const survey = {
  lead_source_description: 'Cửa hàng bán qua mạng, đang tìm đơn vị giao hàng mới.',
  cargo_value: { 2: 'Quần áo, giày dép', 10: 'Đồ thủ công' },
  return_area: { 1: 'Nội tỉnh', 3: 'Miền Bắc' },
  customer_expectations: { 1: 'Giao nhanh', 3: 'Đối soát tiền thu hộ hằng ngày' },
  customer_sending_unit: { 15: 'Nhà xe quen' },
  customer_common_errors: { 16: 'Giao chậm', 18: 'Hàng móp méo' },
  customer_favorite_services: { 25: 'Chuyển phát nhanh' },
  customer_expected_revenue: { 32: 'Từ 10 đến 30 triệu' },
};

/** The leads take these in turn. "IsSync" stands for one that has been approved. */
const stages = [
  'New',
  'In Process',
  'Waiting',
  'IsSync',
  'Reject',
  'CustomerReject',
  'Converted',
  'Transaction',
  'New',
  'Draf',
  'Transaction',
];

function lead(n: number): Lead {
  // The place in the list of 11 stages gives the stage, and the round counts how often the list
  // has been gone through. For n = 24 that is stage 2, "Waiting", in round 2.
  const stage = inTurn(stages, n);
  const round = Math.floor(n / stages.length);
  // Drafts always count as referred; the other conditions spread referrals over further stages,
  // with a few early leads picked by number.
  const isReferred = stage === 'Draf' || n % 7 === 1 || n % stages.length === 8 || [3, 4, 7].includes(n);
  // The first source is kept for referred leads. The others go round the remaining four: n = 5
  // gives index 1 + 1, the third source.
  const source = leadSources[isReferred ? 0 : 1 + (n % 4)]!;
  const referrer = inTurn([people.demo, people.courier], round);
  // Each lead was changed 7 hours before the one with the next lower number, so n = 0 lies 1 hour
  // back and n = 10 lies 71.
  const changed = dayjs().subtract(1 + n * 7, 'hour');
  const isSigned = stage === 'Converted' || stage === 'Transaction';

  // "IsSync" is stored as "Waiting", and the url added further down is what lets stageOf tell the
  // two apart. Signed leads are created 70 days earlier for each round, which gives their accounts
  // revenue histories of different lengths. The first three rounds, 33 leads, all go to the first
  // of the sales staff, who thus has plenty to show.
  const record: Lead = {
    id: 501 + n,
    status: stage === 'IsSync' ? 'Waiting' : stage,
    lead_type: 3 - (n % 3),
    lead_source: source.value,
    lead_source_name: source.description,
    last_name: `${inTurn(families, n)} ${inTurn(names, n)}`,
    phone_mobile: `091${2_345_000 + n * 1_237}`,
    account_name: `Công ty ${inTurn(trades, n)} ${inTurn(brands, n)}`,
    email_address: `lienhe@kh${501 + n}.example.com`,
    tax_code: `031${4_500_000 + n * 911}`,
    description: n % 4 === 3 ? '' : `Gửi khoảng ${20 + n * 5} đơn mỗi ngày, cần lấy hàng tại kho trước 17 giờ.`,
    opportunity_amount: `${(12 + ((n * 7) % 60)) * 1_000_000}.00`,
    primary_address_street: `${12 + n * 3} ${inTurn(streets, n)}`,
    ...inTurn(addresses, n),
    ...assignedTo(salesStaff[round < 3 ? 0 : (n + round) % salesStaff.length]!),
    created_at: stamp(changed.subtract(isSigned ? round * 70 : n % 9, 'day')),
    updated_at: stamp(changed),
    ...(isReferred && {
      utm_source: 'APP_ORVI',
      utm_source_user: referrer.code,
      utm_source_username: referrer.name,
      ...survey,
    }),
  };
  // New, contacted, draft and customer-refused leads end here, without contract papers, approver
  // or account code.
  if (!isSigned && !['Waiting', 'IsSync', 'Reject'].includes(stage)) return record;

  // Later spreads win over earlier ones. The refused lead of round 1 depends on it: its -1 and
  // empty name must replace the person set by addressedTo. Among waiting leads, rounds 2 and 3
  // also point to an account, 303 with deleted 0 and 304 with deleted 1.
  return {
    ...record,
    ...contractOf(record),
    ...addressedTo(inTurn([people.demo, people.contractApprover], round)),
    list_old_url: JSON.stringify([{ 'Hợp đồng bản nháp': `contracts/nhap-${record.id}.pdf` }]),
    ...((isSigned || stage === 'IsSync') && { url: `contracts/da-duyet-${record.id}.pdf` }),
    ...(isSigned && { account_code: `KH${20_000 + record.id}` }),
    ...(stage === 'Reject' && round === 1 && { request_user_id: -1, request_user: '' }),
    ...(stage === 'Waiting' && round > 1 && round < 4 && { account_id: 301 + round, deleted: round - 2 }),
  };
}

/**
 * Here n is the position among the leads that have a code, not the number the lead was made from.
 * The first account, 301, therefore comes from lead 507, the seventh lead.
 */
function account(from: Lead, n: number): Account {
  const address = `${from.primary_address_street}, ${from.primary_address_district_name}, ${from.primary_address_city_name}`;
  const signed = from.created_at!;
  // Newest month first. Months before the one of signing are filtered out below, and staff totals
  // read the first entry as the latest. Converted leads get no months, so their accounts have no
  // revenue.
  const months = from.status === 'Transaction' ? [0, 1, 2, 3, 4, 5].map((back) => dayjs().subtract(back, 'month')) : [];
  const { account_code, tax_code, lead_type, email_address, opportunity_amount, lead_source_name } = from;

  return {
    id: 301 + n,
    name: from.account_name,
    deleted: inTurn([0, 0, 0, 2, 0, 5, 0, 4, 0, 6, 0, 1], n),
    lead_id: from.id,
    ...{ account_code, tax_code, lead_type, email_address, opportunity_amount, lead_source_name },
    phone_alternate: from.phone_mobile,
    phone_office: `0283910${from.id}`,
    phone_fax: `0283820${from.id}`,
    website: `kh${from.id}.example.com`,
    assigned_user_id: from.assigned_user_id,
    emp_code: from.emp_code,
    name_emp: from.name_emp,
    created_by: from.name_emp,
    created_at: signed,
    updated_at: from.updated_at,
    s_full_address: address,
    b_full_address: address,
    request_form_url: from.tmp_url,
    list_old_url: from.list_old_url,
    sale_comission: 2 + (n % 3),
    account_comission: n % 3,
    price_type: n % 4 === 2 ? 2 : 1,
    account_code_at: signed,
    accout_code_update_at: n === 5 ? from.updated_at : undefined,
    revenues: months
      .filter((month) => !month.isBefore(signed, 'month'))
      .map((month, back) => {
        // The filter drops months from the old end alone, so back still counts months from the
        // present. For n = 1 and back = 0 this is (18 + 11) * 850,000 = 24,650,000.
        const revenue = (18 + ((n * 11 + back * 7) % 45)) * 850_000;
        return { month: month.format('YYYY-MM'), revenue, revenue_total: revenue };
      }),
  };
}

export function createData() {
  // 88 leads make 8 full rounds, and 3 of the 11 stages carry an account code, which yields 24
  // accounts. Accounts and pictures are derived once, here; addLead adds to neither.
  const leads = Array.from({ length: 88 }, (_, n) => lead(n));
  return {
    salesStaff,
    leads,
    accounts: leads.filter(({ account_code }) => account_code).map(account),
    calls: [] as Appointment[],
    meetings: [] as Appointment[],
    emails: [] as (LeadEmailRecord & { parent_id: Id })[],
    notes: [] as (LeadNoteRecord & { lead_id: Id })[],
    /** The newest first. */
    histories: [] as (LeadHistoryRecord & { lead_id: Id; status?: string })[],
    pictures: leads.flatMap(({ id, tmp_url }): (LeadImageRecord & { object_id: Id })[] =>
      ['ADDRESS_CLIENT', 'ADDRESS_CLIENT', ...(tmp_url ? ['CONTRACT_CLIENT'] : [])].map((object_type, n) => ({
        object_id: id,
        object_type,
        path: `/leads/${id}-${n}.jpg`,
      })),
    ),

    /** A lead that comes in, as from a courier. */
    addLead(fields: Partial<Lead>) {
      // One above the highest id, so the first lead added to fresh data gets 589.
      const id = Math.max(...leads.map((other) => other.id)) + 1;
      // The given fields come last and so replace the defaults, the status "New" and the assigned
      // salesperson included.
      const added: Lead = {
        id,
        status: 'New',
        ...assignedTo(people.salesperson),
        created_at: stamp(),
        updated_at: stamp(),
        ...fields,
      };
      leads.push(added);
      return added;
    },
  };
}

export type CrmData = ReturnType<typeof createData>;
