import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { postPinkBillQOX, scanPinkBillQOX, type ExpressDelivery } from '@/api/courier/expressDeliveries';
import { fetchListComplainQOX } from '@/api/courier/incidents';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { PlaceFields } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { MyHeader } from '@/components/headers/MyHeader';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { RowContent } from '@/components/rows/RowContent';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { photosOfLastTry, submitWithPhotos } from '@/features/billPhotos/submitWithPhotos';
import { money } from '@/features/delivery/atTheDoor';
import { Complaint } from '@/features/delivery/Complaint';
import { usePosition } from '@/features/delivery/usePosition';
import { GivenCode } from '@/features/incidents/ReportScreen';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { formatCurrency, numberWithCommas, numberWithCommasChange } from '@/utils/numbers';
import { required } from '@/utils/rules';
import { expressPhoto } from '../problems/problems';
import { expressConfirmationOf, expressDeliveryRules, formOf, photoDemandOf, type BillAtDoor } from './expressDelivery';

/** Confirms the delivery of one express bill. */
export default function PinkBillQoxIndex({ route: { params } }: ScreenProps<'PinkBillQoxIndex'>) {
  const given = params?.databill ?? {};
  const code = given.docode ?? '';
  const { data, isLoading, retry } = useLoad(scanPinkBillQOX, code ? [{ Bill: code }] : undefined, {
    asksOnReturn: false,
  });

  if (data) return <Delivery key={code} code={code} given={given} bill={data} />;
  return (
    <FormScreen
      header={<MyHeader title={localize('nhaplienhong')} haveBackButton />}
      footer={
        <CustomButton
          btnSm
          title={localize('xacnhan')}
          stylebtn={styles.confirm}
          onPress={() => showErrorMessage(localize('vandonkhonghople'))}
        />
      }
      busy={isLoading}
    >
      <GivenCode code={code} />
      {retry ? (
        <NoAnswerView onRetry={retry} />
      ) : (
        <EmptyListView title={localize('vandonkhonghople')} isLoading={isLoading} />
      )}
    </FormScreen>
  );
}

function Delivery({ code, given, bill }: { code: string; given: ExpressDelivery; bill: BillAtDoor }) {
  const courier = useCourier();
  const position = usePosition();
  const { form, field, change, errorOf, isValid } = useForm(formOf(given, bill), expressDeliveryRules);
  const [photo, setPhoto] = useState<{ uri: string }>();
  const codMissing = required(bill.CODAmt);

  // A try that broke off has left its photo.
  useEffect(() => {
    photosOfLastTry('expressDelivery', code).then(([kept]) => kept && setPhoto((taken) => taken ?? kept), console.warn);
  }, [code]);

  const [confirm, isSending] = useAction(async ({ leave }) => {
    if (!courier || !isValid() || codMissing) return;
    const demand = photoDemandOf(bill, form.isComplaint);
    if (demand && !photo) return showErrorMessage(demand);

    const { reply, says } = await submitWithPhotos({
      record: 'expressDelivery',
      bills: [code],
      photos: photo ? [expressPhoto('RD', code, photo)] : [],
      submit: () =>
        postPinkBillQOX({ ...expressConfirmationOf(code, bill, form, courier.androidKey), ...position.current }),
    });
    if (reply) showSuccessMessage(reply.errorMessage);
    else showWarningMessage(says);
    leave(undefined, 1000);
  });

  return (
    <FormScreen
      header={<MyHeader title={localize('nhaplienhong')} haveBackButton />}
      footer={
        <>
          <ButtonCameraFile setImageUrl={setPhoto} />
          <CustomButton btnSm title={localize('xacnhan')} stylebtn={styles.confirm} onPress={confirm} />
        </>
      }
      background={ColorPalette.background}
      busy={isSending}
    >
      <Card>
        <RowContent leftValue={`${localize('sodo')}:`} rightValue={code} />
        <RowContent
          leftValue={`${localize('tiencod')}:`}
          rightValue={codMissing ?? formatCurrency(bill.CODAmt)}
          rightTextStyle={!!codMissing && styles.due}
        />
        <RowContent
          leftValue="Cần thu:"
          rightValue={formatCurrency(money(bill.CODAmt) + money(form.pay))}
          rightTextStyle={styles.due}
        />
      </Card>
      <View>
        <LabelledInput
          label={localize('tennguoinhan')}
          placeholder={localize('nhaptennguoinhan')}
          required
          {...field('receiver')}
        />
        <LabelledInput
          label="Cước và phí người nhận trả"
          keyboardType="number-pad"
          required
          {...field('pay')}
          value={numberWithCommas(form.pay)}
          onChangeText={(typed) => change({ pay: numberWithCommasChange(typed) })}
        />
        <PlaceFields
          look="form"
          upTo="district"
          required
          value={form.places}
          onChange={(places) => change({ places })}
          {...errorOf('places')}
        />
      </View>
      <Complaint load={fetchListComplainQOX} form={form} onChange={change} {...errorOf('complaint')} />
      <Card>
        <SwitchRow label={localize('NNTTS')} isOn={form.paysLater} onChange={(paysLater) => change({ paysLater })} />
        {form.paysLater && (
          <LabelledInput label="Nhập mã khách hàng" autoCapitalize="characters" {...field('customer')} />
        )}
      </Card>
      <PhotoCard title="Hình ảnh" columns={2} photos={photo ? [photo.uri] : []} onRemove={() => setPhoto(undefined)} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  confirm: { flex: 1 },
  due: { ...FONTS.h5, color: ColorPalette.red },
});
