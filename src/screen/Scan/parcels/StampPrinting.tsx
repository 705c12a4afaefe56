/*
 * Takes a bill code and a range of package numbers, and prints one stamp for each number. The bill
 * hook owns the code and the record found for it, the screen owns the range and its open sheet,
 * and the printer hook owns the choice of printer. Printing goes through the code, the bill, the
 * range and the printer in that order, and the first one that fails ends it with a message. A
 * reset clears the bill and the range but leaves the printer as it is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { arrivals } from '@/components/capture/arrivals';
import { useAction } from '@/components/data/useAction';
import { LabelPicture } from '@/components/printing/LabelPicture';
import { readLabels } from '@/components/printing/readLabels';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { BrandColors } from '@/constants/tokens';
import { leaveFocus } from '@/platform/focus';
import { BluetoothManager } from '@/platform/printer';
import { usePrintedPaper } from '@/platform/printer/paper';
import { CameraScanner } from '../shared/CameraScanner';
import { FlashMessageError, FlashMessageInfo } from '../shared/feedback';
import { BluetoothIcon, PackageBoxIcon, ResetArrowsIcon, ScanCodeIcon } from '../shared/icons';
import { ScanButton } from '../shared/ScanButton';
import { CameraButton, ScanInput } from '../shared/ScanInput';
import { ScanForm } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { ModalWarning } from '../shared/sheets';
import { ScanDeviceSetting, useScanDevice } from '../shared/useScanDevice';
import { PrinterSheet } from './PrinterSheet';
import { noRange, numberTyped, problemOfRange, stampsOf } from './stamps';
import { useBill } from './useBill';
import { useStampPrinter } from './useStampPrinter';

/** Prints a stamp for each package of a bill: always of the bill that the field names. */
export default function StampPrinting() {
  // Decides only the placeholder and whether the camera button is there; the field is otherwise
  // the same for both devices.
  const hasScanner = useScanDevice()[0] === ScanDeviceSetting.scanner;
  const bill = useBill();
  const [range, setRange] = useState(noRange);
  // One value for both, so the camera and the reset warning cannot be open together. The printer
  // sheet is not among them, as its visibility comes from the printer hook.
  const [sheet, setSheet] = useState<'camera' | 'reset'>();
  const printer = useStampPrinter();
  const close = () => setSheet(undefined);

  const [print, isPreparing] = useAction(async () => {
    leaveFocus();
    if (!bill.code) return FlashMessageInfo('Vui lòng quét hoặc nhập tem kiện !');
    // A record that is already there comes back at once; otherwise the code now in the field is
    // looked up. The stamps are built from this result and not from an earlier one.
    const order = await bill.check();
    if (!order) return FlashMessageError(bill.whyNone('Bill không tồn tại, không thể in !'));
    // Has to come before stampsOf, which counts from the first number to the last and does not
    // test them itself.
    const problem = problemOfRange(range);
    if (problem) return FlashMessageInfo(problem);
    await printer.print(stampsOf(order, range));
  });

  function reset() {
    bill.clear();
    setRange(noRange);
    close();
  }

  // The two ends are not compared while typing, because going from 2 to 10 passes through 2 to 1
  // on the way. The comparison waits for the print button.
  const end = (name: keyof typeof range, most: number) => ({
    icon: PackageBoxIcon,
    keyboardType: 'number-pad' as const,
    value: String(range[name]),
    // A refused text keeps the old number: with a limit of 98, typing 99 gives undefined and the
    // field stays as it was. An emptied field gives 0, which has to be stored, so the fallback
    // tests for undefined and not for a falsy value.
    onChangeText: (text: string) => setRange({ ...range, [name]: numberTyped(text, most) ?? range[name] }),
  });

  // Once a bill is found, the field shows its DOCode, or the code itself if the record has none.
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
        takesCodes
        autoCorrect={false}
        onChangeText={bill.type}
        onEndEditing={bill.check}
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
      {sheet === 'camera' && <ModalCameraScan bill={bill} onClose={close} />}
      <PrinterSheet {...printer.sheet} />
    </ScanForm>
  );
}

/**
 * The flag records only that enabling has succeeded from this button. It starts as false on each
 * mount, whatever state Bluetooth is in.
 */
function Tools({ onReset }: { onReset: () => void }) {
  const [isEnable, setEnable] = useState(false);

  async function enable() {
    try {
      // After one success, further presses skip the call and just repeat the message.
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

/** Stays open until a bill is found. Left without one, the field has its text of before. */
function ModalCameraScan({ bill, onClose }: { bill: ReturnType<typeof useBill>; onClose: () => void }) {
  // React calls arrivals once, on the first render. The sheet is mounted anew at each opening, so
  // each opening has its own memory of codes and can read one again that an earlier opening had
  // seen.
  const [codes] = useState(arrivals);
  // Kept from the first render, because lookups made here go through the same bill as the field
  // and may replace its text.
  const [before] = useState(bill.code);

  async function read(code: string) {
    // A code that is not new is passed over without a request. A miss leaves the sheet open, ready
    // for the next code.
    if (codes.isNew(code) && (await bill.look(code))) onClose();
  }

  function giveUp() {
    bill.change(before);
    onClose();
  }

  return (
    <ModalListLocation visible title="Quét mã kiện" height="85%" scrolls={false} style={styles.camera} onClose={giveUp}>
      <CameraScanner onBarCodeRead={read} />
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
