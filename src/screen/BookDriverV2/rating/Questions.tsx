/*
 * Holds the parts from which the rating forms and the view of a stored rating are built. A card
 * numbers and frames a question, and its child is one of two yes or no controls or the comment
 * field. Both controls draw the same pair of choices and keep no state: the value comes from the
 * parent, and a press hands back 1 or 0.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CheckboxTMS } from '@/components/buttons/CheckboxTMS';
import { RadioRow } from '@/components/buttons/RadioRow';
import type { FieldProps } from '@/components/fields/FieldBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { CardHead } from '../shared/CardHead';
import { WhyMissing } from '../shared/WhyMissing';

/**
 * Taken from `WhyMissing`, so that `load` has the type which that component accepts.
 */
type MissingProps = ComponentProps<typeof WhyMissing>;

/** Stands where the questions would: those that have not come, or of which there are none. */
export const NoQuestions = ({ load }: MissingProps) => (
  <>
    <WhyMissing load={load} />
    {!!load.data && <EmptyListView title="Không có dữ liệu" isLoading={load.isLoading} />}
  </>
);

/** 1 is yes and 0 no; a text is a comment. */
export type EvaluationAnswer = { name: string; value: number | string };

/**
 * The index counts from 0 and the title from 1, so index 2 reads "Câu hỏi 3:".
 */
export const QuestionCard = ({ index, name, children }: { index: number; name?: string; children: ReactNode }) => (
  <Card style={styles.card}>
    <CardHead title={`Câu hỏi ${index + 1}:`} />
    <Text style={styles.question}>{name}</Text>
    {children}
  </Card>
);

/**
 * The order here is the order on the screen. The numbers are what is stored, and `as const` keeps
 * each pair a label with its number instead of a mixed array.
 */
const choices = [
  ['Có', 1],
  ['Không', 0],
] as const;

/** Without `onChange` it only shows what was answered. */
type ChoiceProps = EvaluationAnswer & { onChange?: (value: number) => void };

/**
 * The value is compared strictly, so a text, or a "1" in quotes, leaves both choices unmarked.
 * Without `onChange` the rows get no press handler at all.
 */
export const YesNo = ({ name, value, onChange }: ChoiceProps) => (
  <View role="radiogroup" aria-label={name} style={styles.choices}>
    {choices.map(([label, own]) => (
      <RadioRow
        key={label}
        label={label}
        checked={value === own}
        mark={
          <MaterialCommunityIcons name="check-circle" size={26} style={value === own ? styles.chosen : styles.other} />
        }
        style={styles.choice}
        onPress={onChange && (() => onChange(own))}
      />
    ))}
  </View>
);

/** A question for yes or no, as two boxes to tick. */
export const YesNoBoxes = ({ name, value, onChange }: ChoiceProps) => (
  <View role="group" aria-label={name} style={styles.choices}>
    {choices.map(([label, own]) => (
      <CheckboxTMS
        key={label}
        label={label}

        checked={value === own}
        style={styles.choice}
        onPress={() => onChange?.(own)}
      />
    ))}
  </View>
);

/**
 * The label, the placeholder and the height come after the spread, so a caller cannot replace
 * them, while value, error and `editable` pass through.
 */
export const CommentField = (field: FieldProps) => (
  <OutlinedTextField {...field} label="Nhập góp ý" placeholder="Nhập góp ý" numberOfLines={5} />
);

/**
 * Each choice has `flex: 1`, so yes and no share the row equally.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  question: { fontSize: 16 },
  choices: { flexDirection: 'row' },
  choice: { flex: 1 },
  chosen: { color: ColorPalette.success },
  other: { color: ColorPalette.primaryText, opacity: 0.4 },
});
