/*
 * Maps screen names to the visits paid to them, with the params and the role that a visit needs.
 * Values that hold for more than one request are kept above as constants.
 */
import { people } from '../cast';
import type { Tour } from '../tour';
import { jobsOf } from './employees';

/**
 * `as const` keeps the literal types; the visit that spreads this adds the record under `data`.
 */
const edit = { screen: 'edit', action: 'edit' } as const;
const approve = { screen: 'details', action: 'approve', isDisabled: true } as const;

/**
 * An empty object is a visit without params, and a list holds several visits to one screen. Params
 * given as a function read `hr` when called, not when this module loads, and `at(-1)` yields
 * undefined if the list is empty.
 */
export const tour: Tour = {
  MainTabHRM: [
    { tab: 'HomeHRM' },
    { tab: 'FunctionIndex' },
    { tab: 'CheckinV2' },
    { tab: 'StaticsIndex' },
    { tab: 'ProfileIndex' },
  ],
  LogCheckInV2: {},
  Salary: {},
  SalaryEvolution: {},
  SeniorityIndex: {},
  SeniorityDetails: { params: { data: jobsOf(people.demo)[0]! } },
  ChangePassHRM: {},
  LeaveNotice: [{}, { label: 'approve', params: ({ hr }) => ({ ...approve, data: hr.leaves.at(-1) }) }],
  RegistOT: [{}, { label: 'edit', params: ({ hr }) => ({ ...edit, data: hr.overtime.at(-1) }) }],
  RegistHoliday: {},
  ApproveOff: [{}, { label: 'rejected', params: { tab: 2 } }],
  ApprovedOT: { params: { tab: 1 } },
  ApprovedHoliday: { params: { tab: 1 } },
  SwipeCard: {},
  SwipeCardDetails: { params: ({ hr }) => ({ child: hr.supplements.at(-1) }) },
  SwipeCardAccept: {},
  DangkyCaLV: {},
  SelectEmployee: {},
  SelectDuyet: {},
  DuyetOT: { as: 'manager' },
  DuyetNghiPhep: { as: 'manager' },
  ApproveHolidayEMP: { as: 'manager' },
  ApproveAddTimeKeeping: { as: 'manager' },
  DuyetTheoThang: { as: 'manager' },
  DuyetNgayCong: { as: 'manager' },
  ApproveShift: { as: 'manager' },
  ShiftDetails: { as: 'manager', params: { data: { employee_id: people.demo.id, emp_code: people.demo.code } } },
};
