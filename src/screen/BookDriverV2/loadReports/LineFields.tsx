/*
 * Draws a two-column table with an editable weight for each line of a report. It holds no state:
 * the number shown is worked out from `lines` and `typed`, and an entry goes up through `onType`
 * as a new map. The parent has to hand that map back, or the field keeps showing the old weight.
 */
import { StyleSheet } from 'react-native';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { amountField } from '@/utils/numbers';
import { half, Line } from '../shared/Section';
import { keyOf, kilogramsOf, type ReportLines, type Typed } from './reportDraft';

/**
 * `typed` holds entries by the key of their line, apart from the lines themselves, which are never
 * changed here.
 */
type Props = { lines: ReportLines['lines']; typed: Typed; onType: (typed: Typed) => void };

/** Whole kilograms for each receiving warehouse. A line that nobody touches keeps its decimals. */
export const LineFields = ({ lines, typed, onType }: Props) => (
  <>
    <Line>
      <Text style={styles.heading}>Kho nhận</Text>
      <Text style={[styles.heading, styles.figures]}>Khối lượng báo</Text>
    </Line>
    {lines.map(({ warehouse }, index) => {
      // The same key names the React element and the entry in `typed`, so a field and its weight
      // stay together.
      const key = keyOf(lines, index);
      // Rounding is for display only: 12.6 is shown as 13, but nothing is written to `typed` until
      // the driver types. Other entries are copied along, and an empty text would count as 0.
      return (
        <Line key={key}>
          <Text style={half}>{warehouse?.warehouse_name}</Text>
          <OutlinedTextField
            style={half}
            spokenName={warehouse?.warehouse_name}
            placeholder="0"
            alignsRight
            {...amountField(
              Math.round(kilogramsOf(lines, index, typed)),
              (digits) => onType({ ...typed, [key]: Number(digits) }),
              '.',
            )}
          />
        </Line>
      );
    })}
  </>
);

/**
 * Both headings take an equal share of the width; the second is aligned right, like the figures
 * beneath it.
 */
const styles = StyleSheet.create({
  heading: { ...textStyle(13, 'semibold', 600, ColorPalette.secondaryText), flex: 1 },
  figures: { textAlign: 'right' },
});
