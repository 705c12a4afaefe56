import { StyleSheet, View } from 'react-native';

import type { FieldProps } from '@/components/fields/FieldBase';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { HeaderButton, type HeaderIcon } from '@/components/headers/HeaderButton';
import { COLORS } from '@/constants/tokens';

type Props = FieldProps & {
  icon1: HeaderIcon;
  onPress1: () => void;
  icon2: HeaderIcon;
  onPress2: () => void;
};

/** A field with two actions at its right end. */
export function DoubleIconLabelledInput({ icon1, onPress1, icon2, onPress2, ...field }: Props) {
  return (
    <LabelledInput
      trailing={
        <View style={styles.icons}>
          <HeaderButton icon={icon1} color={COLORS.primary} onPress={onPress1} />
          <HeaderButton icon={icon2} color={COLORS.primary} onPress={onPress2} />
        </View>
      }
      {...field}
    />
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', gap: -4 }, // 18 between the icons, each in the middle of its place
});
