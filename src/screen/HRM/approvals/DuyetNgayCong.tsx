/*
 * Lists the check-ins of one day that still wait and approves or rejects the chosen ones. The day
 * is the period kept by useApprovals: it goes into the query as check_in, onto the cards as a chip
 * and into the body as the day of the month. Both verdicts are confirmed in a sheet of their own
 * and then share decide.
 */
import { StyleSheet, View } from 'react-native';

import { approveCheckin, getListApproveCheckin } from '@/api/hr/attendance';
import { Tag } from '@/components/rows/Tag';
import { BrandColors, ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { convertH2M } from '@/utils/durations';
import type { Verdict } from '../decisions/DecisionButtons';
import { idList } from '../decisions/idList';
import { ConfirmDecision } from '../decisions/sheets';
import { ApprovalCard, Fact, FactLine } from './ApprovalCard';
import { ApprovalScreen } from './ApprovalScreen';
import { useApprovals } from './useApprovals';

/**
 * Compared exactly, capitals included. An entry with any other wifi, or with none, is labelled as
 * outside the company.
 */
const officeWifi = 'DEV';

/** The check-ins of one day. */
export default function DuyetNgayCong() {
  const approvals = useApprovals({
    load: getListApproveCheckin,
    // Without 'as const' the status would widen to string and lose its literal type.
    queryOf: (check_in) => ({ check_in, status: 'P' as const }),
    // The choice is keyed by the same value that the body later sends as ids.
    idOf: ({ ids }) => ids,
    by: 'day',
    nothingChosen: 'Vui lòng chọn nhân viên cần phê duyệt',
    asksFirst: true,
  });

  // The lists run in parallel, so each is mapped from entries in the same order and none may be
  // filtered. The date is a single element however many entries are chosen. On 9 March, an entry
  // with ids 5, employee 7 and '08:30' gives ids '(5)', date ['09'], employee_ids '(7)' and
  // total_of_hours [510], as 8 × 60 + 30 = 510.
  const decide = (status: Verdict) =>
    approvals.decide(approveCheckin, (entries) => ({
      ids: idList(entries.map(({ ids }) => ids)),
      status,
      date: [dayText(approvals.period, 'DD')],
      employee_ids: idList(entries.map(({ employee_id }) => employee_id)),
      total_of_hours: entries.map(({ total_of_hours }) => convertH2M(total_of_hours)),
      total_of_working: entries.map(({ ontime }) => ontime),
      day_of_late: entries.map(({ lateday }) => lateday),
    }));

  return (
    <ApprovalScreen
      title="Duyệt ngày công"
      approvals={approvals}
      renderItem={(entry) => (
        <ApprovalCard title={[entry.emp_code, entry.emp_name].join(' -  ')} {...approvals.choice(entry)}>
          <View style={styles.chips}>
            <Chip text={dayText(approvals.period)} />
            <Chip text={entry.wifi === officeWifi ? 'Tại công ty' : 'Ngoài công ty'} />
            <Chip text={entry.time_working} />
          </View>
          <FactLine>
            <Time label="Check In:" time={entry.check_in} color={entry.color_checkin} />
            <Time label="Check Out:" time={entry.check_out} color={entry.color_checkout} />
          </FactLine>
        </ApprovalCard>
      )}
    >
      <ConfirmDecision
        {...approvals.sheet('A')}
        title="Bạn có chắc muốn xác nhận phê duyệt?"
        onConfirm={() => decide('A')}
      />
      <ConfirmDecision
        {...approvals.sheet('R')}
        verdict="R"
        title="Bạn có chắc muốn từ chối phê duyệt?"
        onConfirm={() => decide('R')}
      />
    </ApprovalScreen>
  );
}

/**
 * Draws nothing for an empty or missing text, so an entry without time_working leaves no blank
 * chip.
 */
const Chip = ({ text }: { text?: string }) =>
  text ? <Tag value={text} bg={ColorPalette.grayLight} leftTextStyle={styles.chip} /> : null;

/**
 * The || makes an empty time or colour fall back just as a missing one does.
 */
const Time = ({ label, time, color }: { label: string; time?: string; color?: string }) => (
  <Fact label={label} color={color || BrandColors.checkinxanh}>
    {time || 'Chưa có'}
  </Fact>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  chip: { paddingHorizontal: 6, fontSize: 12, fontWeight: '400', color: ColorPalette.black },
});
