/*
 * Makes up the people of the sandbox: a hand-written set who have parts to play, and generated
 * drivers and colleagues who fill the lists. All pass through `person`, which derives code, email
 * and phone from the id. Nothing is random, so everyone keeps the same details from one run to the
 * next. `personOf` searches them all by code.
 */
import { HRM_ACTION_CODES } from '../../src/constants/hr';

export type Person = {
  /** Their number. Each service has an id of its own for them: see `logins/employee.ts`. */
  id: number;
  /**
   * 'NV' and the id in at least four digits, so 123 gives NV0123.
   */
  code: string;
  name: string;
  title: string;
  email: string;
  phone: string;
  /** Path of their photo. */
  avatar?: string;
  /** Codes of `places.ts`. */
  branch: string;
  postOffice: string;
  /** The code of whom they report to. */
  manager?: string;
  /** What they type to log in, as a key or with the password "demo". */
  login?: string;
  /** What they may do in the couriers' app, in transport, in HRM and in CRM. */
  courierRoles?: { roleID: number; roleName: string }[];
  /**
   * One role here, where the couriers' app takes a list.
   */
  transportRole?: { code: string; name: string };
  hrPermissions?: string[];
  crmRole?: { code: string; name: string };
};

/**
 * Fills in defaults which `more`, spread last, can replace. An explicit `manager: undefined`
 * counts too, and so the director reports to nobody instead of to NV0456. The multiplier shares no
 * factor with 10,000,000, so different ids below that get different derived phones.
 */
const person = (id: number, name: string, title: string, more: Partial<Person> = {}): Person => ({
  id,
  code: `NV${String(id).padStart(4, '0')}`,
  name,
  title,
  email: `${more.login ?? `nv${id}`}@example.com`,
  phone: `090${String((id * 7_654_321) % 10_000_000).padStart(7, '0')}`,
  branch: 'HCM',
  postOffice: 'BCPN',
  manager: 'NV0456',
  ...more,
});

/**
 * Every HRM action there is, so a new code reaches all who hold this list without further change.
 */
const approves = Object.values(HRM_ACTION_CODES);

/** Those who can log in. `demo` may do everything, everywhere. */
export const people = {
  demo: person(123, 'Nguyễn Văn Demo', 'Nhân viên giao nhận', {
    login: 'demo',
    phone: '0901234567',
    courierRoles: [
      { roleID: 1000025, roleName: 'Trưởng phòng Vận hành' },
      { roleID: 1000091, roleName: 'Giám đốc Nhân sự' },
      { roleID: 1000154, roleName: 'QA - QC' },
    ],
    transportRole: { code: 'A', name: 'Quản trị' },
    hrPermissions: approves,
    crmRole: { code: 'GDM', name: 'Quản trị' },
  }),

  manager: person(456, 'Trần Quốc Toàn', 'Trưởng phòng Vận hành', {
    login: 'quanly',
    avatar: 'uploads/avatar/default.png',
    manager: 'NV0789',
    courierRoles: [{ roleID: 1000025, roleName: 'Trưởng phòng Vận hành' }],
    hrPermissions: approves,
  }),

  director: person(789, 'Lê Thị Hồng Nhung', 'Giám đốc chi nhánh', {
    login: 'giamdoc',
    manager: undefined,
    hrPermissions: approves,
  }),

  courier: person(124, 'Phạm Minh Tuấn', 'Nhân viên giao nhận', { login: 'buuta' }),

  expressCourier: person(125, 'Võ Thanh Sơn', 'Nhân viên giao nhận hỏa tốc'),

  dispatcher: person(131, 'Đặng Thu Hà', 'Điều độ', {
    login: 'dieudo',
    courierRoles: [{ roleID: 1000024, roleName: 'Điều độ' }],
  }),

  storekeeper: person(141, 'Bùi Văn Khoa', 'Nhân viên kho', {
    login: 'kho',
    transportRole: { code: 'R005', name: 'Kho báo tải' },
  }),

  driver: person(151, 'Huỳnh Tấn Tài', 'Tài xế', { login: 'taixe', transportRole: { code: 'R002', name: 'Tài xế' } }),

  fleetManager: person(152, 'Ngô Đức Thắng', 'Quản lý đội xe', {
    login: 'doixe',
    transportRole: { code: 'R001', name: 'Quản lý đội xe' },
  }),

  coordinator: person(153, 'Dương Hải Yến', 'Điều phối vận tải', {
    login: 'dieuphoi',
    transportRole: { code: 'R004', name: 'Điều phối' },
  }),

  salesperson: person(161, 'Đỗ Ngọc Lan', 'Nhân viên kinh doanh', {
    login: 'kinhdoanh',
    manager: 'NV0162',
    crmRole: { code: 'Sales', name: 'Nhân viên kinh doanh' },
  }),

  salesManager: person(162, 'Lâm Chí Thành', 'Trưởng phòng kinh doanh', {
    login: 'truongkinhdoanh',
    avatar: 'uploads/avatar/default.png',
    manager: 'NV0163',
    crmRole: { code: 'TPKD', name: 'Trưởng phòng kinh doanh' },
  }),

  contractApprover: person(163, 'Phan Thanh Tâm', 'Giám đốc chi nhánh', {
    login: 'duyethopdong',
    manager: 'NV0789',
    crmRole: { code: 'GDCN', name: 'Giám đốc chi nhánh' },
  }),

  accountant: person(171, 'Trịnh Kim Oanh', 'Kế toán', { login: 'ketoan' }),

  hrOfficer: person(181, 'Mai Phương Thảo', 'Chuyên viên nhân sự', { login: 'nhansu' }),
};

