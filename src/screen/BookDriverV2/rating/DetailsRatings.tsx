/*
 * Shows a finished evaluation without letting it be changed. The stored text is parsed into a list
 * of answers, and a position in that list decides how an answer is drawn: the last one as a text
 * field, those before it as a yes or no. No request is made here, since the whole record comes in
 * with the route.
 */
import { MultilineInput } from '@/components/fields/MultilineInput';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { parseList } from '@/utils/json';
import { textOf } from '@/utils/texts';
import { DriverRow, DriversCard, ratedNames } from './drivers';
import { QuestionCard, YesNo, type EvaluationAnswer } from './Questions';

/** A stored evaluation. Its last entry is the comment, whatever the questions are today. */
export default function DetailsRatings({ route }: ScreenProps<'DetailsRatings'>) {
  const evaluation = route.params.data;
  // Empty entries are dropped first, so the last answer is counted among those that remain.
  const answers = parseList<EvaluationAnswer>(evaluation.eval_data).filter(Boolean);

  return (
    <FormScreen header={<HeaderBar title="Chi tiết đánh giá" />} background={ColorPalette.background}>
      <DriversCard>
        <DriverRow name={ratedNames(evaluation)} is_main isCheck />
      </DriversCard>
      {answers.map((answer, index) => (
        <QuestionCard key={index} index={index} name={answer.name}>
          {index === answers.length - 1 ? (
            <Comment text={textOf(answer.value)} />
          ) : (
            <YesNo name={answer.name} value={answer.value} />
          )}
        </QuestionCard>
      ))}
    </FormScreen>
  );
}

/** A locked field does not scroll on every phone, so it has room for all its text. */
function Comment({ text }: { text: string }) {
  // A line is taken to hold 30 characters, and one spare row is added at the end. An empty text
  // gives 1 + 1 = 2 rows, and a single line of 30 characters gives 1 + ceil(31 / 30) = 3.
  const lines = text.split('\n').reduce((count, line) => count + Math.ceil((line.length + 1) / 30), 1);
  return <MultilineInput label="Ghi chú" placeholder="Ghi chú" value={text} numberOfLines={lines} editable={false} />;
}
