/*
 * Lists the employees who have working days waiting in a month and decides all those days of the
 * chosen employees at once. The month is the period of useApprovals and feeds the query, the title
 * and the body alike. A press on a card's button puts its entry into shown, which opens
 * AttendanceDays without touching the choice.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { approveWorkingMonth, getWorkingEmpByMonth, type AttendanceMonthEntry } from '@/api/hr/attendance';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { dayText, monthAndYear } from '@/utils/dateTexts';
import { convertH2M } from '@/utils/durations';
import type { Verdict } from '../decisions/DecisionButtons';
import { idList } from '../decisions/idList';
import { ConfirmDecision } from '../decisions/sheets';
import { ApprovalCard, employeeText } from './ApprovalCard';
import { ApprovalScreen } from './ApprovalScreen';
import { AttendanceDays, PaleButton } from './AttendanceDays';
import { useApprovals } from './useApprovals';

/** All working days of a month that still wait, employee by employee. */
export default function DuyetTheoThang() {
  // The entry whose days are open, or undefined when the sheet is closed. It is the entry as it
  // was at the press, so a list that loads again does not swap it under the reader.
  const [shown, setShown] = useState<AttendanceMonthEntry>();
  const approvals = useApprovals({
    load: getWorkingEmpByMonth,
    queryOf: (month) => ({ ...monthAndYear(month), _status: 'P' as const }),
    idOf: ({ id }) => id,
    // One entry stands for several days, so what waits is named day by day: '11,12' gives ['11',
    // '12']. String() lets a lone numeric id pass through split too.
    waitingIn: ({ ids }) => String(ids).split(','),
    nothingChosen: 'Vui lòng chọn ít nhất một nhân viên',
  });

  // Every list keeps the order in which the entries come, since positions must match between them.
  // Only ids can be longer, because it names days: entries with '21' and '11,12' give ids
  // '(21,11,12)' beside employee_ids '(9,7)'.
  const decide = (status: Verdict) =>
    approvals.decide(approveWorkingMonth, (entries) => ({
      status,
      ids: idList(entries.map(({ ids }) => ids)),
      ...monthAndYear(approvals.period),
      employee_ids: idList(entries.map(({ employee_id }) => employee_id)),
      unapproved_date: entries.map(({ unapproved_date }) => unapproved_date),
      late: entries.map(({ late }) => late),
      total_of_hours: entries.map(minutesOf),
    }));

  return (
    <ApprovalScreen
      title={`Duyệt ngày công tháng ${dayText(approvals.period, 'MM/YYYY')}`}
      approvals={approvals}
      empty="Không có dữ liệu cần duyệt trong tháng này"
      isLight
      renderItem={(entry) => (
        <ApprovalCard
          title={employeeText(entry)}
          hasAvatar={false}
          {...approvals.choice(entry)}
          footer={<PaleButton title="Xem chi tiết" style={styles.details} onPress={() => setShown(entry)} />}
        >
          <InfoRows item={entry} rows={rows} />
        </ApprovalCard>
      )}
    >
      {shown && <AttendanceDays entry={shown} onClose={() => setShown(undefined)} />}
      <ConfirmDecision
        {...approvals.sheet('A')}
        title="Bạn có chắc muốn xác nhận nhân viên đã chọn?"
        onConfirm={() => decide('A')}
      />
      <ConfirmDecision
        {...approvals.sheet('R')}
        verdict="R"
        title="Bạn có chắc muốn từ chối nhân viên đã chọn?"
        onConfirm={() => decide('R')}
      />
    </ApprovalScreen>
  );
}

/**
 * Adds up the minutes of an entry's days: '08:00', '07:45' and a day without hours give 480 + 465
 * + 0 = 945. An entry without data_children gives null, while an empty list gives 0.
 */
const minutesOf = ({ data_children }: AttendanceMonthEntry) =>
  data_children?.reduce((sum, day) => sum + convertH2M(day.total_of_hours), 0) ?? null;

const styles = StyleSheet.create({
  details: { alignSelf: 'flex-end', marginRight: 12, marginBottom: 12 },
  value: { fontWeight: '700' },
});

/**
 * Reads styles.value as the module loads, so it must stay below styles. The component can stand
 * above both because it reads them only when it renders.
 */
const rows: InfoRow<AttendanceMonthEntry>[] = [
  {
    label: 'Số ngày công chờ duyệt:',
    // A missing count reads '0 ngày'.
    value: ({ unapproved_date = 0 }) => `${unapproved_date} ngày`,
    style: styles.value,
  },
  { label: 'Số ngày trễ:', value: ({ late = 0 }) => `${late} ngày`, style: styles.value },
  {
    label: 'Check in gần đây:',
    value: ({ lastCheckin }) => dayText(lastCheckin, 'DD/MM/YYYY HH:mm'),
    missing: 'Chưa có',
    style: styles.value,
  },
];
