/*
 * Draws a navy card from top to bottom: a row with icon and title, one row for each label and
 * value, the caller's children, and on request a row with something to press. It keeps no state.
 * Styles from the caller come after the card's own in each array, so they win where both set the
 * same property.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navy } from './ActionButton';

type Props = {
  topValue?: string;
  icon?: ReactNode;
  /**
   * Colours the square behind the icon. Left out or empty, the colour from `styles.icon` stays.
   */
  iconBackground?: string;
  /**
   * Each `label` is also the React key of its row, so labels must differ within one card. Left
   * out, there are no such rows.
   */
  datavalue?: { label: string; value: string | number }[];
  /** Shows a last row: `actionlabel`, and `iconright` to press. */
  action?: boolean;
  /**
   * Shown as the row's text and also passed as the label of the pressable icon, so leaving it out
   * leaves both empty.
   */
  actionlabel?: string;
  iconright?: ReactNode;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  containerTopStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
  /**
   * Goes to the value rows and to the action row alike, but not to the top row, which takes
   * `containerTopStyle`.
   */
  containerValueStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the value texts and also the pressable icon of the action row, hence the type that
   * joins text and view styles.
   */
  rightValueStyle?: StyleProp<TextStyle & ViewStyle>;
  children?: ReactNode;
};

/** The dark card that sums up a fleet. */
export function SumaryDriver({ topValue, icon, datavalue = [], action, actionlabel = '', children, ...props }: Props) {
  const row = [styles.row, props.containerValueStyle];
  return (
    <View style={[styles.card, props.containerStyle]}>
      <View style={[styles.row, props.containerTopStyle]}>
        <View style={[styles.icon, !!props.iconBackground && { backgroundColor: props.iconBackground }]}>{icon}</View>
        <Text style={[styles.title, props.leftTextStyle]}>{topValue}</Text>
      </View>
      {datavalue.map(({ label, value }) => (
        <View key={label} style={row}>
          <Text style={styles.label}>{label}</Text>
          <Text style={[styles.value, props.rightValueStyle]}>{value}</Text>
        </View>
      ))}
      {children}
      {action && (
        <View style={row}>
          <Text style={styles.action}>{actionlabel}</Text>
          <IconPress label={actionlabel} style={[styles.icon, props.rightValueStyle]} onPress={props.onPress}>
            {props.iconright}
          </IconPress>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, padding: 14, borderRadius: 13, backgroundColor: navy },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: ColorPalette.quiet,
  },
  title: { ...textStyle(15, 'semibold', 600, ColorPalette.white), flex: 1 },
  label: { ...textStyle(14, 'regular', 400, '#DCE0E4'), flex: 1 },
  value: { ...textStyle(14, 'semibold', 700, ColorPalette.white), textAlign: 'right' },
  action: { ...textStyle(22, 'semibold', 700, ColorPalette.white), flex: 1 },
});
