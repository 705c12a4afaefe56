/*
 * Lets a customer pay a bill by bank transfer and, after three minutes, lets the courier report a
 * transfer that went wrong. On mounting it adds the bill to the statement and asks for a code;
 * useBankQr then waits for the money while useCountdown runs. At zero the code gives way to an
 * explanation, with the camera and the report button in the footer. A report sends the incident
 * with its photo, adds the bill to the statement again and leaves. Leaving by the back button
 * needs a confirmation first.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { sectionUpload } from '@/api/common/uploads';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { fetchGenerateBillVaPaymentDetail } from '@/api/courier/statements';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAction } from '@/components/data/useAction';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { useMake } from '@/components/data/records/make';
import { recordId } from '@/components/data/records/uploads';
import { transferIncident } from '@/features/billPhotos/transferIncident';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor, navigationGoBack } from '@/navigation/ref';
import { uniqueId } from '@/platform/device';
import type { Photo } from '@/platform/images';
import { useCourier } from '@/store/useCourier';
import { fileNameOf } from '@/utils/fileNameOf';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { OptionBar } from './OptionBar';
import { PaidCard } from './PaidCard';
import { bookedBill, statementLine, type Payment } from './payment';
import { QrCards } from './QrCards';
import { TransferScreen } from './TransferScreen';
import { useBankQr } from './useBankQr';
import { useCountdown } from './useCountdown';

/**
 * Seconds, counted anew from the moment the first code is there.
 */
const secondsToPay = 180;

/** The customer pays a bill by bank transfer. What goes wrong with it is reported once the time has run out. */
export default function QrPaymentPinkBill({ route: { params } }: ScreenProps<'QrPaymentPinkBill'>) {
  // A new description or amount starts over, so that no photo, countdown or payment is carried
  // into another transfer.
  return <BillPayment key={`${params.Description} ${params.Amount}`} payment={params} />;
}

function BillPayment({ payment }: { payment: Payment }) {
  const { screen, docode } = payment;
  const courier = useCourier();
  // The event follows the booked bill, which for a returned one is its own code. The sum due is
  // given separately as COD + payAmt: 350,000 + 12,000 means that 362,000 must have come.
  const transfer = useBankQr(
    payment,
    PAYMENT_TEXT_FORMATS.bill.paidEvent(bookedBill(payment)),
    async () => {
      const asked = { Bill: docode, androidKey: courier?.androidKey ?? '', imKey: await uniqueId() };
      return (await fetchDetailsPink(asked)).TranAmt;
    },
    payment.COD + payment.payAmt,
  );
  // The flag turns true with the first code, which restarts the count at 180. A refresh leaves it
  // true, so asking for another code gains no time. The count also runs before any code has come,
  // so the report is offered after three minutes without one, too.
  const secondsLeft = useCountdown(secondsToPay, !!transfer.qr);
  const [photo, setPhoto] = useState<Photo>();
  const [isLeaving, setLeaving] = useState(false);

  // Runs on opening and again after a report; without a courier it sends nothing.
  const [addToStatement] = useAction(async () => {
    if (!courier) return;
    await fetchGenerateBillVaPaymentDetail({
      value: '-1',
      partnerID: courier.cbPartnerID,
      info: [statementLine(payment)],
    });
    showSuccessMessage('Cập nhật bảng kê thành công');
  });

  // Neither call waits for the other, so a slow statement does not hold up the code.
  const begin = useEffectEvent(() => {
    void addToStatement();
    void transfer.ask();
  });
  useEffect(() => begin(), []);

  // Bills that came from DoOnlineBill leave for that list by name; the others take the ordinary
  // way back.
  function goBack() {
    if (screen === 'DoOnlineBill') leaveFor('DoBillNewIndex', { screen: 'DoOnlineBill', params: '02' });
    else navigationGoBack();
  }

  const make = useMake(transferIncident);
  // The photo is checked before anything is sent. If make fails, the success message, the
  // statement line and the leaving are all skipped, and the photo stays in state for another try.
  const [report, reporting] = useAction(async ({ leave }) => {
    if (!courier) return;
    if (!photo) return showErrorMessage('Vui lòng chụp ảnh sự cố trước khi gửi');
    const incident = {
      Bill: docode,
      AndroidKey: courier.androidKey,
      Note: `báo cáo sự cố thanh toán mã đơn: ${docode}`,
    };
    // The record_id is not known yet: recordId holds its place until the service has given the
    // incident an id, for example 77.
    const uploads = [
      sectionUpload('QOV', {
        section: 'qov_image_risk_payment',
        data: {
          file_name: fileNameOf(photo.uri),
          bill_type: 'RKP',
          bill: docode,
          record_id: recordId,
          bpartner_id: courier.cbPartnerID,
          img_base64: '', // the photo takes this place when it is sent
          upload_type: 'MOBILEAPP',
          bill_source: 'QOV',
        },
        photo,
        code: docode,
      }),
    ];
    await make([incident], { uploads });
    showSuccessMessage('Báo cáo thành công');
    void addToStatement();
    leave(goBack, 1000);
  });

  // The time running out changes only what renderCode and the footer show. The hook goes on
  // listening, so money that comes later still brings up the paid card.
  return (
    <TransferScreen
      transfer={transfer}
      onBack={() => setLeaving(true)}
      footer={
        secondsLeft === 0 && (
          <>
            <ButtonCamera includeBase64={false} setImageUrl={setPhoto} />
            <CustomButton isSmall title="Báo cáo sự cố" style={styles.report} onPress={report} />
          </>
        )
      }
      busy={(transfer.isAsking || reporting) && !isLeaving} // on a bad line, too, the courier can leave
      renderCode={(qr) =>
        secondsLeft > 0 ? (
          <QrCards qr={qr} secondsLeft={secondsLeft} onRefresh={transfer.ask} />
        ) : (
          <Card style={styles.expired}>
            <Text style={styles.text}>
              Đã hết thời gian, nếu khách hàng đã CK vui lòng chụp màn hình chuyển khoản từ app ngân hàng của khách hàng
              và báo cáo sự cố thanh toán mã đơn: {docode}
            </Text>
          </Card>
        )
      }
      paid={<PaidCard isDelivery={screen === 'PinkBillIndex'} onPress={goBack} />}
    >
      {photo && <PhotoGrid photos={[photo.uri]} onRemove={() => setPhoto(undefined)} />}
      <OptionBar
        modalVisible={isLeaving}
        setModalVisible={() => setLeaving(false)}
        title="Chú ý"
        des="Bạn có chắc muốn trở lại?"
        onPressConfirm={() => {
          setLeaving(false);
          goBack();
        }}
      />
    </TransferScreen>
  );
}

const styles = StyleSheet.create({
  expired: { padding: 16, borderRadius: 13 },
  text: { fontSize: 15, lineHeight: 23 },
  report: { flex: 1 },
});
