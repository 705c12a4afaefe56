import type { CrmLogin, DriverLogin, HrmLogin, KeyLoginReply, TicketLogin } from '../../src/api/logins';
import { FEATURES } from '../../src/constants/fleet';

const name = 'Nguyễn Văn Demo';
const code = 'NV0123';
const email = 'demo@example.com';
const phone = '0901234567';

/** The one employee who is logged in everywhere, as each service tells of them. They may do everything. */
export const employee = {
  key: {
    data: {
      partnerID: code,
      partnerValue: 1000123,
      PartnerName: name,
      PostCode: 'BCPN',
      OrgCode: 'HCM - Chi nhánh TP. Hồ Chí Minh',
      ErpUserID: 2000123,
    },
    datarole: [
      { roleID: 1000025, roleName: 'Trưởng phòng Vận hành', partnerName: name },
      { roleID: 1000091, roleName: 'Giám đốc Nhân sự', partnerName: name },
      { roleID: 1000154, roleName: 'QA - QC', partnerName: name },
    ],
  } satisfies KeyLoginReply,

  Driver: {
    token: 'driver-session',
    uuid: 'driver-uuid',
    features: Object.values(FEATURES).map(({ function_code }) => function_code),
    menu: [],
    email,
    phone,
    fullName: name,
    userCode: code,
    userId: 51,
    userTypeId: 1,
    roleId: 1,
    roleName: 'Quản trị',
    roleCode: 'A',
    orgCode: 'HCM',
    orgName: 'Chi nhánh TP. Hồ Chí Minh',
  } satisfies DriverLogin,

  HRM: {
    token: 'hr-session',
    permission: ['LEAVE_APPROVE', 'OT_APPROVE'],
    approve_info: { code_level_01: 'NV0456', name_level_01: 'Trần Quốc Toàn' },
    emp_info: {
      id: 123,
      uuid: 'hr-uuid',
      emp_code: code,
      full_name: name,
      email,
      phone,
      department_id: 7,
      sub_department_id: 71,
      date_of_entry: '2019-03-04',
      leader_of_direct: 'Trần Quốc Toàn',
      leader_of_direct_id: 456,
      leader_of_direct_code: 'NV0456',
      leader_of_direct_01: 'Lê Thị Mỹ Duyên',
      leader_of_direct_id_01: 789,
      leader_of_direct_code_01: 'NV0789',
    },
  } satisfies HrmLogin,

  CRM: {
    token: 'crm-session',
    uuid: 'crm-uuid',
    menu: [
      {
        funct_name: 'Khách hàng',
        children: [
          { funct_name: 'Khách hàng tiềm năng', mobile_path: 'PotentialCustomers', route: 'potential-customers' },
          { funct_name: 'Khách hàng giới thiệu', mobile_path: 'ReferredCustomers', route: 'referred-customer' },
          { funct_name: 'Công ty', mobile_path: 'Company', route: 'company' },
          { funct_name: 'Khách hàng chưa phát sinh', mobile_path: '', route: 'customers-do-not-generate-revenue' },
        ],
      },
      {
        funct_name: 'Hợp đồng',
        children: [
          { funct_name: 'Hợp đồng chờ duyệt', mobile_path: 'ContractPendings', route: 'contract-pending' },
          { funct_name: 'Hợp đồng bị từ chối', mobile_path: 'ContractRefused', route: 'contract-refused' },
          { funct_name: 'Hợp đồng sắp hết hạn', mobile_path: '', route: 'contract-expire' },
        ],
      },
    ],
    userData: {
      email,
      phone,
      avatar: '',
      role: 1,
      role_name: 'Quản trị',
      role_code: 'GDM',
      user_erp_code: code,
      full_name: name,
      org_id: 1,
      org_name: 'Chi nhánh TP. Hồ Chí Minh',
      user_id: 81,
      user_type: 1,
    },
  } satisfies CrmLogin,

  Ticket: {
    token: 'ticket-session',
    user: { id: 61, position_id: 4, user_erp_code: code, full_name: name, company_id: 1, email },
  } satisfies TicketLogin,
};
