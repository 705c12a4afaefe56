import { making, type Id } from '../client/engine';
import { anything, success } from '../client/rules';
import { bareCourier } from '../client/services';

export type SurveyAnswer = {
  answerId: Id;
  answerContent?: string;
  /** Whether it was chosen, or what was typed. */
  value?: boolean | string;
};

export type SurveyQuestion = {
  questionId: Id;
  questionContent?: string;
  /** "text_input" asks for a typed answer. */
  choiceType?: string;
  /** "Y" takes one answer, "N" several. */
  isSingleChoice?: string;
  featureId?: unknown;
  voteStatus?: unknown;
  answerList: SurveyAnswer[];
};

/** How happy people are at work. */
type Happiness = { subjectId: 3 };

export const getQuestionList = bareCourier<[Happiness], { data?: SurveyQuestion[] }>('getQuestionList', success);

export const voteHappyNess = making(
  bareCourier<
    [
      {
        employeeId: string;
        employeeName?: string;
        orgId?: string;
        orgName?: string;
        departmentId?: string;
        departmentName?: string;
        subDepartmentId?: string;
        subDepartmentName?: string;
        data: SurveyQuestion[];
      } & Happiness,
    ]
  >('voteHappyNess', success),
);

/** Asks for the user's rating by others in a month, "MMYYYY". */
export const getEvulation = bareCourier<[{ user_id: Id; period: string }]>('getEvulation', anything, {
  credential: 'signedMobileapp',
});
