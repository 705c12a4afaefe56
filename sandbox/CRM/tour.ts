/*
 * Lists screens with the parameters to open them with, so that each can be shown with fitting
 * sample data. Parameters that depend on records are functions of the data and are worked out when
 * called, not when the module loads.
 */
import type { Sandbox } from '..';
import type { Tour } from '../tour';

type Data = Sandbox['data'];

/**
 * Takes the first lead whose stored status matches, so in fresh data "In Process" gives 502. At
 * least one match must exist, or reading its id throws.
 */
const lead =
  (status: string) =>
  ({ crm }: Data) => ({ id: crm.leads.find((one) => one.status === status)!.id });
const inContact = lead('In Process');
/**
 * Needs an email in the data. createData starts that list empty, so one must have been added
 * before this runs.
 */
const withEmail = (data: Data) => ({ ...inContact(data), email: data.crm.emails[0]!.to_addrs });

/**
 * The entries for meetings and emails likewise take the first record of their lists, and the one
 * for the survey takes the first lead with a cargo_value.
 */
export const tour: Tour = {
  HomeCRM: {},
  NotiCRM: {},
  ListNVCRM: { params: { title: 'Nhân viên kinh doanh', role_code: 'Sales' } },
  DetailsNVCRM: { params: ({ crm }) => ({ id: crm.salesStaff[0]!.id }) },
  EmployeeCustomersCRM: { params: { title: 'KH có doanh thu', paramsFilter: { type: 1 } } },
  DetailsControlCRM: { params: { title: 'Kiểm soát' } },
  DetailsListNVCRM: { params: { title: 'Trưởng nhóm' } },
  PotentialCustomers: {},
  PotentialCustomersCRM: { params: { status: 'In Process', isNotTime: true } },
  PotentialCustomersDetails: { params: inContact },
  UpdatePotentialCustomers: { params: inContact },
  ThongTinPotentialCustomers: { params: ({ crm }) => ({ data: crm.leads.find((one) => one.cargo_value)! }) },
  PhonePotentialCustomers: { params: inContact },
  UpdateCallPotentialCustomers: { params: inContact },
  MeetPotentialCustomers: { params: inContact },
  UpdateMeetPotentialCustomers: { params: ({ crm }) => ({ id: crm.meetings[0]!.parent_id, data: crm.meetings[0] }) },
  EmailPotentialCustomers: { params: withEmail },
  CreateEmailPotentialCustomers: { params: withEmail },
  DetailsEmailPotentialCustomers: { params: ({ crm }) => ({ data: crm.emails[0]! }) },
  TTKhachHangPotentialCustomers: { params: inContact },
  CreateLeadNotePotentialCustomers: { params: inContact },
  HistoryPotentialCustomers: { params: lead('Reject') },
  ReferredCustomers: {},
  ReferredCustomersDetails: { params: lead('Draf') },
  ContractPendings: {},
  ContractPendingsDetails: { params: lead('Waiting') },
  ContractRefused: {},
  ContractRefusedsDetails: { params: lead('Reject') },
  Company: {},
  CompanysDetails: { params: ({ crm }) => ({ id: crm.accounts[0]!.id }) },
};
