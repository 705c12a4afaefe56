/*
 * Draws one survey question as checkboxes, with a text field while the option `other` is ticked.
 * The parent owns the ticks: each press or keystroke hands it a complete new list through
 * onChange, and the result comes back as ticked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SurveyOption } from '@/api/crm/referrals';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = {
  title: string;
  /**
   * Id of the option that takes free text.
   */
  other: number;
  options?: readonly SurveyOption[];
  ticked: SurveyOption[];
  onChange: (ticked: SurveyOption[]) => void;
};

/** Several options may be ticked. What is typed for the option `other` stands in place of its text. */
export function Question({ title, other, options = [], ticked, onChange }: Props) {
  const own = ticked.find(({ id }) => id === other);
  const [typed, setTyped] = useState(own?.value ?? ''); // outlasts a tick that is taken back
  const isTicked = (id: number) => ticked.some((one) => one.id === id);
  // Ticking appends, so the list keeps the order of the ticks. With other = 10 and "Hoa" typed
  // before, ticking 10 again adds { id: 10, value: "Hoa" }.
  const toggle = ({ id, value }: SurveyOption) =>
    onChange(
      isTicked(id) ? ticked.filter((one) => one.id !== id) : [...ticked, { id, value: id === other ? typed : value }],
    );

  function type(value: string) {
    setTyped(value);
    // Replaces the entry in its place. Comparing by reference works because own was found in this
    // same list.
    onChange(ticked.map((one) => (one === own ? { id: other, value } : one)));
  }

  return (
    <View role="group" aria-label={title}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {options.map((option) => (
        <LabelledCheckbox
          key={option.id}
          label={option.value}
          checked={isTicked(option.id)}
          onPress={() => toggle(option)}
        />
      ))}
      {own && <OutlinedTextField label="Nội dung khác" value={own.value} onChangeText={type} />}
    </View>
  );
}

const styles = StyleSheet.create({ title: { marginTop: 8, ...textStyle(15, 'semibold', 600, ColorPalette.black) } });
