/*
 * Runs one order form through several families of input fields, so that their looks can be
 * compared on the same data. useForm holds the values, and field(name) connects an input to one of
 * them; typing a receiver in one section therefore changes it in the others. The province is
 * picked and not typed, so it travels in a props object shared by three PickFields. Codes, Login
 * and Search keep state of their own, which the footer's reset does not touch.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { fixed } from '@/components/data/useOptions';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { IconLabelledInput } from '@/components/fields/IconLabelledInput';
import { IconTextInput } from '@/components/fields/IconTextInput';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { MultilineInput } from '@/components/fields/MultilineInput';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { SearchBox } from '@/components/fields/SearchBox';
import { useForm } from '@/components/fields/useForm';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ProvinceAreaCodes } from '@/constants/places/ProvinceAreaCodes';
import { ColorPalette } from '@/constants/tokens';
import { showSuccessMessage } from '@/utils/messages';
import { phone, positive, required, type Rules } from '@/utils/rules';
import { searchable } from '@/utils/texts';
import { Section } from './Section';

/**
 * Gives both the start values and the type that the rules are checked against. The number of
 * packages is text as well, since it is edited in a text input.
 */
const emptyOrder = { receiver: '', phone: '', packages: '1', province: '', note: '' };

/**
 * note has no rule, which matches the hint under its field that it is optional.
 */
const orderRules: Rules<typeof emptyOrder> = { receiver: required, phone, packages: positive, province: required };

/**
 * Worked out once when the module loads, then shared by the province picker and Search.
 */
const places = ProvinceAreaCodes.map(({ name }) => name);

/** One order, in the fields of each look. */
export default function Fields() {
  const { form, change, field, errorOf, isValid, reset } = useForm(emptyOrder, orderRules);

  // Rebuilt on each render, so value and isChosen follow the form. The three uses add only look
  // and placeholder, which this object must not contain, because it is spread after them and would
  // win. errorOf comes last for the same reason: its props override earlier ones of the same name.
  const province = {
    label: 'Tỉnh/thành',
    search: 'Nhập để tìm kiếm',
    options: fixed(places),
    textOf: (place: string) => place,
    value: form.province,
    // Places are told apart by name alone, so two entries with an equal name would both appear
    // chosen.
    isChosen: (place: string) => place === form.province,
    onPick: (place: string) => change({ province: place }),
    // Goes back to the empty text of emptyOrder and not to undefined, because the form's type
    // wants a string.
    onClear: () => change({ province: '' }),
    ...errorOf('province'),
  };

  // Success has two effects here: the message and the reset.
  function send() {
    // Leaving before the reset keeps what was typed, so that a rejected order can be corrected.
    if (!isValid()) return;
    showSuccessMessage('Tạo thành công');
    reset();
  }

  return (
    <FormScreen
      title="Ô nhập liệu"
      background={ColorPalette.background}
      footer={
        <>
          <ButtonRow title="Làm mới" color={ColorPalette.Accent_5_4} onPress={reset} />
          <ButtonRow title="Xác nhận" color={ColorPalette.kavora} onPress={send} />
        </>
      }
    >
      <Section title="Nhập mã liên tục">
        <Codes />
      </Section>

      <Section title="Nhãn trên viền">
        <OutlinedTextField label="Người nhận" {...field('receiver')} />
        <OutlinedTextField label="Số điện thoại" keyboardType="number-pad" {...field('phone')} />
        <OutlinedTextField label="Số kiện" keyboardType="number-pad" textRight="kiện" {...field('packages')} />
        <PickField {...province} />
        <PressableTextField label="Ngày giao" iconRight="calendar" value="26-12-2026" editable={false} />
        <OutlinedTextField
          label="Người phê duyệt"
          iconRight="account"
          value="NV0012 - Nguyễn Thị Ánh"
          editable={false}
        />
        <OutlinedTextField label="Ghi chú" numberOfLines={3} infoText="Không bắt buộc" {...field('note')} />
      </Section>

      <Section title="Nhãn phía trên">
        <View style={styles.row}>
          <ClearableTextField label="Người nhận" required clearable style={styles.half} {...field('receiver')} />
          <ClearableTextField label="Số điện thoại" required clearable style={styles.half} {...field('phone')} />
        </View>
        <PickField look="bordered" placeholder="Chọn tỉnh/thành" {...province} />
        <ClearableTextField label="Mã vận đơn" value="DO2612000123" editable={false} style={styles.whole} />
      </Section>

      <Section title="Biểu mẫu giao nhận">
        <LabelledInput label="Người nhận" required placeholder="Nhập tên người nhận" {...field('receiver')} />
        <IconLabelledInput
          label="Số điện thoại"
          icon="search"
          onPress={() => showSuccessMessage('Tìm khách hàng')}
          {...field('phone')}
        />
        <PickField look="form" placeholder="Chọn tỉnh/thành" {...province} />
        <MultilineInput label="Ghi chú" placeholder="Nhập ghi chú" {...field('note')} />
      </Section>

      <Section title="Đăng nhập">
        <Login />
      </Section>

      <Section title="Tìm trong danh sách">
        <Search />
      </Section>
    </FormScreen>
  );
}

/**
 * Collects codes one after another from a single input. Pressing the input's button only fills in
 * a sample code; it joins the list when editing ends, like a typed one.
 */
function Codes() {
  const [codes, setCodes] = useState<string[]>([]);
  const [code, setCode] = useState('');

  // The field is emptied in either case, ready for the next code. The check stops an edit that
  // ends with nothing typed from adding a blank entry. Repeats are kept: entering A1 twice gives a
  // count of 2.
  function take() {
    if (code) setCodes([...codes, code]);
    setCode('');
  }

  return (
    <>
      <ScanTextInput
        placeholder="Nhập mã DO hoặc phiếu gửi"
        value={code}
        onChangeText={setCode}
        onEndEditing={take}
        onPress={() => setCode('DO2612000123')}
      />
      <Text>
        {codes.length} mã: {codes.join(', ')}
      </Text>
    </>
  );
}

/**
 * Both inputs are controlled, so they need state to show what is typed. The values stay in this
 * component and go when it unmounts.
 */
function Login() {
  const [name, setName] = useState('');
  const [password, setPassword] = useState('');
  return (
    <>
      <IconTextInput
        icon={<MaterialCommunityIcons name="account" size={20} style={styles.icon} />}
        placeholder="Email nhân viên"
        value={name}
        onChangeText={setName}
        style={styles.whole}
      />
      <IconTextInput
        icon={<MaterialCommunityIcons name="key" size={20} style={styles.icon} />}
        secure
        placeholder="Mật khẩu"
        value={password}
        onChangeText={setPassword}
        style={styles.whole}
      />
    </>
  );
}

/**
 * Filters the whole list again on each keystroke. The count covers all matches while only five
 * names are printed: 12 matches show 12 and the first five.
 */
function Search() {
  const [text, setText] = useState('');
  // Both sides pass through searchable, so a place and the typed text are compared in the same
  // form; converting only one could miss matches.
  const found = places.filter((place) => searchable(place).includes(searchable(text)));
  return (
    <>
      <SearchBox placeholder="Tìm tỉnh/thành" value={text} setValue={setText} />
      <Text>
        {found.length} tỉnh/thành: {found.slice(0, 5).join(', ')}
      </Text>
    </>
  );
}

/**
 * half splits the width of row evenly between two fields, so it belongs inside row; whole is for a
 * field that stands alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  whole: { width: '100%' },
  icon: { marginLeft: 14 },
});
