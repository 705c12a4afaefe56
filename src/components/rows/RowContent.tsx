import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, responsiveHeight, textStyle } from '@/constants/tokens';

type Props = {
  /** The label, with its colon. */
  leftValue?: string;
  iconleft?: ReactNode;
  rightValue?: string | number | null;
  iconRight?: ReactNode;
  /** Stands in the place of the value and its icon. */
  rightComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  containerLeftStyle?: StyleProp<ViewStyle>;
  containerRightStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
  /** Also the style of a box around the value: a background colour makes the value a badge. */
  rightTextStyle?: StyleProp<TextStyle>;
};

/** A label on the left, its value on the right. */
export function RowContent({
  leftValue,
  iconleft,
  rightValue,
  iconRight,
  rightComponent,
  containerStyle,
  containerLeftStyle,
  containerRightStyle,
  leftTextStyle,
  rightTextStyle,
}: Props) {
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[styles.box, styles.left, containerLeftStyle]}>
        {iconleft}
        <Text style={[styles.label, leftTextStyle]}>{leftValue?.trimStart()}</Text>
      </View>
      {rightComponent ?? (
        <View style={[styles.box, styles.right, containerRightStyle]}>
          {iconRight}
          <View style={[styles.valueBox, rightTextStyle as StyleProp<ViewStyle>]}>
            <Text style={[styles.value, rightTextStyle]}>{rightValue}</Text>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  // Each takes the room that it needs: a long value gets what a short label leaves.
  box: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: responsiveHeight(1) },
  left: { flexGrow: 1, flexShrink: 0, maxWidth: '60%', paddingRight: 8 },
  right: { justifyContent: 'flex-end' },
  label: { flexShrink: 1, ...textStyle(14, 'regular', 400, ColorPalette.Neutral_2_3) },
  valueBox: { flexShrink: 1 },
  value: { textAlign: 'right', ...textStyle(14, 'regular', 400, ColorPalette.black) },
});
