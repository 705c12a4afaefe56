/*
 * Shows the drivers of a trip with the evaluation questions, and sends one rating that covers all
 * ticked drivers. `drivers` holds those still to be rated: after a successful send it shrinks to
 * the unticked ones and a dialog asks whether to go on, or the screen is left when nobody remains.
 * The answers are not state of their own but are derived on each render from the loaded questions,
 * `given` and `comment`.
 */
import { useState } from 'react';

import { getEveluation } from '@/api/transport/evaluations';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigationGoBack } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { ActionButton } from '../shared/ActionButton';
import { driverChoices, DriverRow, DriversCard, ratedNames, type DriverChoice } from './drivers';
import { CommentField, NoQuestions, QuestionCard, YesNo, type EvaluationAnswer } from './Questions';
import { newDriverRating, ratingsOf } from './records';

/** Rates the drivers of a trip, together or one after the other. The last question is a free comment. */
export default function DetailsRating({ route }: ScreenProps<'DetailsRating'>) {
  const trip = route.params.data;
  const courier = useCourier();
  const questions = useLoad(getEveluation, [{ eval_type: 1 }], { silent: true, asksOnReturn: false });
  const make = useMake(newDriverRating(trip));
  const [drivers, setDrivers] = useState(() => driverChoices(trip));
  const [given, setGiven] = useState<Record<number, number>>({});
  const [comment, setComment] = useState('');
  const [asksToGoOn, setAsksToGoOn] = useState(false);

  // The last question takes the comment, the others a number that is 1 until the user chooses.
  // With three questions, `given` as {1: 0} and the comment "ok", the values are 1, 0 and "ok";
  // `??` lets the 0 stand.
  const answers: EvaluationAnswer[] = (questions.data?.data?.data ?? []).map(({ short_name }, index, all) => ({
    name: short_name,
    value: index === all.length - 1 ? comment : (given[index] ?? 1),
  }));

  // Matches by object identity, so the driver passed in must come from the current `drivers`
  // array, as the rows' drivers do.
  const toggle = (driver: DriverChoice) =>
    setDrivers(drivers.map((one) => (one === driver ? { ...one, isCheck: !one.isCheck } : one)));

  /** Leaves those who are still to be rated. */
  const leaveOut = (isRated: (driver: DriverChoice) => boolean) => {
    // Whoever remains is ticked again, ready for the next round. If nobody remains, the state is
    // left alone and only the returned false tells the caller.
    const left = drivers.filter((driver) => !isRated(driver)).map((driver) => ({ ...driver, isCheck: true }));
    if (left.length > 0) setDrivers(left);
    return left.length > 0;
  };

  /** Somebody may have been rated by a try whose answer was lost. */
  async function leaveOutRated() {
    // One rating may cover several drivers, its names joined by a comma and a space, so each text
    // is split before the names are compared.
    const names = (await ratingsOf(trip, courier?.partnerId)).flatMap((one) => ratedNames(one).split(', '));
    leaveOut(({ name }) => names.includes(name));
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    const ticked = drivers.filter((driver) => driver.isCheck);
    if (ticked.length === 0) return showErrorMessage('Vui lòng chọn tài xế đánh giá!');
    // Without questions there is nothing to send, so the button asks for them again instead.
    if (answers.length === 0) return void questions.reload();
    const rating = {
      eval_type: 1 as const,
      org_code: trip.org_code,
      org_name: trip.org_name,
      transport_trip_id: trip.id,
      transport_trip_code: trip.transport_trip_code,
      evaluated_by: ticked.map(({ code, name }) => ({ code, name })),
      trip_details_id: trip.details?.[0]?.id,
      eval_data: JSON.stringify(answers),
      user_code: courier?.partnerId,
      user_name: courier?.PartnerName,
    };
    // After a refusal the drivers already rated are taken off the list before the error goes on.
    // If that lookup fails too, its error is only logged, so the refusal is still the one thrown.
    // Rethrowing also keeps the success message below from showing.
    await make([rating]).catch(async (error: unknown) => {
      if (error instanceof Refusal) await leaveOutRated().catch(console.warn);
      throw error;
    });
    showSuccessMessage('Đánh giá thành công');
    // The ticked drivers are the ones just sent. With two drivers and one ticked, the other stays
    // and the dialog opens; with both ticked, nobody is left and the screen closes.
    if (!leaveOut((driver) => driver.isCheck)) return leave();
    setAsksToGoOn(true);
  });

  return (
    <FormScreen
      header={<HeaderBar title="Đánh giá" />}
      background={ColorPalette.background}
      busy={questions.isLoading || isSending}
      footer={<ActionButton title="Hoàn tất" onPress={send} />}
    >
      <DriversCard>
        {drivers.map((driver) => (
          <DriverRow key={String(driver.is_main)} {...driver} onCheck={() => toggle(driver)} />
        ))}
      </DriversCard>
      {answers.map((answer, index) => (
        <QuestionCard key={index} index={index} name={answer.name}>
          {index === answers.length - 1 ? (
            <CommentField value={comment} onChangeText={setComment} />
          ) : (
            <YesNo {...answer} onChange={(value) => setGiven({ ...given, [index]: value })} />
          )}
        </QuestionCard>
      ))}
      {answers.length === 0 && <NoQuestions load={questions} />}
      <ModalNoti
        visible={asksToGoOn}
        title="Bạn có muốn tiếp tục đánh giá tài xế còn lại không?"
        iconName="account-star-outline"
        modalType="confirm"
        backText="Bỏ qua"
        confirmText="Đồng ý"
        onClose={() => setAsksToGoOn(false)}
        onBackPress={navigationGoBack}
        onConfirm={() => setAsksToGoOn(false)}
      />
    </FormScreen>
  );
}
