import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Heading } from '../parts/Block';
import { FooterButton } from '../parts/FooterButton';
import type { StaffChoices } from './useStaffFields';

const groups = [
  {
    field: 'typeSoft',
    title: 'Sắp xếp theo',
    options: ['Doanh số', 'Số lượng HĐ mới', 'Hoa hồng nhân viên', 'Tỷ lệ chốt HĐ', 'Hoa hồng KH'],
  },
  { field: 'ruleSoft', title: 'Quy tắc sắp xếp', options: ['Thấp -> Cao', 'Cao -> Thấp'] },
] as const;

type Props = {
  visible: boolean;
  choices: StaffChoices;
  onChange: (choices: StaffChoices) => void;
  onApply: () => void;
  onClose: () => void;
};

/** The service knows each option by its place, counted from 1. */
export const SortSheet = ({ choices, onChange, onApply, ...sheet }: Props) => (
  <ModalizeBottom {...sheet} label="Sắp xếp">
    <Heading>Sắp xếp</Heading>
    {groups.map(({ field, title, options }) => (
      <View key={field} role="radiogroup" aria-label={title} style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        {options.map((text, index) => (
          <PressBase
            key={text}
            role="radio"
            checked={choices[field] === index + 1}
            style={styles.option}
            onPress={() => onChange({ ...choices, [field]: index + 1 })}
          >
            {choices[field] === index + 1 ? <IconRadioOn /> : <IconRadioOff />}
            <Text style={styles.text}>{text}</Text>
          </PressBase>
        ))}
      </View>
    ))}
    <View style={styles.row}>
      <FooterButton text="Áp dụng" onPress={onApply} />
    </View>
  </ModalizeBottom>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 10 },
  title: { width: '100%', color: ColorPalette.secondaryText },
  option: { width: '50%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flex: 1 },
});
