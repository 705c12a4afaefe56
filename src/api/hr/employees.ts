import type { Amount } from '@/utils/numbers';
import { changing, type Id } from '../client/engine';
import { having, saying, success } from '../client/rules';
import { hrRecords, openHr } from '../client/services';
import type { District, Province, Ward } from '../common/places';

export type EmployeeProfile = {
  full_name?: string;
  emp_code?: string;
  date_of_birth?: string;
  identity_card?: string;
  date_of_identity_card?: string;
  place_of_identity_card?: string;
  gender_name?: string;
  phone?: string;
  email?: string;
  address_of_residence?: string;
  ward_of_residence?: string;
  district_of_residence?: string;
  province_of_residence?: string;
  tax_code?: string;
  bank_number?: string;
  bank_account?: string;
  bank_name?: string;
  brank_branch_name?: string;
  number_of_social_insur?: string;
};

export const getEmpinfo = hrRecords<[uuid: string], { data?: EmployeeProfile }>('GET v1/employees/:uuid');

/** `term_of_contract` is the first and the last day, with a comma between them. */
export type EmployeeContract = { contract_type?: string; term_of_contract?: string };

export const getEmpContract = hrRecords<[partnerId: Id], { data?: EmployeeContract }>(
  'GET v1/employees/contract/new-detail/:partnerId',
);

/** A job that an employee has had. */
export type EmpWorkingRecord = {
  position_name?: string;
  department_name?: string;
  sub_department_name?: string;
  company_name?: string;
  org_name?: string;
  post_office_name?: string;
  group_name?: string;
  emp_type_name?: string;
  leader_of_direct?: string;
  date_of_entry?: string;
  date_of_main_entry?: string;
  contract_type_name?: string;
  working_status_name?: string;
};

export const getEmpWorking = hrRecords<[partnerId: Id], { data?: EmpWorkingRecord[] }>(
  'GET v1/employees/info-job/:partnerId',
);

/** `paycheck_app` is a web page as JSON text, and empty when there is no payslip. The month is written YYYY-MM. */
export const getPayCheck = hrRecords<[query: { employee_id: Id; time: string }], { data?: { paycheck_app?: string } }>(
  'GET v1/salary/paycheck',
);

export type SalaryHistoryEntry = { basic_salary?: Amount; effective_wage_from?: string; effective_wage_to?: string };

export const getSalaryHis = hrRecords<[query: { employee_id: Id }], { data?: SalaryHistoryEntry[] }>(
  'GET v1/salary-his',
);

/** An address: the permanent one ends in `_of_residence`, the other one in `_of_temporary`. */
type Address<Kind extends 'residence' | 'temporary'> = Partial<
  Record<`${'province' | 'district' | 'ward'}_of_${Kind}`, string> &
    Record<`${'province' | 'district' | 'ward'}_of_${Kind}_id`, Id> &
    Record<`house_number_${Kind}` | `street_${Kind}` | `address_of_${Kind}`, string>
>;

/** Somebody to call when something has happened. */
type EmergencyContact<Number extends '01' | '02'> = Partial<
  Record<`emergency_${'name' | 'phone' | 'address' | 'related'}_${Number}`, string> &
    Record<`emergency_related_id_${Number}`, Id>
>;

/** The profile that couriers keep up to date themselves. Fields that no screen knows go back as they came. */
export type EmployeeProfileRecord = Address<'residence'> &
  Address<'temporary'> &
  EmergencyContact<'01'> &
  EmergencyContact<'02'> & {
    full_name?: string;
    phone?: string;
    identity_card?: string;
    date_of_identity_card?: string;
    place_of_identity_card?: string;
    date_of_birth?: string;
    date_of_entry?: string;
    /** Points of the credit bureau. */
    cic_point?: Amount;
    /** Paths of the photos. */
    avatar?: string;
    identity_front?: string;
    identity_back?: string;
    vneid_image?: string;
    cic_image?: string;
    /** Only "N" lets the employee change it. */
    is_lock_update?: string;
  };

export const getEmpByCode = openHr<[record: object, empCode: Id], { data: EmployeeProfileRecord }>(
  'getEmpByCode',
  saying(having(success, 'data', { full_name: 'Nguyễn Văn Nam', phone: '0901234567', is_lock_update: 'N' })),
);

export const createHookHRM = changing(
  openHr<
    [EmployeeProfileRecord & { utm_source: 'MOBILE_APP'; first_name: string; last_name: string; is_update: true }],
    { message?: string }
  >('createHookHRM'),
);

export const fetchProvinceHRM = openHr<[], { data?: Province[] }>('fetchProvinceHRM', saying(success));
export const fetchDistrictHRM = openHr<[{ province_id: Id }], { data?: District[] }>(
  'fetchDistrictHRM',
  saying(success),
);
export const fetchWardsHRM = openHr<[{ district_id: Id }], { data?: Ward[] }>('fetchWardsHRM', saying(success));
