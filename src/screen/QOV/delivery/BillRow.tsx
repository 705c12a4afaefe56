import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { CameraOnly } from '@/components/photos/CameraOnly';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Picture } from '@/components/Picture';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { useAgreed } from '@/features/partialDelivery/useAgreed';
import type { Photo } from '@/platform/images';
import { amountOf, numberWithDot } from '@/utils/numbers';
import type { MultiBillItem } from './manyBills';
import { useListed } from './useListed';

type Props = {
  item: MultiBillItem;
  /** Its second code has not been read yet. */
  needsCode: boolean;
  /** Off while one photo stands for all bills. */
  takesPhoto: boolean;
  onPhoto: (photo?: Photo) => void;
  onRemove: () => void;
  /** It is delivered in part, and so alone. */
  onPart: () => void;
  /** The amounts are pressed, to correct them. */
  onPress: () => void;
};

/** One of the bills that are delivered together. */
export function BillRow({ item, needsCode, takesPhoto, onPhoto, onRemove, onPart, onPress }: Props) {
  const { bill, ReceiverName, CODAmt, ZephraAmt, CODFee, SenderPayCod, TranAmt, imagedata, errorMessage } = item;
  const { question } = useAgreed('QOV', useListed(bill), onPart);

  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.whose}>
          <Text style={styles.code}>{bill}</Text>
          {!!ReceiverName && <Text>{ReceiverName}</Text>}
        </View>
        {needsCode && <Picture name="warning" size={22} label="Chưa quét mã QR" />}
        {!needsCode && !!errorMessage && <Picture name="exclamation" size={22} label="Bị từ chối" />}
        {imagedata && <PhotoGrid photos={[imagedata.uri]} size={50} onRemove={() => onPhoto(undefined)} />}
        {takesPhoto && <CameraOnly buttoncustom typeScan="2" setImageUrl={onPhoto} />}
        <IconPress label={`Xoá ${bill}`} onPress={onRemove}>
          <Picture name="trash" size={22} />
        </IconPress>
      </View>
      <PressBase label={`Sửa tiền ${bill}`} style={styles.amounts} onPress={onPress}>
        <View style={styles.line}>
          <Text style={styles.amount}>Tiền thu hộ: {numberWithDot(CODAmt)}</Text>
          <Text style={styles.amount}>Zephra: {numberWithDot(ZephraAmt)}</Text>
        </View>
        {SenderPayCod === 'N' && <Text>Phí thu hộ: {numberWithDot(CODFee)}</Text>}
        {amountOf(TranAmt) > 0 && <Text style={styles.paid}>Đã thanh toán: {numberWithDot(TranAmt)}</Text>}
      </PressBase>
      {needsCode && <Text style={styles.note}>Quét thêm mã QR định tính trên vận đơn này</Text>}
      {!!errorMessage && <Text style={styles.error}>Lỗi: {errorMessage}</Text>}
      <AgreeCancelDialog {...question} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    padding: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.blurBorder1,
    backgroundColor: ColorPalette.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  whose: { flex: 1 },
  code: FONTS.h6,
  amounts: { minHeight: 44, justifyContent: 'center' },
  amount: { flex: 1 },
  paid: { color: ColorPalette.success },
  note: { color: ColorPalette.warning },
  error: { color: ColorPalette.red },
});
