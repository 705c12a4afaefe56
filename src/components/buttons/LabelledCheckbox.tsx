/*
 * Joins Checkbox to CheckMark. An undefined `checked` becomes false for the mark, whose type
 * demands a boolean.
 */
import { Checkbox, type CheckboxProps } from './Checkbox';
import { CheckMark } from './CheckMark';

/** The blue box. */
export const LabelledCheckbox = ({ labelStyle, ...box }: CheckboxProps) => (
  <Checkbox {...box} mark={<CheckMark checked={!!box.checked} />} labelStyle={[label, labelStyle]} />
);

const label = { paddingLeft: 5, fontSize: 16, color: 'black' };
