/*
 * Offers two sets of radio buttons, what to sort by and in which direction, and writes each press
 * into the choices of the screen that owns them. It keeps no state: the checked button follows
 * from the choices passed in. Pressing an option only changes the draft, and the button at the
 * bottom is what applies it.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { RadioRow } from '@/components/buttons/RadioRow';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { StaffChoices } from './useStaffFields';

/**
 * The position is the value that is sent, so inserting or moving an option changes the meaning of
 * those after it. "Hoa hồng KH" stands fifth and goes out as 5, "Cao -> Thấp" as 2. Texts must
 * differ within a group because they are also the React keys.
 */
const groups = [
  {
    field: 'typeSoft',
    title: 'Sắp xếp theo',
    options: ['Doanh số', 'Số lượng HĐ mới', 'Hoa hồng nhân viên', 'Tỷ lệ chốt HĐ', 'Hoa hồng KH'],
  },
  { field: 'ruleSoft', title: 'Quy tắc sắp xếp', options: ['Thấp -> Cao', 'Cao -> Thấp'] },
] as const;

/**
 * `visible` and `onClose` are passed straight on to the modal; the other three drive the radio
 * buttons and the apply button.
 */
type Props = {
  visible: boolean;
  choices: StaffChoices;
  onChange: (choices: StaffChoices) => void;
  onApply: () => void;
  onClose: () => void;
};

/** The service knows each option by its place, counted from 1. */
export const SortSheet = ({ choices, onChange, onApply, ...sheet }: Props) => (
  <ModalListLocation {...sheet} title="Sắp xếp">
    <View style={styles.content}>
      {groups.map(({ field, title, options }) => (
        <View key={field} role="radiogroup" aria-label={title} style={styles.group}>
          <Text style={styles.title}>{title}</Text>
          {options.map((text, index) => (
            <RadioRow
              key={text}
              label={text}
              checked={choices[field] === index + 1}
              style={styles.option}
              onPress={() => onChange({ ...choices, [field]: index + 1 })}
            />
          ))}
        </View>
      ))}
      <ButtonCustom
        title="Áp dụng"
        color={ColorPalette.ink}
        style={styles.button}
        textStyle={styles.apply}
        onPress={onApply}
      />
    </View>
  </ModalListLocation>
);

/**
 * Each group wraps: the title takes a full line, and the options of half the width follow in
 * pairs. Five options therefore fill three lines, the last with one.
 */
const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  group: { flexDirection: 'row', flexWrap: 'wrap' },
  title: { width: '100%', color: ColorPalette.secondaryText },
  option: { width: '50%' },
  button: { width: '100%' },
  apply: { color: ColorPalette.white },
});
