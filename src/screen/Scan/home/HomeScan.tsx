/*
 * Shows the start screen of the scanning tools: a field that opens a warehouse code, and tiles
 * that lead elsewhere. A typed code is kept trimmed in state, and `check` passes it to
 * `useOpenCode`, which asks the service and navigates. Meanwhile the form is shown as busy, and a
 * refusal comes back here to be worded.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { BrandColors } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { leaveFocus } from '@/platform/focus';
import { loadSounds } from '@/platform/sound';
import { useUser } from '@/store/users';
import { showWarningMessage } from '@/utils/messages';
import { useOpenCode } from '../codes/useOpenCode';
import { FlashMessageError } from '../shared/feedback';
import * as icons from '../shared/icons';
import { ScanInput } from '../shared/ScanInput';
import { ScanForm } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { Tiles } from '../shared/Tiles';

/**
 * `as const` keeps each route a literal, so `navigate` can check it against the known screens.
 */
const dataItemHome_QOV = [
  { title: 'Chọn thiết bị scan', icon: icons.ScannerGunIcon, route: 'SelectDevice' },
  { title: 'In tem kiện', icon: icons.StampPrinterIcon, route: 'StampPrinting' },
  { title: 'Tạo mã XNK', icon: icons.BarcodeFrameIcon, route: 'CreateCodeWareHouse' },
  { title: 'Danh sách mã XNK', icon: icons.CodeListDocumentIcon, route: 'ListingCodeWarehouse' },
  { title: 'Phân loại hàng', icon: icons.SortingFunnelIcon, route: 'PackageClassificationQOV' },
  { title: 'Lịch sử XNK', icon: icons.HistoryDocumentIcon, route: 'CompletedHistory' },
] as const;

/** Opens a warehouse code, or one of the other tools. */
export default function HomeScan() {
  const name = useUser('Scan')?.partner_name;
  const [code, setCode] = useState('');
  const isFocused = useIsFocused(); // what is scanned while a code opens is named then, and does not act after Back
  // The service's 'not found value' is replaced by a text with the code in it; other refusals are
  // shown as they came. The code is taken from the callback, since the field may hold another one
  // by then.
  const [open, isOpening] = useOpenCode(({ message }, value) =>
    FlashMessageError('Cảnh báo', message.includes('not found value') ? `Không tìm thấy mã XNK: ${value}` : message),
  );
  // Loads the sounds once, when the screen mounts. `void` keeps the effect from returning a value,
  // which React would take for a cleanup.
  useEffect(() => void loadSounds(), []);

  function check() {
    // The field trims its text, so spaces alone count as empty too.
    if (!code) return showWarningMessage('Vui lòng nhập đầy đủ');
    leaveFocus();
    // The promise can be left alone, because `open` catches a failed check and reports it.
    void open(code);
  }

  return (
    <ScanForm header={<HeaderWithUser userName={name} buttons={[]} />} busy={isOpening}>
      <View style={styles.row}>
        <ScanInput
          placeholder="Nhập mã xuất nhập kho"
          icon={icons.ScanCodeIcon}
          value={code}
          takesCodes={isFocused}
          autoCorrect={false}
          style={styles.field}
          onChangeText={(text) => setCode(text.trim())}
          onSubmit={check}
        />
        <IconPress label="Mở mã" style={styles.go} onPress={check}>
          <icons.GoArrowButtonIcon />
        </IconPress>
      </View>
      <ScanText look="heading">Chức năng khác</ScanText>
      <Tiles tiles={dataItemHome_QOV} onPress={({ route }) => navigate(route)} />
    </ScanForm>
  );
}

/**
 * The button has a fixed width of 50 and the field takes the rest of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: 5, marginBottom: 10 },
  field: { flex: 1 },
  go: { width: 50, borderRadius: 11, backgroundColor: BrandColors.neutral_2_1 },
});
