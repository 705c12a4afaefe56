/*
 * Checks that listed incidents, which have no id, are told apart by bill, reporter, case and
 * appointment, and not by the text of their time.
 */
import { reportedOn, reportMarks } from './reported';

const issue = (created_at: string, text = 'Mưa bão') => ({
  created_at,
  text,
  report_emp: 'NV1',
  date_appointment: '0',
});
const listed = (issues: ReturnType<typeof issue>[], Bill = 'A') => reportedOn(Bill, issues, ({ text }) => text);
const marks = reportMarks(async () => [
  { id: 1, name: 'Mưa bão' },
  { id: 2, name: 'Xe hỏng' },
]);
/**
 * Counts the later rows whose key was not there before. With one incident before and two alike
 * after, the second must have a key of its own, which gives 1.
 */
const newIn = (before: ReturnType<typeof issue>[], after: ReturnType<typeof issue>[]) => {
  const known = listed(before).map(marks.keyOf);
  return listed(after).filter((row) => !known.includes(marks.keyOf(row))).length;
};

test.each([
  ['a time that is told from now', [issue('5 phút trước')], [issue('6 phút trước')], 0],
  ['another one in the same minute', [issue('10:32')], [issue('10:32'), issue('10:32')], 1],
  ['one of another case', [issue('10:32')], [issue('10:33', 'Xe hỏng'), issue('10:32')], 1],
])('incidents are told apart without their times: %s', (_, before, after, count) =>
  expect(newIn(before, after)).toBe(count),
);

// Case 1 is named as the listed text, so `complete` adds its id; the appointment '0' becomes
// `undefined`.
test('like incidents on two bills are two, and no appointment is none', async () => {
  const [one, other] = [listed([issue('10:32')])[0]!, listed([issue('10:32')], 'B')[0]!];
  expect(marks.keyOf(one)).not.toBe(marks.keyOf(other));
  const [whole] = await marks.complete([one], { DelayCase_ID: 1 });
  expect(marks.shown(whole!)).toEqual({ DelayCase_ID: 1, C_BPartner_ID: 'NV1', Appointment_Date: undefined });
});
