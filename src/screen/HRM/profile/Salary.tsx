/*
 * Loads and shows the payslip of a chosen month. The month in state drives everything: it becomes
 * the request's `time`, whose answer is unpacked by htmlOf and rendered as HTML. Picking another
 * month in the sheet changes the request's arguments, and so the page shown.
 */
import { useState } from 'react';

import { getPayCheck } from '@/api/hr/employees';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { HtmlText } from '@/components/text/HtmlText';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { dayText, nowDate } from '@/utils/dateTexts';
import { parseJson } from '@/utils/json';
import { isDeclined } from '@/utils/refusal';

/** The payslip of one month, as the HR service has laid it out. */
export default function Salary() {
  const employee_id = useUser('HRM')?.partner_id;
  // The month is held as its first day, such as "2026-03-01", the form the sheet also gets as its
  // value; the request takes it shortened to "2026-03".
  const [month, setMonth] = useFromToday(() => nowDate('YYYY-MM-01'));
  const [isPicking, setIsPicking] = useState(false);
  const time = dayText(month, 'YYYY-MM');
  // A refusal by the service counts as an answer here, so a month without a payslip ends in the
  // empty note and not in the retry view.
  const { data, isLoading, reload, retry } = useLoad(getPayCheck, employee_id ? [{ employee_id, time }] : undefined, {
    isAnswer: isDeclined,
  });
  const html = htmlOf(data?.data?.paycheck_app);

  // A page wins over a retry, and the empty note waits until loading is over so that it does not
  // flash up first. Picking the month already shown would leave the state unchanged, hence the
  // explicit reload in that case.
  return (
    <FormScreen
      title="Phiếu lương"
      right={<HeaderButton icon="calendar" size={28} onPress={() => setIsPicking(true)} />}
      background={ColorPalette.background}
      busy={isLoading}
    >
      {html ? (
        <HtmlText html={html} width={deviceWidth() - 30} />
      ) : retry ? (
        <NoAnswerView onRetry={retry} />
      ) : (
        !isLoading && <EmptyDataView title={`Chưa có dữ liệu ${dayText(month, 'MM-YYYY')}`} />
      )}
      <MonthSheet
        visible={isPicking}
        value={month}
        onPick={(picked) => (picked === month ? reload() : setMonth(picked))}
        onCancel={reload}
        onClose={() => setIsPicking(false)}
      />
    </FormScreen>
  );
}

/** The page comes as JSON text, "null" for none; one that does not is the page itself. */
function htmlOf(paycheck?: string) {
  // This must come before the decoding: "null" decodes to null, which is not a string, so the last
  // line would return the word itself as the page.
  if (paycheck?.trim() === 'null') return undefined;
  const decoded = parseJson<unknown>(paycheck);
  // The text "\"<p>A</p>\"" decodes to the string <p>A</p>, which is returned; JSON of another
  // type leaves the original text in place.
  return typeof decoded === 'string' ? decoded : paycheck;
}
