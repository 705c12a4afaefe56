/*
 * Puts overtime requests before a manager through BatchApprovalList. The body comes from
 * decisionOf, so an approval names the employees and a rejection does not. Missing hours or totals
 * stay blank on the card instead of reading 'undefined'; 18:00, 20:00 and 2 give '18:00 - 20:00
 * (Tổng: 2)'.
 */
import { getOTMonth, updateOverTime } from '@/api/hr/overtime';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { overtime } from '../requests/kinds';
import { Fact } from './ApprovalCard';
import { BatchApprovalList, decisionOf } from './BatchApprovalList';

export default function DuyetOT() {
  return (
    <BatchApprovalList
      title="Phê duyệt OT"
      load={getOTMonth}
      reasons={{ type: 'reject_over_time', label: 'Chọn lý do từ chối OT', search: 'Tìm kiếm lý do từ chối OT' }}
      facts={overtime.facts}
      factsOf={({ ot_of_date, hour_start = '', hour_end = '', total_hour, created_at }) => (
        <>
          <Fact label="Ngày đăng ký:">{dayText(ot_of_date)}</Fact>
          <Fact label="Khung giờ:">{`${hour_start} - ${hour_end} (Tổng: ${total_hour ?? ''})`}</Fact>
          <Fact label="Ngày tạo:">{dayText(created_at)}</Fact>
        </>
      )}
      open={(data, mode) => navigate('RegistOT', { ...mode, data })}
      operation={updateOverTime}
      bodyOf={decisionOf}
    />
  );
}
