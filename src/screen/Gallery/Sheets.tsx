/*
 * Opens sheets, dialogs, overlays and messages from a column of buttons. One state value names the
 * open sheet: a button sets it, each sheet compares it with its own name, and close clears it, so
 * no two of these named sheets show at once. The handlers that confirm share one simulated
 * sending, which runs the loading overlay, closes the sheet and reports success. PickField is the
 * exception, as the page keeps only its value and not whether it is open.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { fixed } from '@/components/data/useOptions';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { BottomActionSheet } from '@/components/sheets/BottomActionSheet';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ModalWithSearch } from '@/components/sheets/ModalWithSearch';
import { OptionList } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { Text } from '@/components/text';
import { ProvinceAreaCodes } from '@/constants/places/ProvinceAreaCodes';
import { STATUS_DRIVER } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';

/**
 * A name is at once the state value, the button caption and the React key, so each must be
 * distinct. The ModalNoti variants carry a suffix because one component is shown in three set-ups.
 * Using the union in entry and shown makes a misspelt name a type error.
 */
type Sheet =
  | 'ModalizeBottom'
  | 'ModalBottom'
  | 'BottomActionSheet'
  | 'ModalWithSearch'
  | 'OptionList'
  | 'FilterSheet'
  | 'ModalNoti'
  | 'ModalNoti có lý do'
  | 'ModalNoti một nút'
  | 'AgreeCancelDialog'
  | 'ReasonSheet';

/**
 * Every key is optional, so {} is a valid filter and serves both as the first state and as the
 * initial value given to FilterSheet. JSON.stringify skips keys that are undefined, so the text on
 * the page lists only those with a value.
 */
type Filter = {
  bill?: string;
  /**
   * Filled together with status_name by one choice: this takes the option's id, the other its
   * name.
   */
  status?: string;
  status_name?: string;
  province?: string;
  from?: string;
  to?: string;
  issues?: string;
};

/**
 * Each entry describes one control and the filter keys it fills. In sets, the left side is the
 * filter key and the right side the property of the picked option, so one pick can fill two keys,
 * as the driver status does. The province keeps only its name. The last field shows a word but
 * stores 'Y' or 'N'.
 */
const filterFields: FilterField<keyof Filter>[] = [
  { kind: 'text', label: 'Mã vận đơn', name: 'bill' },
  {
    kind: 'choice',
    label: 'Trạng thái tài xế',
    options: fixed(STATUS_DRIVER),
    sets: { status_name: 'name', status: 'id' },
  },
  {
    kind: 'choice',
    label: 'Tỉnh/thành',
    search: 'Nhập để tìm kiếm',
    options: fixed(ProvinceAreaCodes),
    sets: { province: 'name' },
  },
  { kind: 'days', from: 'from', to: 'to' },
  {
    kind: 'options',
    label: 'Sự cố',
    name: 'issues',
    options: [
      { text: 'Có', value: 'Y' },
      { text: 'Không', value: 'N' },
    ],
  },
];

/**
 * The texts are their own identity: they are used as keys and compared directly in the chosen
 * list, so they must not repeat. The search is a case-sensitive substring test: "Người" finds two
 * of them, "người" none, and an empty search finds all four.
 */
const reasons = ['Người nhận hẹn lại ngày', 'Không liên lạc được', 'Sai địa chỉ', 'Người nhận từ chối'];

