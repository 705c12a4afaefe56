/*
 * Draws a title with an arrow on either side and reports presses. It knows nothing of dates: the
 * owner works out the next page from the step and passes the new title back in.
 */
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = {
  title: string;
  /** What a page is: "Tháng" or "Năm". */
  page: string;
  /**
   * -1 for the left arrow and 1 for the right. The month calendar adds it as months, so 1 from
   * December leads to January of the next year; the month grid adds it to the year.
   */
  onTurn: (step: -1 | 1) => void;
  /**
   * Turns the title into a button with a small arrow of its own; without it the title is plain
   * text, as in the grid of months.
   */
  onPressTitle?: () => void;
};

/** A title between two arrows. */
export function Pager({ title, page, onTurn, onPressTitle }: Props) {
  // Built once, for use inside the title button or alone, so both look the same.
  const text = <Text style={styles.title}>{title}</Text>;

  return (
    <View style={styles.row}>
      <PressBase label={`${page} trước`} style={styles.arrow} onPress={() => onTurn(-1)}>
        <Feather name="chevron-left" size={24} color={ColorPalette.primary2} />
      </PressBase>
      {onPressTitle ? (
        <PressBase label={`${title}, chọn tháng khác`} style={styles.titleButton} onPress={onPressTitle}>
          {text}
          <Feather name="chevron-down" size={16} color={ColorPalette.primary2} />
        </PressBase>
      ) : (
        text
      )}
      <PressBase label={`${page} sau`} style={styles.arrow} onPress={() => onTurn(1)}>
        <Feather name="chevron-right" size={24} color={ColorPalette.primary2} />
      </PressBase>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  arrow: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  titleButton: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 12 },
  title: { fontSize: 16, fontWeight: '600', color: ColorPalette.title },
});
