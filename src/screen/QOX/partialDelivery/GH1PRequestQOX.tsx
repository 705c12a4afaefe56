import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { BillAmounts } from '@/api/courier/deliveries';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import { confirmApartBill, sendRequestBill, type PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { MultiSelectCamera } from '@/components/photos/MultiSelectCamera';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { submitWithUploads } from '@/components/uploads/submitRecord';
import { FONTS } from '@/constants/tokens';
import { money, payAmount } from '@/features/delivery/atTheDoor';
import { byErrorMessage, RequestFields, useRequestForm } from '@/features/partialDelivery/RequestFields';
import type { Routes, ScreenProps } from '@/navigation/params';
import { fileAsBase64 } from '@/platform/files';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { expressPhoto } from '../problems/problems';

const loadBill = Object.assign((code: string) => scanPinkBillQOX({ Bill: code }).catch(byErrorMessage), {
  address: scanPinkBillQOX.address,
});

/** The receiver keeps only a part of the goods: the courier asks the sender for another COD amount, with photos. */
export default function GH1PRequestQOX({ route: { params } }: ScreenProps<'GH1PRequestQOX'>) {
  return <Request key={params?.data?.request_key ?? params?.databill?.docode} {...params} />;
}

function Request({ databill, data }: NonNullable<Routes['GH1PRequestQOX']>) {
  const courier = useCourier();
  const code = data?.do_code ?? databill?.docode ?? '';
  const bill = useLoad(loadBill, code ? [code] : undefined, { asksOnReturn: false });
  const request = useRequestForm(data);
  const [sent, setSent] = useState<Partial<PartialDeliveryRequest> | undefined>(data);
  const [photos, setPhotos] = useState<{ uri: string }[]>([]);
  const [isCompleted, setCompleted] = useState(false);
  const status = sent?.status ?? 'N';
  const isApproved = status === 'A' && !isCompleted;
  const takesPhotos = status === 'N' || isApproved;
  const add = (more: { uri: string }[]) => setPhotos((before) => [...before, ...more]);

  const [send, isSending] = useAction(async () => {
    if (!courier || !request.isValid()) return;
    if (photos.length === 0) return showErrorMessage('Vui lòng chụp ít nhất 1 hình ảnh');
    const { amount: cod_request, reason: description } = request.form;
    const reply = await submitWithUploads(
      'partialDelivery',
      () => sendRequestBill({ do_code: code, employee_request: courier.partnerId, cod_request, description }),
      photos.map((photo) => expressPhoto('RD', code, photo)),
    );
    setSent({ ...reply.data, status: reply.data?.status || 'P' });
    setPhotos([]); // they are the outbox's now
    showSuccessMessage('Gửi yêu cầu thành công');
  });

  const [complete, isCompleting] = useAction(async ({ leave }) => {
    if (!photos[0]) return showErrorMessage('Vui lòng chụp ít nhất 1 ảnh để xác nhận hoàn thành');
    await confirmApartBill({ base64_img: await fileAsBase64(photos[0].uri) }, sent?.request_key ?? '');
    setCompleted(true);
    showSuccessMessage('Cập nhật thành công');
    leave(undefined, 1000);
  });

  return (
    <FormScreen
      header={<MyHeader title={localize('gh1p')} haveBackButton />}
      footer={
        takesPhotos && (
          <CustomButton
            btnSm
            title={isApproved ? 'Hoàn thành' : localize('guiyeucau')}
            stylebtn={styles.send}
            onPress={isApproved ? complete : send}
          />
        )
      }
      busy={bill.isLoading || isSending || isCompleting}
    >
      <RequestFields
        code={code}
        request={request}
        base={data?.cod_base ?? bill.data?.CODAmt}
        editable={status === 'N'}
      />
      {status === 'P' && (
        <Card style={styles.waiting}>
          <RowContent leftValue="Thời gian chờ phản hồi từ người gửi:" rightValue={`${sent?.timer ?? 0}s`} />
          <Text>Kết quả có trong mục “{localize('xulyvandongh1p')}”.</Text>
        </Card>
      )}
      {status === 'A' && <AmountsDue cod={request.form.amount} bill={bill.data} />}
      {takesPhotos && (
        <PhotoCard
          title="Hình ảnh"
          size={90}
          photos={photos.map(({ uri }) => uri)}
          onRemove={(place) => setPhotos(photos.filter((_, index) => index !== place))}
          button={<MultiSelectCamera multi setImageUrl={(photo) => add([photo])} setImageArrUrl={add} />}
        />
      )}
    </FormScreen>
  );
}

/** What the courier collects now that the sender has agreed. Without the bill, its fees would be missing. */
const AmountsDue = ({ cod, bill }: { cod: string; bill?: BillAmounts }) => (
  <Card style={styles.approved}>
    <RowContent leftValue={`${localize('sotiencodduyet')}:`} rightValue={formatCurrency(cod)} />
    <RowContent
      leftValue="Cần thu:"
      rightValue={bill ? formatCurrency(money(cod) + payAmount(bill)) : '-'}
      rightTextStyle={FONTS.h5}
    />
  </Card>
);

const styles = StyleSheet.create({
  send: { flex: 1 },
  waiting: { backgroundColor: '#BFE8FF' },
  approved: { backgroundColor: '#BDFFD9' },
});
