import type { SurveyAnswer, SurveyQuestion } from '@/api/courier/surveys';

export const isFreeText = ({ choiceType }: SurveyQuestion) => choiceType === 'text_input';

const takesMarks = (question: SurveyQuestion) =>
  !isFreeText(question) && ['Y', 'N'].includes(question.isSingleChoice ?? '');

/** The question after a press on an answer, or with a text typed for it. What is touched keeps its known fields only. */
export function answered(question: SurveyQuestion, index: number, text = ''): SurveyQuestion {
  if (!isFreeText(question) && !takesMarks(question)) return question;
  const { choiceType, featureId, isSingleChoice, questionContent, questionId, voteStatus } = question;
  const set = ({ answerId, answerContent }: SurveyAnswer, value: boolean | string) => ({
    answerId,
    answerContent,
    value,
  });

  const answerList = question.answerList.map((answer, n) => {
    if (isFreeText(question)) return n === index ? set(answer, text) : answer;
    if (isSingleChoice === 'Y') return set(answer, n === index);
    return n === index ? set(answer, !answer.value) : answer;
  });
  return { choiceType, featureId, isSingleChoice, questionContent, questionId, voteStatus, answerList };
}

/** Each question that can be marked has a mark. Texts are free to stay empty. */
export const isComplete = (questions: SurveyQuestion[]) =>
  questions.length > 0 &&
  questions.filter(takesMarks).every(({ answerList }) => !answerList.length || answerList.some(({ value }) => value));
