/*
 * Asks whether the receiver complains and, only if so, which type of complaint it is. The form
 * belongs to the parent: each change goes up through `onChange`, and the new values come back as
 * props. The types are loaded with the courier's key, through the `load` of the brand.
 */
import type { fetchListComplain } from '@/api/courier/incidents';
import { useOptions } from '@/components/data/useOptions';
import { Card } from '@/components/rows/Card';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { PickField } from '@/components/sheets/PickField';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import type { ComplaintForm } from './atTheDoor';

type Props = {
  /** The brand's types of complaints. */
  load: typeof fetchListComplain;
  form: ComplaintForm;
  /**
   * Holds only what changed, so the parent must merge it. Switching off sends `{ isComplaint:
   * false }` and leaves the chosen type in the form.
   */
  onChange: (changes: Partial<ComplaintForm>) => void;
  /**
   * Reaches the picker with `textError` through `mark`, so no error is shown while the switch is
   * off.
   */
  isError: boolean;
  textError?: string;
};

/** Whether the receiver complains, and about what. */
export function Complaint({ load, form, onChange, ...mark }: Props) {
  const courier = useCourier();
  // Without a courier there is no key to ask with, and `undefined` is passed in place of the
  // arguments.
  const types = useOptions(load, courier && [{ AndroidKey: courier.androidKey }], ({ data }) => data?.listType);

  return (
    <Card>
      <SwitchRow
        label="Khách khiếu nại"
        isOn={form.isComplaint}
        onChange={(isComplaint) => onChange({ isComplaint })}
      />
      {form.isComplaint && (
        <PickField
          look="form"
          label={localize('chonloaisuco')}
          value={form.complaint?.name}
          options={types}
          textOf={({ name }) => name}
          isChosen={({ name }) => name === form.complaint?.name}
          onPick={(complaint) => onChange({ complaint })}
          {...mark}
        />
      )}
    </Card>
  );
}