/** Every sheet stays until the section clears its flag, as on a screen. */
export default function Sheets() {
  // Undefined means that no sheet is open.
  const [sheet, setSheet] = useState<Sheet>();
  // Undefined after clearing, hence the optional access to its name. The chosen option is found by
  // reference, so an equal copy of a province would not be marked.
  const [province, setProvince] = useState(ProvinceAreaCodes[0]);
  // Picking toggles a reason and always builds a new array: with [A], picking B gives [A, B], and
  // picking A then gives [B]. Closing the sheet keeps the choice, and the footer shows its length.
  const [chosen, setChosen] = useState<string[]>([]);
  // Applying replaces the whole filter instead of merging into it, so the sheet has to hand over
  // every key that should remain.
  const [filter, setFilter] = useState<Filter>({});
  // Shared by the search sheet, the ModalNoti with a reason and ReasonSheet. Closing does not
  // clear it, so text typed in one is still there in the next.
  const [text, setText] = useState('');
  // Undefined hides the overlay; a value shows it and selects which one of the overlay's three
  // props is set.
  const [loading, setLoading] = useState<'isPackage' | 'isOther' | 'textcustom'>();

  // Clears only the open sheet. It also serves as setModalVisible, where any argument is ignored
  // and every call closes.
  const close = () => setSheet(undefined);
  // Builds the pair of props that most sheets take. BottomActionSheet and ModalWithSearch use
  // other prop names, so they are wired by hand.
  const shown = (name: Sheet) => ({ visible: sheet === name, onClose: close });

  // The sheet stays open under the overlay for the 1.5 seconds of waiting. Then the overlay goes
  // first, the sheet next, and the message comes last, so it is not raised while either is still
  // set to show.
  async function send() {
    setLoading('textcustom');
    await new Promise((resolve) => setTimeout(resolve, 1500));
    setLoading(undefined);
    close();
    showSuccessMessage('Cập nhật thành công');
  }

  // Shows one kind of overlay without touching the open sheet. The timer is what ends it after 2.5
  // seconds, as the buttons that start it have no other way to clear it.
  function wait(kind: typeof loading) {
    setLoading(kind);
    setTimeout(() => setLoading(undefined), 2500);
  }

  // A plain function that returns an element, not a component. Pressing overwrites the previous
  // name, so no earlier sheet has to be closed first.
  const entry = (name: Sheet) => <Entry key={name} text={name} onPress={() => setSheet(name)} />;

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PickField
        label="Tỉnh/thành"
        title="Chọn tỉnh/thành"
        search="Nhập để tìm kiếm"
        value={province?.name}
        options={fixed(ProvinceAreaCodes)}
        textOf={({ name }) => name}
        isChosen={(option) => option === province}
        onPick={setProvince}
        onClear={() => setProvince(undefined)}
      />

      {entry('OptionList')}
      <OptionList
        {...shown('OptionList')}
        many
        title="Chọn lý do"
        options={fixed(reasons)}
        textOf={(reason) => reason}
        isChosen={(reason) => chosen.includes(reason)}
        onPick={(reason) =>
          setChosen(chosen.includes(reason) ? chosen.filter((one) => one !== reason) : [...chosen, reason])
        }
        footer={<PrimaryButton title={`Áp dụng (${chosen.length})`} style={styles.wide} onPress={close} />}
      />

      {entry('FilterSheet')}
      <Text>{JSON.stringify(filter)}</Text>
      <FilterSheet {...shown('FilterSheet')} fields={filterFields} filter={filter} initial={{}} onApply={setFilter} />

      {entry('ModalizeBottom')}
      <ModalizeBottom {...shown('ModalizeBottom')} label="Chi tiết chuyến xe">
        <Text style={styles.title}>Chi tiết chuyến xe</Text>
        <Text>Kéo xuống, bấm ra ngoài hoặc bấm phím quay lại để đóng.</Text>
      </ModalizeBottom>

      {entry('ModalBottom')}
      <ModalBottom {...shown('ModalBottom')} label="Mô tả công việc">
        <Text style={styles.title}>Mô tả công việc</Text>
        <Text>Lái xe tuyến Hà Nội - Hải Phòng, nhận hàng lúc 5 giờ sáng tại kho Long Biên.</Text>
        <PrimaryButton title="Đóng" style={styles.wide} onPress={close} />
      </ModalBottom>

      {entry('BottomActionSheet')}
      <BottomActionSheet
        showSheet={sheet === 'BottomActionSheet'}
        handleClose={close}
        label="Bổ sung ảnh"
        content={['Bổ sung ảnh', 'Không bổ sung ảnh'].map((choice) => (
          <Entry key={choice} text={choice} onPress={close} />
        ))}
      />

      {entry('ModalWithSearch')}
      <ModalWithSearch
        modalVisible={sheet === 'ModalWithSearch'}
        setModalVisible={close}
        search={text}
        setSearch={setText}
        Content={reasons
          .filter((reason) => reason.includes(text))
          .map((reason) => (
            <Entry key={reason} text={reason} onPress={close} />
          ))}
      />

      {entry('ModalNoti')}
      <ModalNoti
        {...shown('ModalNoti')}
        modalType="confirm"
        iconName="check-circle"
        iconColor={ColorPalette.success}
        title="Bạn có chắc muốn xác nhận?"
        onConfirm={send}
      />

      {entry('ModalNoti có lý do')}
      <ModalNoti
        {...shown('ModalNoti có lý do')}
        modalType="confirm"
        iconName="close-circle"
        iconColor={ColorPalette.bad}
        confirmButtonColor={ColorPalette.bad}
        confirmTextColor="white"
        title="Bạn có chắc muốn từ chối sự cố này?"
        isReject
        textInput={text}
        onChangeText={setText}
        onConfirm={send}
      />

      {entry('ModalNoti một nút')}
      <ModalNoti {...shown('ModalNoti một nút')} iconName="cancel" title="Phiếu này đã được duyệt" />

      {entry('AgreeCancelDialog')}
      <AgreeCancelDialog
        visible={sheet === 'AgreeCancelDialog'}
        onClose={close}
        onConfirm={send}
        title="Chú ý"
        text="Bạn có muốn nhận bảng kê này?"
      />

      {entry('ReasonSheet')}
      <ReasonSheet
        {...shown('ReasonSheet')}
        title="Lý do từ chối nhận xe"
        label="Nhập lý do từ chối nhận xe"
        missing="Vui lòng nhập lý do từ chối"
        confirmText="Từ chối"
        reason={text}
        setReason={setText}
        onConfirm={send}
      />

      <Entry text="LoadingOverlay" onPress={() => wait('textcustom')} />
      <Entry text="LoadingOverlay isPackage" onPress={() => wait('isPackage')} />
      <Entry text="LoadingOverlay isOther" onPress={() => wait('isOther')} />
      <LoadingOverlay
        isLoading={!!loading}
        isPackage={loading === 'isPackage'}
        isOther={loading === 'isOther'}
        textcustom={loading === 'textcustom' ? 'Đang gửi dữ liệu' : undefined}
      />

      <Entry text="showSuccessMessage" onPress={() => showSuccessMessage('Cập nhật thành công')} />
      <Entry text="showWarningMessage" onPress={() => showWarningMessage('Đã bật bluetooth !')} />
      <Entry text="showErrorMessage" onPress={() => showErrorMessage('Có lỗi xảy ra. Vui lòng thử lại.')} />
    </ScrollView>
  );
}

/**
 * Sheets refers to this constant before its declaration, which works because the reference is only
 * followed while rendering, after the module has been evaluated.
 */
const Entry = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <ButtonRow title={text} color={ColorPalette.background} onPress={onPress} />
);

const styles = StyleSheet.create({
  page: { gap: 4, padding: 16, backgroundColor: ColorPalette.white },
  title: { marginBottom: 12, fontSize: 17, fontWeight: '600' },
  wide: { width: '100%' },
});
