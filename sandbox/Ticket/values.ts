/*
 * Builds the contents of sandbox tickets, with an exported builder for each kind. The builders
 * make their objects anew on each call, so changing one ticket leaves the next as it was. People,
 * branches and vehicles come from the shared cast, and some figures agree across builders, such as
 * the 14,550,000 that a payment asks for and a shopping item records. Payments vary by kind,
 * resignations by the departments that have cleared them, deductions by status and accounts by
 * approval.
 */
import type {
  ClearanceSection,
  PaymentValues,
  ShoppingItemLine,
  TicketValues,
} from '../../src/api/tickets/ticketValues';
import { RESIGNATION_TICKET_ROLE } from '../../src/constants/tickets';
import { branchOf, colleagues, people, postOffices, vehicles, type Person } from '../cast';
import { poster } from '../pictures';
import { daysAgo } from './notes';

// What the tickets of each kind are about.

const { demo, director, accountant, hrOfficer, manager, courier, storekeeper, dispatcher } = people;

/**
 * The two lines differ in shape as well as in content: the second has a `replace_user` and leaves
 * out the optional `qtyRecruitment`, `age_range` and `new_recruit_type`.
 */
export const recruitment = (): TicketValues['recruitment'] => [
  {
    id: 1,
    job_vacancies_name: 'Nhân viên giao nhận',
    job_level_desc: 'Nhân viên',
    job_department_name: 'Phòng Vận hành',
    job_quantity: 5,
    qtyRecruitment: 2,
    job_education_name: 'Trung học phổ thông',
    age_range: '20 - 40',
    city_location_name: 'TP. Hồ Chí Minh',
    job_reason: 1,
    new_recruit_type: 1,
    job_desc: 'Giao và nhận hàng theo tuyến được phân công.\nThu hộ và nộp tiền trong ngày.\nCó xe máy và bằng lái A1.',
  },
  {
    id: 2,
    job_vacancies_name: 'Thủ kho',
    job_level_desc: 'Tổ trưởng',
    job_department_name: 'Phòng Vận hành',
    job_quantity: 1,
    job_education_name: 'Cao đẳng',
    city_location_name: 'Bình Dương',
    job_reason: 2,
    replace_user: storekeeper.name,
    job_desc: 'Quản lý xuất nhập và kiểm kê ca đêm tại kho Sóng Thần.',
  },
];

/**
 * Reduces a person to the fields of a receiver; the quantity is that person's share of the item.
 */
const receiver = ({ code, name }: Person, sp_receiver_quantity: number) => ({
  user_erp_code: code,
  full_name: name,
  sp_receiver_quantity,
});

/**
 * The figures of the first item add up: its receivers take 4 + 2 = 6 pieces, and 6 * 4,850,000 =
 * 29,100,000 is split into two payments of 14,550,000. Change the price or the quantity and the
 * payments must follow. The second item has neither receivers nor payments.
 */
export const shopping = (): ShoppingItemLine[] => [
  {
    id: 1,
    sp_device_name: 'Máy quét mã vạch cầm tay',
    sp_price: 4_850_000,
    sp_quantity: 6,
    sp_slt: 1,
    sp_method: 1,
    sp_receiver_list: [receiver(storekeeper, 4), receiver(dispatcher, 2)],
    sp_device_detail: 'Đọc mã 1D và 2D, kết nối Bluetooth, pin dùng 12 giờ.',
    sp_purpose: 'Thay các máy đã hỏng ở kho Tân Bình.',
    sp_note: 'Cần có trước mùa cao điểm.',
    payment_ticket_id: [
      { ticket_id: 1005, amount: 14_550_000, payment_status: 'Y' },
      { ticket_id: 1006, amount: 14_550_000, payment_status: 'N' },
    ],
  },
  {
    id: 2,
    sp_device_name: 'Xe nâng tay 2,5 tấn',
    sp_price: 3_900_000,
    sp_quantity: 2,
    sp_method: 3,
    sp_device_detail: 'Càng rộng 685 mm, bánh PU.',
    sp_purpose: 'Xếp dỡ hàng nặng.',
    sp_note: 'Giao tại kho Thủ Đức.',
  },
];

/**
 * Puts the kind into each field name, as the values of a payment expect: `prefixed(6, { amount:
 * 3120 })` gives `{ pm_6_amount: 3120 }`.
 */
const prefixed = (kind: number, fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [`pm_${kind}_${name}`, value]));

