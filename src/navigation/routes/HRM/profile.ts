/*
 * Registers four HRM profile routes, of which only the seniority details have params declared
 * here. That entry is a pair naming `data`, the field its params require.
 */
import type { EmpWorkingRecord } from '@/api/hr/employees';
import Salary from '@/screen/HRM/profile/Salary';
import SalaryEvolution from '@/screen/HRM/profile/SalaryEvolution';
import SeniorityDetails from '@/screen/HRM/profile/SeniorityDetails';
import SeniorityIndex from '@/screen/HRM/profile/SeniorityIndex';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The caller passes the whole working record; the type has no form without it.
     */
    SeniorityDetails: { data: EmpWorkingRecord };
  }
}

export const profile: Screens = {
  Salary: () => Salary,
  SalaryEvolution: () => SalaryEvolution,
  SeniorityDetails: ['data', () => SeniorityDetails],
  SeniorityIndex: () => SeniorityIndex,
};
