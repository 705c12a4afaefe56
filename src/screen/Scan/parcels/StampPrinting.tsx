import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { arrivals } from '@/components/capture/arrivals';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { LabelPicture } from '@/components/printing/LabelPicture';
import { readLabels } from '@/components/printing/readLabels';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { BrandColors } from '@/constants/tokens';
import { BluetoothManager } from '@/platform/printer';
import { usePrintedPaper } from '@/platform/printer/paper';
import { CameraScanner } from '../kit/CameraScanner';
import { FlashMessageError, FlashMessageInfo, FlashMessageSuccess } from '../kit/feedback';
import { BluetoothIcon, PackageBoxIcon, ResetArrowsIcon, ScanCodeIcon } from '../kit/icons';
import { ScanButton } from '../kit/ScanButton';
import { CameraButton, ScanInput } from '../kit/ScanInput';
import { ScanForm } from '../kit/ScanScreen';
import { ScanText } from '../kit/ScanText';
import { ModalWarning } from '../kit/sheets';
import { ScanDeviceSetting, useScanDevice } from '../kit/useScanDevice';
import { findOrder } from './findOrder';
import { PrinterSheet } from './PrinterSheet';
import { noRange, numberTyped, problemOfRange, stampsOf } from './stamps';
import { useStampPrinter } from './useStampPrinter';

async function checkBill(code: string) {
  const order = await findOrder(code);
  FlashMessageSuccess('Kiểm tra thành công', '...');
  return order;
}

/** Prints a stamp for each package of a bill: always of the bill that the field names. */
export default function StampPrinting() {
  const hasScanner = useScanDevice()[0] === ScanDeviceSetting.scanner;
  const bill = useLookup(checkBill, { silent: true });
  const [range, setRange] = useState(noRange);
  const [sheet, setSheet] = useState<'camera' | 'reset'>();
  const printer = useStampPrinter();
  const close = () => setSheet(undefined);

  async function check() {
    if (bill.record) return bill.record;
    if (!bill.code.trim()) return FlashMessageInfo('Vui lòng nhập mã tem kiện đầy đủ !');
    if (bill.code !== bill.code.toUpperCase()) return FlashMessageInfo('Mã tem kiện phải là chữ hoa !');
    return bill.look();
  }

  const [print, isPreparing] = useAction(async () => {
    if (!bill.code) return FlashMessageInfo('Vui lòng quét hoặc nhập tem kiện !');
    const order = await check();
    if (!order) return FlashMessageError('Bill không tồn tại, không thể in !');
    const problem = problemOfRange(range);
    if (problem) return FlashMessageInfo(problem);
    Keyboard.dismiss();
    await printer.print(stampsOf(order, range));
  });

  function reset() {
    bill.clear();
    setRange(noRange);
    close();
  }

  const end = (name: keyof typeof range, most: number) => ({
    icon: PackageBoxIcon,
    keyboardType: 'number-pad' as const,
    value: String(range[name]),
    onChangeText: (text: string) => setRange({ ...range, [name]: numberTyped(text, most) ?? range[name] }),
  });

  return (
    <ScanForm
      title="Chọn thiết bị scan"
      busy={isPreparing || printer.isPrinting}
      right={<Tools onReset={() => setSheet('reset')} />}
    >
      <ScanInput
        placeholder={hasScanner ? 'Quét mã kiện' : 'Nhập mã kiện'}
        icon={ScanCodeIcon}
        trailing={!hasScanner && <CameraButton onPress={() => setSheet('camera')} />}
        value={bill.record?.DOCode || bill.code}
        selectTextOnFocus
        autoCorrect={false}
        onChangeText={bill.change}
        onEndEditing={check}
      />
      <ScanText look="hint">Sử dụng máy scan kết nối Bluetooth với điện thoại để quét mã</ScanText>
      <ScanText look="heading">Chọn túi kiện cần in</ScanText>
      <ScanInput label="Từ kiện số:" {...end('numFrom', 98)} />
      <ScanInput label="Đến kiện số:" {...end('numTo', 99)} />
      <ScanButton title="In tem kiện" style={styles.print} onPress={print} />
      <PrintedStamps />
      <ModalWarning
        visible={sheet === 'reset'}
        title="Bạn có chắc muốn xóa toàn bộ đơn kiện?"
        onClose={close}
        onPressYes={reset}
      />
      {sheet === 'camera' && (
        <ModalCameraScan onClose={close} onCode={async (code) => (await bill.look(code)) && close()} />
      )}
      <PrinterSheet {...printer.sheet} />
    </ScanForm>
  );
}

function Tools({ onReset }: { onReset: () => void }) {
  const [isEnable, setEnable] = useState(false);

  async function enable() {
    try {
      if (!isEnable) await BluetoothManager.enableBluetooth();
      setEnable(true);
      FlashMessageInfo('Đã bật bluetooth !');
    } catch {
      FlashMessageError('Lỗi không thể bật !');
    }
  }

  return (
    <View style={styles.tools}>
      <IconPress label="Bật Bluetooth" onPress={enable}>
        <BluetoothIcon color={isEnable ? undefined : BrandColors.neutral_2_4} />
      </IconPress>
      <IconPress label="Xoá" onPress={onReset}>
        <ResetArrowsIcon />
      </IconPress>
    </View>
  );
}

function ModalCameraScan({ onCode, onClose }: { onCode: (code: string) => void; onClose: () => void }) {
  const [codes] = useState(arrivals);
  return (
    <ModalListLocation
      visible
      title="Quét mã kiện"
      height="85%"
      scrolls={false}
      style={styles.camera}
      onClose={onClose}
    >
      <CameraScanner onBarCodeRead={(code) => codes.isNew(code) && onCode(code)} />
    </ModalListLocation>
  );
}

/** What a browser's stand-in for the printer has printed. A phone has nothing here. */
const PrintedStamps = () => (
  <View style={styles.stamps}>
    {readLabels(usePrintedPaper()).map((lines, index) => (
      <LabelPicture key={index} lines={lines} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  print: { marginTop: 10 },
  tools: { flexDirection: 'row' },
  camera: { flex: 1 },
  stamps: { alignItems: 'center', gap: 16 },
});
