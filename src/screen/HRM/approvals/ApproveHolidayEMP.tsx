/*
 * Puts duty requests before a manager through BatchApprovalList, which does the choosing and
 * deciding, while the loader, the operation, the texts and the facts on a card are set here. The
 * body comes from decisionOf, so a rejection goes out with an empty employee_ids. The details open
 * in RegistHoliday, which gets the form mode and the request as data.
 */
import { getDutyMonth, updateDutyApprove } from '@/api/hr/duties';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { duty, partOf } from '../requests/kinds';
import { Fact } from './ApprovalCard';
import { BatchApprovalList, decisionOf } from './BatchApprovalList';

export default function ApproveHolidayEMP() {
  return (
    <BatchApprovalList
      title="Phê duyệt trực lễ/CN"
      icon="filter"
      load={getDutyMonth}
      reasons={{ type: 'reject_over_time', label: 'Chọn lý do từ chối duyệt', search: 'Tìm kiếm lý do từ chối duyệt' }}
      facts={duty.facts}
      factsOf={(request) => (
        <>
          <Fact label="Ngày đăng ký:">{dayText(request.date)}</Fact>
          <Fact label="Khung giờ:">{partOf(request)}</Fact>
          <Fact label="Ngày tạo:">{dayText(request.created_at)}</Fact>
        </>
      )}
      open={(data, mode) => navigate('RegistHoliday', { ...mode, data })}
      operation={updateDutyApprove}
      bodyOf={decisionOf}
    />
  );
}
