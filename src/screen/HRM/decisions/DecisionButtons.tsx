/*
 * Draws two buttons, one to reject and one to approve, and reports the pressed one's verdict
 * through a single callback. The component keeps no state: two flags from the caller decide
 * whether the pair looks pale or is locked.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ColorPalette } from '@/constants/tokens';

/** Approved or rejected. */
export type Verdict = 'A' | 'R';

/**
 * The order here is the order on screen. `verdict` is also the React key, so it must differ in
 * each row, and `as const` keeps it a literal that `onPress` accepts as a `Verdict`.
 */
const buttons = [
  { verdict: 'R', text: 'Từ chối', icon: 'cancel', color: 'white', fill: ColorPalette.Neutral_2_2, pale: '#9DA5AD' },
  {
    verdict: 'A',
    text: 'Xác nhận',
    icon: 'check',
    color: ColorPalette.Neutral_2_1,
    fill: ColorPalette.kavora,
    pale: '#F8E88B',
  },
] as const;

type Props = {
  /**
   * Not to be expected during `isRejecting`: that flag disables both buttons, though only the
   * rejecting one trades its icon for a spinner.
   */
  onPress: (verdict: Verdict) => void;
  isPale?: boolean;
  /** A rejection is being sent, under no loading layer. */
  isRejecting?: boolean;
};

/** A manager's footer. Pale buttons can still be pressed, and say what is missing. */
export const DecisionButtons = ({ onPress, isPale, isRejecting }: Props) =>
  buttons.map(({ verdict, text, icon, color, fill, pale }) => (
    <ButtonRow
      key={verdict}
      title={text}
      color={isPale ? pale : fill}
      style={[styles.button, isPale && styles.pale]}
      textStyle={[styles.text, { color }]}
      busy={isRejecting}
      disabled={isRejecting}
      leftIcon={
        isRejecting && verdict === 'R' ? (
          <ActivityIndicator color={color} />
        ) : (
          <MaterialCommunityIcons name={icon} size={20} color={color} />
        )
      }
      onPress={() => onPress(verdict)}
    />
  ));

const styles = StyleSheet.create({
  button: { justifyContent: 'center' },
  pale: { opacity: 0.7 },
  text: { fontSize: 16, fontWeight: '600' },
});
