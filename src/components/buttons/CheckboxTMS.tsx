import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = {
  content?: string;
  isChecked?: boolean;
  /** Both are reported with a press. */
  index?: number;
  value?: number;
  onChangeValue?: (pressed: { index: number; value: number }) => void;
  mainStyle?: PressProps['style'];
};

/** The black box with the yellow tick, before its label. */
export const CheckboxTMS = ({
  content = '',
  isChecked = false,
  index = 0,
  value = 0,
  onChangeValue,
  mainStyle,
}: Props) => (
  <PressBase
    role="checkbox"
    label={content}
    checked={isChecked}
    style={[styles.row, mainStyle]}
    onPress={() => onChangeValue?.({ index, value })}
  >
    <View style={[styles.box, { backgroundColor: isChecked ? 'black' : 'white' }]}>
      {isChecked && <Check size={16} strokeWidth={3} color={ColorPalette.kavora} />}
    </View>
    <Text style={styles.label}>{content}</Text>
  </PressBase>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'black',
  },
  label: { flexShrink: 1, fontSize: 16, color: 'black' },
});
