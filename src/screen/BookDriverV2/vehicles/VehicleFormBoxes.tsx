/*
 * Draws the boxes of the vehicle form from the table `vehicleFields`: each title becomes a
 * section, and each line a subtitle or a row of fields. A field with `from` is picked from
 * options, the others are typed. The values stay with the caller, and each input reports only the
 * keys it changes. Kept here are the search texts, the picked group, which narrows the types, and
 * the last branch, which decides the drivers on offer.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getDriverListAPI } from '@/api/transport/drivers';
import { getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { useOptions, type Options } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { PickField } from '@/components/sheets/PickField';
import { amountField, numberWithCommasChange } from '@/utils/numbers';
import { useEnums, useOrgs } from '../shared/masterData';
import { Subtitle } from '../shared/recordParts';
import { Section } from '../shared/Section';
import { vehicleFields, type ChoiceField, type TypedField } from './vehicleFields';
import type { VehicleForm } from './vehicleForm';

type Props = { form: VehicleForm; onChange: (changes: VehicleForm) => void; editable: boolean; marksEmpty: boolean };

export function VehicleFormBoxes({ form, onChange, editable, marksEmpty }: Props) {
  // Set only by picking a group here. For a stored vehicle it starts undefined, so the types are
  // first asked for without a group.
  const [pickedGroup, setPickedGroup] = useState<Id>();
  // Keyed by a field's `search`, so fields with the same key share one text, as do those without a
  // key.
  const [searches, setSearches] = useState<Record<string, string>>({});
  const optionsOf = useChoices(form.org_code as string | undefined, pickedGroup);

  // For grouped digits the props of `amountField` are spread last and override those of the same
  // name above.
  function typed({ label, name, digits }: TypedField) {
    // A zero becomes empty text too, and is therefore marked as missing once `marksEmpty` is set.
    const text = String(form[name] || '');
    return (
      <OutlinedTextField
        key={name}
        {...{ label, editable }}
        placeholder={label}
        keyboardType={digits && 'number-pad'}
        isError={marksEmpty && !text}
        value={text}
        onChangeText={(changed) => onChange({ [name]: digits ? numberWithCommasChange(changed) : changed })}
        {...(digits === 'grouped' && amountField(text, (changed) => onChange({ [name]: changed }), '.'))}
      />
    );
  }

  function chosen({ from, name, id, ...field }: ChoiceField) {
    const { search = '' } = field;
    // Without an option the keys are still written, with undefined as their value. Laid over the
    // stored record, they hide the old value; leaving the keys out would bring it back.
    const write = (option?: Option) => onChange({ [name]: option?.name, ...(id && { [id]: option?.id }) });
    // Drivers are never marked when empty. Ids are compared as text, so 5 matches '5'; options of
    // an enumeration, or of a field without an id key, are compared by name.
    return (
      <PickField
        key={name}
        {...field}
        editable={editable}
        numberOfLines={2}
        isError={marksEmpty && !form[name] && from !== 'drivers'}
        value={String(form[name] || '')}
        searchState={[searches[search] ?? '', (text) => setSearches({ ...searches, [search]: text })]}
        options={optionsOf(from)}
        textOf={(option) => option.name ?? ''}
        isChosen={(option) =>
          id && typeof from === 'string' ? String(option.id) === String(form[id]) : option.name === String(form[name])
        }
        onPick={(option) => {
          write(option);
          if (from === 'groups') setPickedGroup(option.id);
        }}
        onClear={() => write()}
      />
    );
  }

  // `typed` and `chosen` are called as functions on purpose. As components defined inside this one
  // they would be new types at each render, and the inputs would remount and lose focus while
  // typing. The lines have a fixed order, so their place can serve as key.
  return Object.entries(vehicleFields).map(([title, lines]) => (
    <Section key={title} title={title}>
      {lines.map((line, place) =>
        typeof line === 'string' ? (
          <Subtitle key={place}>{line}</Subtitle>
        ) : (
          <SideBySide key={place}>{line.map((field) => ('from' in field ? chosen(field) : typed(field)))}</SideBySide>
        ),
      )}
    </Section>
  ));
}

type Option = { id: Id; name?: string };

/** The drivers stay those of the last branch when its field is emptied. */
function useChoices(branch: string | undefined, vehicle_group_id: Id | undefined) {
  const [org_code, setOrgCode] = useState(branch);
  // Setting state while rendering makes React render again at once with the new branch. The
  // comparison ends the loop, and an empty branch leaves the last one standing.
  if (branch && branch !== org_code) setOrgCode(branch);

  const valuesOf = useEnums();
  const orgs = useOrgs();
  // Each list is brought to `id` and `name`, so that one picker can serve them. Drivers have no
  // arguments until a branch is known.
  const lists = {
    orgs: { ...orgs, items: orgs.items.map(({ value, name }) => ({ id: value, name })) },
    groups: useOptions(getVehicleGroupAPI, [{}], ({ data }) =>
      data?.data?.map(({ id, group_name }) => ({ id, name: group_name })),
    ),
    types: useOptions(getVehicleTypeAPI, [{ vehicle_group_id, status: 'A' }], ({ data }) =>
      data?.data?.map(({ id, type_name }) => ({ id, name: type_name })),
    ),
    drivers: useOptions(getDriverListAPI, org_code ? [{ org_code }] : undefined, ({ data }) =>
      data?.data?.map(({ id, profile }) => ({ id, name: profile?.full_name })),
    ),
  };

  // A text names one of the lists above; anything else is an enumeration for `valuesOf`.
  return (from: ChoiceField['from']): Options<Option> => (typeof from === 'string' ? lists[from] : valuesOf(from));
}
