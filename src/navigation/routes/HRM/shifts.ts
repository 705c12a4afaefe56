/*
 * Registers three shift routes and declares the params of the details. Their entry is the one pair
 * in the table: it names the required `data`, not the optional `date`.
 */
import type { EmployeeShiftMonth } from '@/api/hr/shifts';
import ApproveShift from '@/screen/HRM/shifts/ApproveShift';
import DangkyCaLV from '@/screen/HRM/shifts/DangkyCaLV';
import ShiftDetails from '@/screen/HRM/shifts/ShiftDetails';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `date` is a day of the month to open on. */
    ShiftDetails: { data: EmployeeShiftMonth; date?: string };
  }
}

export const shifts: Screens = {
  ApproveShift: () => ApproveShift,
  DangkyCaLV: () => DangkyCaLV,
  ShiftDetails: ['data', () => ShiftDetails],
};
