import type { Id } from '@/api/client/engine';
import type { DriverRecord, ErpEmployee } from '@/api/transport/drivers';
import { phone, required, type Rules } from '@/utils/rules';

/** Who a driver is. The ERP knows it, and nothing of it can be changed here. */
type Person = Record<'full_name' | 'phone' | 'user_code' | 'email' | 'org_code' | 'org_name', string>;

export const fromErp = (employee: ErpEmployee): Person => ({
  full_name: employee.name ?? '',
  phone: employee.phone ?? '',
  user_code: employee.value,
  email: employee.email ?? '',
  org_code: employee.orgValue ?? '',
  org_name: employee.orgName ?? '',
});

export const fromDriver = ({ profile, phone, email }: DriverRecord) =>
  fromErp({
    value: profile?.user_code ?? '',
    name: profile?.full_name,
    phone,
    email,
    orgValue: profile?.org_code,
    orgName: profile?.org_name,
  });

/** A missing e-mail is marked with the rest, but keeps nobody from becoming a driver. */
export const driverRules: Rules<Person & { role_id?: Id }> = {
  user_code: required,
  phone,
  full_name: required,
  org_code: required,
  role_id: required,
};
