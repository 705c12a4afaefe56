import { StyleSheet, View } from 'react-native';

import { HeaderButton, type HeaderIcon } from '@/components/headers/HeaderButton';
import { COLORS } from '@/constants/tokens';
import type { FieldProps } from './FieldBase';
import { LabelledInput } from './LabelledInput';

type Props = FieldProps & { icon?: HeaderIcon; onPress?: () => void };

/** A field with an action at its right end, such as reading a code. The action stays when the field is read-only. */
export function IconLabelledInput({ icon, onPress, ...field }: Props) {
  return (
    <LabelledInput
      trailing={
        icon && (
          <View>
            <View style={styles.tile} />
            <HeaderButton icon={icon} size={16} color={COLORS.primary} onPress={onPress} />
          </View>
        )
      }
      {...field}
    />
  );
}

const styles = StyleSheet.create({
  tile: { position: 'absolute', inset: 3, borderRadius: 8, backgroundColor: COLORS.primaryLight },
});
