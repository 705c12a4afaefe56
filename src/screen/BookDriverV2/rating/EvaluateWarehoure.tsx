/*
 * Asks yes or no questions about the warehouse of one stop and sends the result in a fixed order:
 * the rating, the mark on the stop, then the end of the trip if this stop is final. The answers
 * are worked out on each render from the loaded questions and the taps held in state. `isRecorded`
 * remembers that the first step is done, so that a press after a later failure goes on from there
 * and does not store a second rating.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getEvaluationConfigs } from '@/api/transport/evaluations';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { makeOnce, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { showErrorMessage, showFailure, showSuccessMessage } from '@/utils/messages';
import { noneIfRefused } from '@/utils/refusal';
import { arrivalAt } from '../running/steps';
import { ActionButton, navy } from '../shared/ActionButton';
import { CommentField, NoQuestions, QuestionCard, YesNoBoxes } from './Questions';
import { newWarehouseRating } from './records';

/**
 * `noneIfRefused` has to throw for an error that is no refusal. The message below is then not
 * shown here, and `send` stops before it leaves the screen.
 */
function tellRefusal(error: unknown) {
  noneIfRefused(error);
  showFailure(error);
}

/** A driver rates the warehouse of a stop. A yes to the last question asks for a comment. */
export default function EvaluateWarehoure({ route }: ScreenProps<'EvaluateWarehoure'>) {
  const { id, trip_id, transport_trip_code, org_code, org_name, warehoure_code, warehoure_name } = route.params;
  const { isFinal, lat, lng, reason, odo_number } = route.params;
  const questions = useLoad(getEvaluationConfigs, [{ eval_type: 2, status: 'A' }], { asksOnReturn: false });
  // Keyed by the position of the question, and filled by taps alone.
  const [given, setGiven] = useState<Record<number, number>>({});
  const [comment, setComment] = useState('');
  const [isTried, setTried] = useState(false);
  const [isRecorded, setRecorded] = useState(false); // the answers can no longer be changed then

  // An untouched question counts as yes. The `??` keeps a 0: with three questions and `given` as {
  // 1: 0 } the values are 1, 0, 1.
  const answers = (questions.data?.data?.data ?? []).map(({ short_name: name }, n) => ({ name, value: given[n] ?? 1 }));
  // This is the very object from `answers`, as it is found again by `===` in `record` and in the
  // list below. It is undefined when the last answer is no or there are no questions.
  const commented = answers.at(-1)?.value === 1 ? answers.at(-1) : undefined;

  const make = useMake(newWarehouseRating);
  // The comment takes the place of the last yes, so three times yes with a comment is stored as 1,
  // 1 and the text. A last answer of no stays 0, and a comment typed before is left out.
  const record = () =>
    make([
      {
        transport_trip_dt_id: id,
        org_code,
        org_name,
        eval_type: 2,
        transport_trip_id: trip_id,
        transport_trip_code,
        evaluated_by: JSON.stringify({ code: warehoure_code, name: warehoure_name }),
        eval_data: JSON.stringify(answers.map((one) => (one === commented ? { ...one, value: comment } : one))),
      },
    ]);

  // The success message comes after the request, so a failure skips it and reaches the `catch` in
  // `send`. An empty reason is sent as undefined.
  async function endTrip() {
    const body = { lat: lat ?? 0, lng: lng ?? 0, note: reason || undefined, odo_number: odo_number ?? 0 };
    await makeOnce(arrivalAt({ id, idTrip: trip_id }), [id, body]);
    showSuccessMessage('Kết thúc chuyến thành công');
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    // Without questions there is nothing to store, so the button loads them again.
    if (answers.length === 0) return void questions.reload();
    // Set before the check, so that an empty comment field is marked as wrong from the first press
    // on.
    setTried(true);
    if (commented && !comment) return showErrorMessage('Vui lòng nhập góp ý!!!');
    if (!isRecorded) await record();
    // Reached when `record` has not thrown. If it throws, the answers stay open to change and the
    // next press records them.
    setRecorded(true);
    // `WarehoureNotEval` lists the stops that lack this mark. A failure here leaves the form open,
    // with the rating already stored.
    await updateTransportTripInner(id, { is_eval: 1 });
    // A refusal is a verdict, and the rating is stored. Without an answer the next press tries again.
    if (isFinal) await endTrip().catch(tellRefusal);
    else showSuccessMessage('Đánh giá thành công');
    leave();
  });

  return (
    <FormScreen
      title="Đánh giá"
      background={ColorPalette.background}
      busy={questions.isLoading || isSending}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check" onPress={send} />}
    >
      <Card style={styles.head}>
        <MaterialCommunityIcons name="warehouse" size={68} color={navy} />
        <Text style={styles.lead}>Bạn đánh giá</Text>
        <Text style={styles.name}>{warehoure_name}</Text>
      </Card>
      {answers.map((answer, index) => (
        <QuestionCard key={index} index={index} name={answer.name}>
          <YesNoBoxes
            {...answer}
            onChange={isRecorded ? undefined : (value) => setGiven({ ...given, [index]: value })}
          />
          {answer === commented && (
            <CommentField
              isError={isTried && !comment}
              value={comment}
              editable={!isRecorded}
              onChangeText={setComment}
            />
          )}
        </QuestionCard>
      ))}
      {answers.length === 0 && <NoQuestions load={questions} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center' },
  lead: { fontSize: 20 },
  name: { ...textStyle(20, 'bold', 700, navy), textAlign: 'center' },
});
