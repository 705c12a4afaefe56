/*
 * Lists the jobs the employee has held as a Career timeline, with the last entry flagged as the
 * start. Pressing one opens SeniorityDetails with the record already loaded. The order is that of
 * the answer, so the newest job must come first for the markers to be right.
 */
import { getEmpWorking } from '@/api/hr/employees';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { Career } from './Career';

export default function SeniorityIndex() {
  const partnerId = useUser('HRM')?.partner_id;
  const { data, isLoading, retry } = useLoad(getEmpWorking, partnerId ? [partnerId] : undefined);

  return (
    <FormScreen title="Thâm niên" background={ColorPalette.background} busy={isLoading}>
      {retry && !data && <NoAnswerView onRetry={retry} />}
      <Career
        flagsStart
        steps={(data?.data ?? []).map((job) => ({
          title: job.position_name,
          line: `Phòng ban: ${job.department_name ?? ''}`,
          chips: [dayText(job.date_of_main_entry), job.working_status_name, job.contract_type_name],
          // The entire record travels along, because the details screen reads its fields from the
          // parameters and makes no request.
          onPress: () => navigate('SeniorityDetails', { data: job }),
        }))}
      />
    </FormScreen>
  );
}
