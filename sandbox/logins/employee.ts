/*
 * Turns one person of the cast into the replies that five logins give: the courier key, driver,
 * HRM, CRM and ticket. The login handlers pick the one part that was asked for, while the sessions
 * take all five at once to fill a phone's storage. As everything is derived from the same person,
 * the names, codes and tokens agree between the services. Nothing is stored here: each call builds
 * its replies anew, apart from the CRM menu, which they share.
 */
import type { CrmLogin, DriverLogin, HrmLogin, KeyLoginReply, TicketLogin } from '../../src/api/common/logins';
import { FEATURES } from '../../src/constants/fleet';
import { branchOf, people, personOf, type Person } from '../cast';
import { positionOf } from '../Ticket/approvers';

/**
 * The same array goes into the CRM reply whatever the person's crmRole, so roles differ there in
 * role_name and role_code alone.
 */
const crmMenu = [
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
      { funct_name: 'Kiểm soát nhân viên', mobile_path: 'DetailsControlCRM', route: 'employee' },
    ],
  },
];

/** What each service tells of somebody who logs in. Their id is the same in all but the ERP. */
export function accountsOf(person: Person) {
  // The ERP numbers are offsets of the id: 7 becomes partnerValue 1000007 and ErpUserID 2000007.
  // Roles may be absent: without courierRoles the key reply has an undefined datarole, and without
  // a transportRole the userTypeId is 2.
  const { id, code, name, email, phone, transportRole, crmRole } = person;
  // Read below without a check, so each person needs a branch that branchOf can find.
  const branch = branchOf(person.branch);
  const manager = personOf(person.manager);
  // Two steps up from the person. Either step may find nobody; the leader fields are then
  // undefined, and JSON drops them.
  const director = personOf(manager?.manager);

  return {
    key: {
      data: {
        partnerID: code,
        partnerValue: 1_000_000 + id,
        PartnerName: name,
        PostCode: person.postOffice,
        OrgCode: `${branch.areacode} - ${branch.name}`,
        ErpUserID: 2_000_000 + id,
      },
      datarole: person.courierRoles?.map((role) => ({ ...role, partnerName: name })),
    } satisfies KeyLoginReply,

    Driver: {
      token: `driver-session-${code}`,
      uuid: 'driver-uuid',
      features: Object.values(FEATURES).map(({ function_code }) => function_code),
      menu: [],
      email,
      phone,
      fullName: name,
      userCode: code,
      userId: id,
      userTypeId: transportRole?.code === 'R002' ? 1 : 2, // 1 is a driver's account
      roleId: 1,
      roleName: transportRole?.name,
      roleCode: transportRole?.code,
      orgCode: branch.code,
      orgName: branch.name,
    } satisfies DriverLogin,

    HRM: {
      token: `hr-session-${code}`,
      permission: person.hrPermissions ?? [],
      approve_info: { code_level_01: manager?.code, name_level_01: manager?.name },
      emp_info: {
        id,
        uuid: 'hr-uuid',
        emp_code: code,
        full_name: name,
        email,
        phone,
        department_id: 7,
        sub_department_id: 71,
        date_of_entry: '2019-03-04',
        leader_of_direct: manager?.name,
        leader_of_direct_id: manager?.id,
        leader_of_direct_code: manager?.code,
        leader_of_direct_01: director?.name,
        leader_of_direct_id_01: director?.id,
        leader_of_direct_code_01: director?.code,
      },
    } satisfies HrmLogin,

    CRM: {
      token: `crm-session-${code}`,
      uuid: 'crm-uuid',
      menu: crmMenu,
      userData: {
        email,
        phone,
        avatar: '',
        role: 1,
        role_name: crmRole?.name,
        role_code: crmRole?.code,
        user_erp_code: code,
        full_name: name,
        org_id: branch.id,
        org_name: branch.name,
        user_id: id,
        user_type: 1,
      },
    } satisfies CrmLogin,

    Ticket: {
      token: `ticket-session-${code}`,
      user: { id, position_id: positionOf(person), user_erp_code: code, full_name: name, company_id: 1, email },
    } satisfies TicketLogin,
  };
}

/**
 * Built as the module loads, so it has to stand below crmMenu, which accountsOf reads: above it,
 * the call would throw.
 */
export const employee = accountsOf(people.demo);
