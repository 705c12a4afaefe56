/*
 * Shows the questions of one survey and sends the marked answers as a single vote. The questions
 * come from the service, and those that the courier touches are held in touched and laid over them
 * by index. That merged list is what the page draws, what isComplete judges and what make sends.
 * The courier's own HR record loads alongside and adds the organisation and department to the
 * vote.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { fetchOneUserErp } from '@/api/courier/staff';
import { getQuestionList, type SurveyQuestion } from '@/api/courier/surveys';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { RadioRow } from '@/components/buttons/RadioRow';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { noneIfRefused } from '@/utils/refusal';
import { answered, isComplete, isFreeText } from './happiness';
import { happinessVote } from './records';

/** The survey on happiness at work, on one page. */
export default function HappyNess() {
  const courier = useCourier();
  // Loaded ahead and silently, since the page can be filled in without it; the vote waits for it
  // through ensure.
  const own = useLoad(fetchOneUserErp, courier && [courier.partnerId], { silent: true, asksOnReturn: false });
  const survey = useLoad(getQuestionList, courier && [{ subjectId: 3 }], { asksOnReturn: false });
  // Keyed by the place of a question in the list, so the order of the questions has to stay the
  // same while the form is being filled in.
  const [touched, setTouched] = useState<Record<number, SurveyQuestion>>({});
  const questions = survey.data?.data?.map((question, index) => touched[index] ?? question) ?? [];

  const make = useMake(happinessVote);
  const [vote, isVoting] = useAction(async () => {
    // isComplete is false for an empty list, so nothing can be sent before the questions are
    // there.
    if (!courier || !isComplete(questions)) return showErrorMessage('Vui lòng chọn đầy đủ câu hỏi');
    // Where noneIfRefused turns an error into nothing, the names and departments stay undefined
    // and the vote still goes out under partnerId.
    const employee = (await own.ensure().catch(noneIfRefused))?.data;
    // The subjectId has to be the one the questions were loaded with. Untouched questions go along
    // as the service gave them.
    await make([
      {
        employeeId: courier.partnerId,
        employeeName: employee?.full_name,
        orgId: employee?.org_id,
        orgName: employee?.org_name,
        departmentId: employee?.department_code,
        departmentName: employee?.department_name,
        subDepartmentId: employee?.sub_department_code,
        subDepartmentName: employee?.sub_department_name,
        subjectId: 3,
        data: questions,
      },
    ]);
    // Reached once make has resolved; a failed vote leaves by its error and shows no success.
    showSuccessMessage('Thành công');
  });

  return (
    <FormScreen
      header={<MyHeader title="Khảo sát hạnh phúc trong công việc" />}
      background={ColorPalette.background}
      busy={survey.isLoading || isVoting}
      footer={<PrimaryButton title="Tiếp tục" style={styles.button} textStyle={styles.buttonText} onPress={vote} />}
    >
      {survey.retry && <NoAnswerView onRetry={survey.retry} />}
      {questions.map((question, index) => {
        // Builds on the held question and not on the one drawn, so two quick presses on different
        // answers of a multiple choice both count. The first touch starts from the question of the
        // service.
        const answer = (n: number, text?: string) =>
          setTouched((held) => ({ ...held, [index]: answered(held[index] ?? question, n, text) }));
        // A value may be a mark or a text. The input takes strings alone and is empty otherwise,
        // while a radio row is checked by anything truthy.
        return (
          <Card key={index}>
            <Text role="heading" style={styles.question}>
              {question.questionContent}
            </Text>
            {question.answerList.map(({ answerContent = '', value }, n) =>
              isFreeText(question) ? (
                <LabelledInput
                  key={n}
                  placeholder={answerContent}
                  value={typeof value === 'string' ? value : ''}
                  onChangeText={(text) => answer(n, text)}
                />
              ) : (
                <RadioRow key={n} label={answerContent} checked={!!value} onPress={() => answer(n)} />
              ),
            )}
          </Card>
        );
      })}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  question: textStyle(15, 'medium', 600, ColorPalette.title),
  button: { marginTop: 0, backgroundColor: ColorPalette.kavora },
  buttonText: { color: ColorPalette.black },
});