/**
 * The name lists are read by remainder of the id, so adding or removing an entry renames nearly
 * all generated people.
 */
const familyNames = ['Nguyễn', 'Trần', 'Lê', 'Phạm', 'Hoàng', 'Phan', 'Vũ', 'Đặng', 'Bùi', 'Hồ', 'Lý'];
const givenNames = ['Văn Hùng', 'Quang Huy', 'Đình Phúc', 'Hữu Nghĩa', 'Công Danh', 'Xuân Trường', 'Anh Dũng'];
const womensNames = ['Thị Mai', 'Bích Ngọc', 'Thùy Linh', 'Khánh Vy', 'Mỹ Duyên'];
const titles = ['Nhân viên giao nhận', 'Nhân viên kho', 'Nhân viên kinh doanh', 'Chăm sóc khách hàng', 'Kế toán'];
/**
 * HCM stands twice and gets a third of the people. A code added here needs its area in
 * `plateAreas` of `vehicles.ts`, or plates begin with "undefined".
 */
const branchCodes = ['HCM', 'HNI', 'HCM', 'DNG', 'CTO', 'BDG'];

/**
 * For id 1002 the remainders are 0 for the branch and 1 for both names, hence 'HCM' and the office
 * 'BCHCM'. Such an office exists for every branch.
 */
function extra(id: number, title: string, given: string[]) {
  const branch = branchCodes[id % branchCodes.length]!;
  const name = `${familyNames[id % familyNames.length]} ${given[id % given.length]}`;
  return person(id, name, title, { branch, postOffice: `BC${branch}` });
}

/**
 * The driver who can log in must stay first, as vehicles are dealt out in this order and tickets
 * use `vehicles[0]`. That driver is in `people` too, which is why `staff` goes through a Set.
 */
export const drivers = [people.driver, ...Array.from({ length: 59 }, (_, n) => extra(1002 + n, 'Tài xế', givenNames))];

/**
 * Ids run from 2001 to 2040, and the five titles take turns, eight people each.
 */
export const colleagues = Array.from({ length: 40 }, (_, n) =>
  extra(2001 + n, titles[n % titles.length]!, [...givenNames, ...womensNames]),
);

/** Everybody who works for the company. */
export const staff = [...new Set([...Object.values(people), ...colleagues, ...drivers])];

/**
 * Forgives blanks and lower case, so ' nv0123 ' is found. A missing or unknown code gives
 * undefined.
 */
export const personOf = (code?: string) => staff.find((one) => one.code === code?.trim().toUpperCase());
