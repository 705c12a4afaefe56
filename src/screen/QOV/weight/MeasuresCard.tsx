/*
 * Draws the inputs for one line of measures and the button that adds it. It holds no state: texts
 * and the `isTried` flag come from the control, and each change goes back through `type`. What is
 * typed passes `typedMeasure` before it is stored, so the input shows the corrected text, and
 * `errorOf` judges that same text.
 */
import { StyleSheet, View } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { errorOf, typedMeasure, type Measures } from './measuring';
import type { WeightControl } from './useWeightControl';

/**
 * `name` must be a key of Measures, because it both reads the value and names the entry that
 * `type` changes.
 */
type Field = { name: keyof Measures; label: string; placeholder: string };

const sizeField = (name: keyof Measures, size: string): Field => ({
  name,
  label: `${size} (cm)`,
  placeholder: size,
});

/**
 * Each inner array is one row on the screen. `localize` runs once here, when the module loads, and
 * not on each render.
 */
const fields: Field[][] = [
  [
    { name: 'noPacks', label: 'Số kiện', placeholder: 'Số kiện' },
    { name: 'packageWeight', label: 'TL cân lại ', placeholder: 'TL cân lại ' },
  ],
  [sizeField('packageLong', localize('dai')), sizeField('wide', localize('rong')), sizeField('high', localize('cao'))],
];

/** Takes what is measured of packages of one kind. */
export function MeasuresCard({ control: { measures, isTried, type, addLine } }: { control: WeightControl }) {
  return (
    <Card>
      <Text style={styles.title}>Kích thước đo lại</Text>
      {fields.map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map(({ name, ...field }) => {
            // An empty field stays without an error until an add was tried, whereas '0' or '1.5.2'
            // is marked at once. The mark alone does not stop a line: `canBeAdded` decides that,
            // and it accepts empty sizes.
            const textError = errorOf(measures[name], isTried);
            return (
              <LabelledInput
                key={name}
                {...field}
                keyboardType="numeric"
                style={styles.field}
                value={measures[name]}
                isError={!!textError}
                textError={textError}
                onChangeText={(text) => type({ [name]: typedMeasure(name, text) })}
              />
            );
          })}
        </View>
      ))}
      <CustomButton isSmall title="Thêm" onPress={addLine} />
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { ...FONTS.h6, marginBottom: 4 },
  row: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
});