/** By kind of payment: its name, the fields of its form, and what stands beside them. */
const paymentForms = {
  // The goods are those of `shopping()`, each marked with 1003 as the ticket it comes from. The
  // forms are functions, so goods and dates are made when a payment is built, not when the module
  // loads.
  2: () => [
    'Mua sắm tài sản',
    { handover_report: 'BBBG-0412', post_id: 'BCTB', sub_deparment_code: 'KHO' },
    { pm_list_shopping: shopping().map((asset) => ({ ...asset, ticket_id: 1003, amount_chosen: 2 })) },
  ],
  // `sum` equals the `pm_price` that `payment` sets for every kind.
  6: () => ['Tiền điện', { amount: 3120, unit: 'kWh', sum: 14_550_000 }, { qlc_radio: 1 }],
  // The numbers in `list_mgv_sl` are the suffixes of the fare and amount fields: 3 goes with
  // `fare_3` and `amount_3`, 7 with `fare_7` and `amount_7`. A new pair of fields needs its number
  // in the list.
  17: () => [
    'Vé cầu đường',
    {
      schedule: 'TP. Hồ Chí Minh - Cần Thơ',
      asset: vehicles[0]!.plate,
      fare_3: 120_000,
      amount_3: 8,
      fare_7: 65_000,
      amount_7: 4,
    },
    { list_mgv_sl: [3, 7] },
  ],
  18: () => ['Thuê xe ngoài', { waybill_number: 'KV9990412' }, {}],
  // This form takes the vehicle's id, whereas kind 17 takes its plate.
  21: () => ['Sửa chữa xe', { qlbt: 'BT-0218', asset: vehicles[0]!.id }, {}],
  24: () => [
    'Thuê mặt bằng',
    {
      post_id: 'BCPN',
      sub_deparment_code: 'GN',
      month_number: 3,
      host_name: 'Lý Văn Thành',
      address: '112 Phan Xích Long, Phú Nhuận',
      time: [daysAgo(0), daysAgo(-90)],
    },
    {},
  ],
  // The commission follows from the two figures around it: 3 % of 485,000,000 is 14,550,000, again
  // the `pm_price`. The 1 in `list_kh` is the suffix of these fields.
  26: () => [
    'Hoa hồng khách hàng',
    {
      customer_type_1: 'O',
      service_1: 'Chuyển phát nhanh',
      customer_id_1: 'KH00218',
      customer_name_1: 'Công ty Minh Phát',
      month_1: daysAgo(30),
      revenue_1: 485_000_000,
      commission_1: 14_550_000,
      percentage_1: 3,
    },
    { list_kh: [1] },
  ],
} satisfies Record<number, () => [string, object, object]>;

/**
 * Since `satisfies` keeps the literal keys of `paymentForms`, a kind without a form does not
 * compile. The result is a list of one payment.
 */
export function payment(kind: keyof typeof paymentForms): PaymentValues[] {
  const [pm_type_name, fields, beside] = paymentForms[kind]();
  // Every kind carries this same invoice. It is spread after the form's own fields, so it would
  // win if a name occurred in both.
  const invoice = {
    receipt_number_0: '0004218',
    type_0: 1,
    receipt_code_0: 'K7M2P9',
    tax_id_0: '0312345678',
    transaction_date_0: daysAgo(6),
    receipt_link_0: 'https://example.com/hoa-don/0004218',
  };

  // The form's fields and the invoice get the prefix, while what stands beside them keeps its
  // names. For kind 6 `values` thus holds `pm_6_amount`, `pm_6_receipt_number_0` and a plain
  // `qlc_radio`. Kind 17 also differs outside `values`, in its waybill number and its `pm_method`.
  return [
    {
      pm_type: kind,
      pm_type_name,
      pm_svd: 'KV9990215',
      pm_17_waybill_number: kind === 17 ? 'KV9990412' : undefined,
      pm_price: 14_550_000,
      pm_tax_percent: 8,
      pm_price_approved: 14_550_000,
      pm_method: kind === 17 ? 1 : 2,
      pm_ck_bank_name: 'Ngân hàng Thương mại Sông Hồng',
      pm_ck_stk: '0071000123456',
      pm_ck_name: 'CONG TY TNHH AN KHANG',
      pm_ck_bankbranch_name: 'Chi nhánh Tân Bình',
      pm_purpose: `${pm_type_name}, theo hóa đơn 0004218.`,
      pm_attach: {
        list_files: [{ url: 'thanh-toan/hoa-don-0004218.pdf' }, { url: 'thanh-toan/bien-ban-nghiem-thu.pdf' }],
        list_imgs: ['thanh-toan/chung-tu-1.jpg', 'thanh-toan/chung-tu-2.jpg'],
        values: { ...prefixed(kind, { ...fields, ...invoice }), ...beside, display_hoadon: [1] },
      },
    },
  ];
}

