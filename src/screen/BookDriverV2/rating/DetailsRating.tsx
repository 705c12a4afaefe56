import { useState } from 'react';

import { addEvaluation, getEveluation } from '@/api/transport/evaluations';
import { useSendOnce } from '@/components/data/lostAnswer';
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
import { ActionButton } from '../shared/ActionButton';
import { driverChoices, DriverRow, DriversCard, findRated, type DriverChoice } from './drivers';
import { CommentField, NoQuestions, QuestionCard, YesNo, type EvaluationAnswer } from './Questions';

/** Rates the drivers of a trip, together or one after the other. The last question is a free comment. */
export default function DetailsRating({ route }: ScreenProps<'DetailsRating'>) {
  const trip = route.params.data;
  const courier = useCourier();
  const questions = useLoad(getEveluation, [{ eval_type: 1 }], { silent: true, asksOnReturn: false });
  const sendOnce = useSendOnce();
  const [drivers, setDrivers] = useState(() => driverChoices(trip));
  const [given, setGiven] = useState<Record<number, number>>({});
  const [comment, setComment] = useState('');
  const [asksToGoOn, setAsksToGoOn] = useState(false);

  const answers: EvaluationAnswer[] = (questions.data?.data?.data ?? []).map(({ short_name }, index, all) => ({
    name: short_name,
    value: index === all.length - 1 ? comment : (given[index] ?? 1),
  }));

  const toggle = (driver: DriverChoice) =>
    setDrivers(drivers.map((one) => (one === driver ? { ...one, isCheck: !one.isCheck } : one)));

  async function rate(ticked: DriverChoice[]) {
    await addEvaluation({
      eval_type: 1,
      org_code: trip.org_code,
      org_name: trip.org_name,
      transport_trip_id: trip.id,
      transport_trip_code: trip.transport_trip_code,
      evaluated_by: ticked.map(({ code, name }) => ({ code, name })),
      trip_details_id: trip.details?.[0]?.id,
      eval_data: JSON.stringify(answers),
      user_code: courier?.partnerId,
      user_name: courier?.PartnerName,
    });
    return ticked;
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    const ticked = drivers.filter((driver) => driver.isCheck);
    if (ticked.length === 0) return showErrorMessage('Vui lòng chọn tài xế đánh giá!');
    if (answers.length === 0) return questions.reload();
    const rated = await sendOnce(
      () => rate(ticked),
      () => findRated(trip, drivers, courier?.partnerId),
    );
    showSuccessMessage('Đánh giá thành công');
    if (rated.length === drivers.length) return leave();
    setDrivers(drivers.filter((driver) => !rated.includes(driver)).map((driver) => ({ ...driver, isCheck: true })));
    setAsksToGoOn(true);
  });

  return (
    <FormScreen
      header={<HeaderBar title="Đánh giá" leftIcon="back" />}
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
