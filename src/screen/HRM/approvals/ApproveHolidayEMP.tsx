import { getDutyMonth, updateDutyApprove } from '@/api/hr/duties';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { Fact } from './ApprovalCard';
import { BatchApprovalList, decisionOf } from './BatchApprovalList';

const partNames: Record<string, string> = { NN: 'Nguyên ngày', SA: 'Sáng' };

export default function ApproveHolidayEMP() {
  return (
    <BatchApprovalList
      title="Phê duyệt trực lễ/CN"
      icon="filter"
      load={getDutyMonth}
      reasons={{ type: 'reject_over_time', label: 'Chọn lý do từ chối duyệt', search: 'Tìm kiếm lý do từ chối duyệt' }}
      factsOf={({ date, duty_of_type = '', created_at }) => (
        <>
          <Fact label="Ngày đăng ký:">{dayText(date)}</Fact>
          <Fact label="Khung giờ:">{partNames[duty_of_type] ?? 'Chiều'}</Fact>
          <Fact label="Ngày tạo:">{dayText(created_at)}</Fact>
        </>
      )}
      open={(data, mode) => navigate('RegistHoliday', { ...mode, data })}
      operation={updateDutyApprove}
      bodyOf={decisionOf}
    />
  );
}