/**
 * Quantities and prices split the same way: 12 sets at 5,400,000 are 450,000 each, so 4 make the
 * 1,800,000 of `priceQty` and 8 the 3,600,000 of `wHPrice`. Keep both sums whole when changing a
 * figure.
 */
export const compensation = (): TicketValues['compensation'] => ({
  ComplaintCaseInfo: [
    {
      status: 'Chờ duyệt đền bù',
      bill: 'KV9990127',
      complaintCaseType: 'Hư hỏng hàng hóa',
      customer_name: 'Cửa hàng Gốm Việt',
      customerPhone: '0912345678',
    },
  ],
  CaseInventoryInfo: [
    {
      itemName: 'Bộ ấm chén men lam',
      quantity: 12,
      inventedQty: 4,
      wHQty: 8,
      toPrice: 5_400_000,
      priceQty: 1_800_000,
      wHPrice: 3_600_000,
    },
    { itemName: 'Lọ hoa 40 cm', quantity: 2, wHQty: 2, toPrice: 1_300_000, wHPrice: 1_300_000 },
  ],
  CaseDocumentInfo: [
    {
      name: 'Cửa hàng Gốm Việt',
      createdDate: daysAgo(9),
      checkDate: daysAgo(5),
      returnDocDate: daysAgo(3),
      contractPay: '100% giá trị khai giá',
      description: 'Khách đồng ý cấn trừ vào cước tháng sau.',
    },
  ],
  CaseFineInfo: [
    {
      fineAmount: 500_000,
      numberOfMount: 3,
      type: 'Trừ lương',
      orgTrx: branchOf('HCM').name,
      bPartnerAssignCode: courier.code,
      description: 'Xếp hàng nặng lên kiện dễ vỡ.',
    },
  ],
});

/**
 * Keyed by the department ids of `RESIGNATION_TICKET_ROLE`. Every id there needs an entry: the
 * lookup asserts that it finds one, and `resignation` reads the person's code without a check.
 */
const clearers: Record<string, Person> = {
  shopping: manager,
  it: demo,
  cs: demo,
  accountant,
  hr: hrOfficer,
  final: director,
};

/**
 * Keyed by section, not by department. A section shows its debt just when its department has
 * cleared it.
 */
const debts: Record<string, ClearanceSection> = {
  accountant_cod: { value: 2_000_000 },
  accountant_advance_payment: { value: '500000', debtType: -1 },
};

/** Every section of a clearance, with its department and the one who clears it. */
export const clearanceSections = Object.values(RESIGNATION_TICKET_ROLE).flatMap(({ id, child }) =>
  [...Object.keys(child), ...(id === 'hr' ? [id] : [])].map((key) => ({ key, department: id, person: clearers[id]! })),
);

/**
 * `cleared` takes department ids, and one id approves all sections of that department. With the
 * default empty list the sections merely name who is to clear them.
 */
export function resignation(leaver: Person, cleared: string[] = []): TicketValues['resignation'] {
  // Makes one pair of key and section for each entry of `clearanceSections`. The 'hr' department
  // has a section under its own id besides those of its children.
  const sections = clearanceSections.map(({ key, department, person }) => {
    const section = { user_erp_code: person.code, assignerValue: `${person.code} - ${person.name}` };
    // Most keys have no debt; spreading the undefined that they give adds nothing.
    return [key, cleared.includes(department) ? { ...section, ...debts[key], isApproved: true } : section] as const;
  });

  // The sections become properties of the single line, next to the leaver's details. They are
  // spread last, so a section named like a field above would replace it.
  return [
    {
      pm_type_name: 'Lý do gia đình',
      pm_value: 'Chuyển về quê sinh sống.',
      user_erp_code: leaver.code,
      full_name: leaver.name,
      org_id: leaver.branch,
      org_name: branchOf(leaver.branch).name,
      pos_id: leaver.postOffice,
      pos_name: postOffices.find(({ code }) => code === leaver.postOffice)?.name,
      department_code: 'VH',
      department_name: 'Phòng Vận hành',
      position_name: leaver.title,
      contract_name: 'Hợp đồng xác định thời hạn',
      partner_parent_code: manager.code,
      partner_parent_name: manager.name,
      ...Object.fromEntries(sections),
    },
  ];
}

/**
 * The status goes into the code as well, so '3' gives BKGT-003, and two deductions of equal status
 * share a code.
 */
