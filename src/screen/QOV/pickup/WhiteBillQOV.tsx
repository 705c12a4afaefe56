/*
 * Takes a priced shipment and records it under the code of a paper bill. Code, photo, other fee
 * and COD switch live in a kept form, and the distance with its fee in useDistance; both are
 * stored under names built from the same shipment text. Pressing send checks the input, joins it
 * with the priced data through whiteBillEntryOf and passes entry and photo to confirmStep. The
 * screen is left only after that step has finished.
 */
import { StyleSheet } from 'react-native';

import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { postWhiteBill } from '@/api/courier/pickups';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useKeptForm } from '@/components/data/useKeptForm';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { HeaderStyle2 } from '@/components/headers/HeaderStyle2';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { InfoRows } from '@/components/rows/InfoRows';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { confirmStep } from '@/features/billPhotos/confirmStep';
import { codRow } from '@/features/pickup/Charges';
import { quantityRows, RoutePoints, serviceRows } from '@/features/pickup/GoodsCard';
import { TitledCard } from '@/features/pickup/TitledCard';
import { FieldRow, WholeField } from '@/features/pricing/NumberFields';
import { amountRow } from '@/features/pricing/ResultSheet';
import { PAY } from '@/features/pricing/shipment';
import type { ScreenProps } from '@/navigation/params';
import { navigationGoBack } from '@/navigation/ref';
import type { Photo } from '@/platform/images';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { useDistance } from '../farFees/useDistance';
import { showErrorMessage } from '@/utils/messages';
import { whiteBillEntryOf } from './senderCopy';

/**
 * The rows read from an item with order and quote together, which is the shape built for InfoRows
 * below.
 */
const priceRows = [amountRow('Tổng cước (Vnđ):', 'ControlAmt'), amountRow('Phí COD (Vnđ):', 'Cod'), codRow];

/**
 * The starting values of the form. The cast on photo widens its type, which would otherwise be
 * just undefined and refuse a photo later.
 */
const blank = { code: '', photo: undefined as Photo | undefined, otherAmt: '', chargesCodFee: false };

/** Records a paper bill that has just been priced, by its code and a photo of the sender's copy. */
export default function WhiteBillQOV({ route: { params: priced } }: ScreenProps<'WhiteBillQOV'>) {
  const courier = useCourier();
  // Part of both storage names. A weight of 2 gives a text that begins "of 2 kg to", followed by
  // the receiver's ward code.
  const shipment = `of ${priced.Weight} kg to ${priced.receiveWardCode}`; // another one has another paper
  const [{ code, photo, otherAmt, chargesCodFee }, change] = useKeptForm(`QOV paper bill ${shipment}`, blank);
  // Looks at the sender's province and district, as the far fee concerns the way to the pickup.
  // The last argument keeps this entry apart from the paper bill form's own name.
  const distance = useDistance(
    {
      Type: 'N',
      Bill: '',
      cityCode: priced.SenderProvince,
      districtCode: priced.SenderDistrict,
      serviceCode: priced.Service,
    },
    true,
    `QOV far paper bill ${shipment}`,
  );

  // The checks run from cheap to slow: code, photo and courier are known at once, and only then is
  // the distance waited for. Nothing is sent until all have passed.
  const [send, isSending] = useAction(async ({ leave }) => {
    // Trimmed first, so a code of spaces alone counts as empty, and the trimmed form is what goes
    // into both the entry and the photo's form.
    const bill = code.trim();
    if (!bill) return showErrorMessage(localize('nhapmavandotruoc'));
    if (!photo?.uri) return showErrorMessage(localize('chupanhvandontruoc'));
    if (!courier || !(await distance.isSeen())) return;

    // km and incurredAmt are read after isSeen has been awaited, so that check always comes before
    // the entry is put together.
    const entry = whiteBillEntryOf(priced, {
      bill,
      otherAmt,
      chargesCodFee,
      km: distance.km,
      incurredAmt: distance.fee,
    });
    // The photo is tied to the bill by the same code as the entry. The last function is the
    // posting itself, and passes on only the errorMessage of the answer.
    await confirmStep(
      'paperBill',
      { androidKey: courier.androidKey, ...entry },
      [billPhoto(billPhotoForm('senderCopy', photo, courier, { bill }))],
      async (body) => (await postWhiteBill(body)).errorMessage,
    );
    // Reached only when confirmStep returns without throwing, so a step that throws leaves the
    // screen open with its input.
    leave(navigationGoBack, 1000);
  });

  // The payment method decides what the fee card shows. Later payment hides the prices but keeps
  // the COD fee switch, payment by the receiver shows the prices without the switch, and payment
  // by the sender shows both. Removing the photo sets it back to undefined, which makes send ask
  // for one again.
  return (
    <FormScreen
      header={
        <>
          <HeaderStyle2 title={localize('nhaplientrang')} />
          <CodeField placeholder="Nhập mã vận đơn" lookup={{ code, change: (typed) => change({ code: typed }) }} />
        </>
      }
      background={ColorPalette.background}
      busy={isSending || distance.isLoading}
      footer={
        <>
          <ButtonCameraFile setImageUrl={(taken) => change({ photo: taken })} />
          <CustomButton isSmall title="Xác nhận" style={styles.send} onPress={send} />
        </>
      }
    >
      <PhotoCard title="Hình ảnh" photos={photo ? [photo.uri] : []} onRemove={() => change({ photo: undefined })} />
      <TitledCard title="Phí dịch vụ">
        {priced.PayMethod === PAY.later ? (
          <Text>NGTTS sẽ không hiển thị giá</Text>
        ) : (
          <InfoRows item={{ order: priced, quote: priced.resultCal }} rows={priceRows} />
        )}
        {priced.PayMethod !== PAY.byReceiver && (
          <SwitchRow
            label="Người gửi trả phí COD"
            isOn={chargesCodFee}
            onChange={(isOn) => change({ chargesCodFee: isOn })}
          />
        )}
        <FieldRow>
          <WholeField label="Nhập phí khác" value={otherAmt} onChangeText={(typed) => change({ otherAmt: typed })} />
        </FieldRow>
        <OutlinedTextField label="Số km đề nghị" keyboardType="numeric" textRight="km" {...distance.field} />
      </TitledCard>
      <TitledCard title="Thông tin hàng hoá">
        <InfoRows item={priced} rows={[...serviceRows, ...quantityRows]} />
        <RoutePoints order={priced} />
      </TitledCard>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ send: { flex: 1 } });
