import { HeaderBar } from '@/components/headers/HeaderBar';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { parseList } from '@/utils/json';
import { DriverRow, DriversCard, ratedNames } from './drivers';
import { QuestionCard, YesNo, type EvaluationAnswer } from './Questions';

const comment: InfoRow<EvaluationAnswer>[] = [{ label: 'Ghi chú', value: ({ value }) => value, isLong: true }];

/** A stored evaluation. Its last entry is the comment, whatever the questions are today. */
export default function DetailsRatings({ route }: ScreenProps<'DetailsRatings'>) {
  const evaluation = route.params.data;
  const answers = parseList<EvaluationAnswer>(evaluation.eval_data).filter(Boolean);

  return (
    <FormScreen header={<HeaderBar title="Chi tiết đánh giá" leftIcon="back" />} background={ColorPalette.background}>
      <DriversCard>
        <DriverRow name={ratedNames(evaluation)} is_main isCheck />
      </DriversCard>
      {answers.map((answer, index) => (
        <QuestionCard key={index} index={index} name={answer.name}>
          {index === answers.length - 1 ? (
            <InfoRows item={answer} rows={comment} />
          ) : (
            <YesNo name={answer.name} value={answer.value} />
          )}
        </QuestionCard>
      ))}
    </FormScreen>
  );
}