export function deduction(ticket_status: string): TicketValues['deduction'] {
  // All variety comes from the remainders of n, so each call gives the same 45 lines, apart from
  // their dates.
  const list_details = Array.from({ length: 45 }, (_, n) => {
    // Fees run from 80,000 to 224,000 in steps of 24,000. All of them divide by 8, so the
    // deductions stay whole.
    const fee = 80_000 + (n % 7) * 24_000;
    // Dividing by 8 is the `discount_rate` of 12.5 %: a fee of 80,000 gives 10,000. The two must
    // change together. Bill numbers go up by 7, so none occurs twice, and every ninth line, from
    // the first on, has 15,000 in `bill_deducted_amt`.
    return {
      bill: `KV${9_980_100 + n * 7}`,
      period: n % 4 === 1 ? 'N' : 'Y',
      dateacct: daysAgo(10 + (n % 20)),
      adjust_reason_code: n % 3 ? 'Giao trễ so với cam kết' : 'Tính sai trọng lượng',
      bill_control_amt: fee,
      bill_totalfee: fee,
      discount_rate: 12.5,
      deduct_amt: fee / 8,
      bill_deducted_amt: n % 9 ? 0 : 15_000,
      shipper_province: 'TP. Hồ Chí Minh',
      receiver_province: n % 2 ? 'Hà Nội' : 'Đà Nẵng',
      note: n % 5 ? '' : 'Khách đã xác nhận qua email.',
    };
  });

  // The total is summed from the lines, so it follows any change to them; as they stand it is
  // 837,000.
  return {
    bill_deduct_code: `BKGT-00${ticket_status}`,
    ticket_status,
    deduct_total_amt: list_details.reduce((sum, line) => sum + line.deduct_amt, 0),
    datetrx: daysAgo(4),
    bill_deduct_note: 'Giảm cước các vận đơn giao trễ trong đợt mưa bão.',
    list_files: [{ url: 'giam-tru-van-don/cong-van-khach-hang.pdf' }],
    list_imgs: [{ url: poster('Xác nhận', '#00428d') }],
    list_details,
  };
}

/**
 * The account that `accounts` adds on approval alone.
 */
const cmsAccount = {
  applicationId: 6,
  applicationName: 'CMS',
  appType: 'CMS',
  groupId: 2,
  groupName: 'Nhân viên',
  roleCMSId: 7,
  roleCMSName: 'Xem báo cáo',
};

/**
 * Spread into every account line once the ticket is approved.
 */
const signature = { approvalCode: demo.code, approvalValue: `${demo.code} - ${demo.name}` };

/**
 * Leaving `isApproved` out differs from passing false: the lines carry the value as it came.
 * Either way there are three accounts without a signature; true gives four with one.
 */
export function accounts(isApproved?: boolean): TicketValues['accounts'] {
  // Index 12 is the colleague with code NV2013, whose title, number 12 % 5 = 2 of `titles`,
  // matches the position in the ERP line below.
  const { code, name, email, phone, branch } = colleagues[12]!;
  const employee = {
    user_erp_code: code,
    full_name: name,
    email,
    phone,
    org_id: branch,
    org_name: branchOf(branch).name,
    blockId: 1,
    blockName: 'Khối Kinh doanh',
    departmentCode: 'KD',
    departmentName: 'Phòng Kinh doanh',
    postId: 'BCPN',
    postName: 'Bưu cục Phú Nhuận',
  };

  // Ids are numbered after the CMS account has been added, so they run from 1 without a gap. A
  // line's own fields come after the employee's and would win over them.
  return [
    {
      applicationId: 1,
      applicationName: 'ERP',
      appType: 'ERP',
      positionId: 12,
      positionName: 'Nhân viên kinh doanh',
      roleId: 21,
      roleName: 'Bán hàng',
      wareHouseId: 201,
      wareHouseName: 'Kho Tân Bình',
      postOfficeId: 101,
      postOfficeValue: 'BCPN',
      postOfficeName: 'Bưu cục Phú Nhuận',
      noteItem: 'Nhận việc vào đầu tuần sau.',
    },
    {
      applicationId: 3,
      applicationName: 'CRM',
      appType: 'CRM',
      posCode: 'NVKD',
      posName: 'Nhân viên kinh doanh',
      isAdminCRM: 0,
      roleCRMId: 3,
      roleCRMName: 'Kinh doanh',
      groupCRMId: 4,
      groupCRMName: 'Nhóm Sài Gòn 1',
    },
    {
      applicationId: 5,
      applicationName: 'Ticket',
      appType: 'TIC',
      groupId: 2,
      groupName: 'Nhân viên',
      roleTicketId: 5,
      roleTicketName: 'Người tạo',
    },
    ...(isApproved ? [cmsAccount] : []),
  ].map((line, n) => ({ id: n + 1, ...employee, ...line, isApproved, ...(isApproved && signature) }));
}
