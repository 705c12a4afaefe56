/*
 * Lists the employee's wages as a Career timeline, each with its amount as title and its first and
 * last day as chips. The entries keep the order of the answer, and Career highlights the first, so
 * the service has to send the present wage first.
 */
import { getSalaryHis } from '@/api/hr/employees';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { Career } from './Career';

/**
 * `||` also catches an empty text, which `??` would let through as a blank date.
 */
const dayOrUnset = (date?: string) => dayText(date) || 'Chưa cập nhật';

export default function SalaryEvolution() {
  const employee_id = useUser('HRM')?.partner_id;
  const { data, isLoading, retry } = useLoad(getSalaryHis, employee_id ? [{ employee_id }] : undefined);

  // Without data the timeline gets an empty list, and the retry view appears only if nothing has
  // been loaded yet.
  return (
    <FormScreen title="Diễn biến lương" background={ColorPalette.background} busy={isLoading}>
      {retry && !data && <NoAnswerView onRetry={retry} />}
      <Career
        steps={(data?.data ?? []).map((wage) => ({
          title: formatCurrency(wage.basic_salary),
          chips: [
            `Ngày bắt đầu: ${dayOrUnset(wage.effective_wage_from)}`,
            `Ngày kết thúc:${dayOrUnset(wage.effective_wage_to)}`,
          ],
        }))}
      />
    </FormScreen>
  );
}
