/*
 * Draws the pair of buttons for check-in and check-out from one small table, and reports a press
 * through a single callback. It keeps no state and records nothing itself; the caller says which
 * button is grey or closed.
 */
import Play from 'lucide-react-native/icons/play';
import Square from 'lucide-react-native/icons/square';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';

const drawing = { size: 37, color: BrandColors.primary_2_4, fill: BrandColors.primary_2_4 };
/**
 * Both icons are components at module level, so they stay the same type from one render to the
 * next and are not mounted anew.
 */
const PlayIcon = () => <Play {...drawing} />;
const StopIcon = () => <Square {...drawing} />;

type Props = {
  /** What else than the shift is begun and ended: "OT". Such buttons are small. */
  kind?: string;
  /** Check-in is over for today. */
  isInClosed?: boolean;
  /** Check-out is grey, and works all the same. */
  isOutEarly?: boolean;
  /**
   * True for check-out, false for check-in.
   */
  onPunch: (isOut: boolean) => void;
};

export function PunchButtons({ kind, isInClosed, isOutEarly, onPunch }: Props) {
  // Grey is only a colour here. What blocks a press is `disabled` below, which applies to check-in
  // alone, so a grey check-out still calls `onPunch(true)`. With `kind` "OT" the titles read
  // "Check in OT" and "Check out OT", and the icons are dropped.
  const buttons = [
    { isOut: false, title: 'Check in', Icon: PlayIcon, colour: ColorPalette.black, isGrey: isInClosed },
    { isOut: true, title: 'Check out', Icon: StopIcon, colour: ColorPalette.red, isGrey: isOutEarly },
  ];

  return (
    <View style={styles.row}>
      {buttons.map(({ isOut, title, Icon, colour, isGrey }) => (
        <PressBase
          key={title}
          disabled={!isOut && isInClosed}
          style={[styles.button, { backgroundColor: isGrey ? BrandColors.neutral_2_4 : colour }]}
          onPress={() => onPunch(isOut)}
        >
          {!kind && <Icon />}
          <Text style={styles.title}>{kind ? `${title} ${kind}` : title}</Text>
        </PressBase>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 4 },
  button: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 12,
    borderRadius: 11,
  },
  title: textStyle(15, 'semibold', 600, ColorPalette.white),
});
