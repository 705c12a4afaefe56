/*
 * Draws a pressable white box with an optional icon and a label, centred in an outer wrapper.
 * Styles passed for the wrapper, the label or the disabled box replace the defaults instead of
 * adding to them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { BrandColors } from '@/constants/tokens';

type Props = {
  title?: string;
  onPress?: () => void;
  svg?: ReactNode;
  disable?: boolean;
  /** The outer wrapper. */
  style?: StyleProp<ViewStyle>;
  /**
   * Replaces the disabled colour of the label too, so a host that sets this has to vary it by
   * itself.
   */
  textStyle?: StyleProp<TextStyle>;
  /** The box while it can be pressed, and while it cannot. */
  border?: StyleProp<ViewStyle>;
  /**
   * Takes the place of `border` while disabled; the two are never applied together. Left out, it
   * is a thin outline.
   */
  borderDisable?: StyleProp<ViewStyle>;
};

/** A box with an icon before its label. */
export function IconTitleButton({
  title,
  onPress,
  svg,
  disable,
  style = styles.wrapper,
  textStyle = [styles.label, disable && styles.disabledLabel],
  border,
  borderDisable = styles.disabled,
}: Props) {
  return (
    <View style={[styles.centre, style]}>
      <PressBase
        disabled={disable}
        style={[styles.centre, styles.box, disable ? borderDisable : border]}
        onPress={onPress}
      >
        {svg}
        <Text style={[textStyle, !!svg && styles.besideIcon]}>{title}</Text>
      </PressBase>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { marginTop: 50 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  box: { minHeight: 41, borderRadius: 7, backgroundColor: BrandColors.white },
  disabled: { borderWidth: 1, borderColor: BrandColors.placeholder },
  label: { fontSize: 16, fontWeight: '400', color: '#373A3C' },
  disabledLabel: { color: BrandColors.placeholder },
  besideIcon: { marginLeft: 5 },
});
