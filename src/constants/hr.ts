/** What a manager does with requests, as the HR service names it. */
export const HRM_ACTION_CODES = {
  APPROVE_LEAVE: 'approve_leave',
  APPROVE_ALL_LEAVE: 'approve_all_leave',
  REJECT_ALL_LEAVE: 'reject_all_leave',
  REJECT_LEAVE: 'reject_leave',
  APPROVE_OT: 'approve_ot',
  APPROVE_ALL_OT: 'approve_all_ot',
  REJECT_ALL_OT: 'reject_all_ot',
  REJECT_OT: 'reject_ot',
  APPROVE_TIMEKEEPING: 'approve_timekeeping',
  APPROVE_ALL_TIMEKEEPING: 'approve_all_timekeeping',
  REJECT_ALL_TIMEKEEPING: 'reject_all_timekeeping',
  REJECT_TIMEKEEPING: 'reject_timekeeping',
  APPROVE_ALL_SHIFT: 'approve_all_shift',
  REJECT_ALL_SHIFT: 'reject_all_shift',
  APPROVE_SHIFT: 'approve_shift',
  REJECT_SHIFT: 'reject_shift',
};

/** What has become of a request. It is the employee who cancels. */
export const HRM_REQUEST_STATUS = { pending: 'P', approved: 'A', rejected: 'R', cancelled: 'D' } as const;

/** The working day and month, as the timekeeping counts them. */
export const TimeConst = {
  StartTime: '08:00:00',
  EndTime: '17:00:00',
  StartTimeNotSecond: '08:00',
  EndTimeNotSecond: '17:00',
  EndTimeSat: '12:00:00',
  dateworkingofmonth: 24,
  totalTimeWorkingInMonth: 192,
  totalTimeOTInMonth: 30,
  paidTime: 12,
};
