/*
 * Puts leave requests before a manager through BatchApprovalList, with a title, facts and a body
 * of their own. The body is built on subjectsOf and not on decisionOf, so a rejection of leave
 * still names its employees.
 */
import { getLeaveMonth, updateLeave } from '@/api/hr/leaves';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { leave } from '../requests/kinds';
import { Fact, FactLine } from './ApprovalCard';
import { BatchApprovalList, subjectsOf } from './BatchApprovalList';

/**
 * The two extra lists of the body hold null where a request has no value, so that each position
 * still belongs to its request: if only the second of two has the replacement NV09,
 * emp_code_replaces is [null, 'NV09']. In the title, filter(Boolean) keeps a missing part of the
 * name from leaving a stray space.
 */
export default function DuyetNghiPhep() {
  return (
    <BatchApprovalList
      title="Duyệt nghỉ phép"
      load={getLeaveMonth}
      reasons={{
        type: 'reject_leave',
        label: 'Chọn lý do từ chối nghỉ phép',
        search: 'Tìm kiếm lý do từ chối nghỉ phép',
        canClear: true,
      }}
      titleOf={({ emp_code = '', first_name, last_name }) =>
        `${emp_code} -${[first_name, last_name].filter(Boolean).join(' ')}`
      }
      facts={leave.facts}
      factsOf={({ start_at, end_at, type_of_leave_name, total_day }) => (
        <>
          <FactLine>
            <Fact label="Từ:">{dayText(start_at)}</Fact>
            <Fact label="Đến:">{dayText(end_at)}</Fact>
          </FactLine>
          <Fact>{type_of_leave_name}</Fact>
          <Fact label="Số ngày nghỉ:">{total_day}</Fact>
        </>
      )}
      open={(data, mode) => navigate('LeaveNotice', { ...mode, data })}
      operation={updateLeave}
      bodyOf={(requests, outcome) => ({
        ...subjectsOf(requests),
        ...outcome,
        emp_code_replaces: requests.map(({ emp_code_replace }) => emp_code_replace ?? null),
        date_of_entry: requests.map(({ date_of_entry }) => date_of_entry ?? null),
      })}
    />
  );
}
