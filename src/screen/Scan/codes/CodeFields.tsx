/*
 * Turns a kind's list of field names into the inputs of the form. It holds no entries itself:
 * values come from the form, and each edit goes back through change as a partial update. The
 * options come from choices, and the receiver is passed in ready-made, because its lookup belongs
 * to the screen.
 */
import { Fragment, type ReactNode } from 'react';

import { TitledCheckbox } from '@/components/buttons/TitledCheckbox';
import { useUser } from '@/store/users';
import { PersonInputIcon } from '../shared/icons';
import { ScanInput } from '../shared/ScanInput';
import { ChoiceField } from './ChoiceField';
import type { CodeForm, FieldName, Kind } from './codeForms';
import type { useChoices } from './useChoices';

/**
 * `change` takes just the fields that differ, and the caller merges them. A key given as undefined
 * does count: it clears that field, as happens to the partner.
 */
type Props = {
  kind: Kind;
  form: CodeForm;
  change: (changes: Partial<CodeForm>) => void;
  choices: ReturnType<typeof useChoices>;
  receiver: ReactNode;
};

/** The fields that a kind of code has, in its order. */
export function CodeFields({ kind, form, change, choices, receiver }: Props) {
  // For display only. The request identifies the employee by `me`, which the screen adds to the
  // entries.
  const name = useUser('Scan')?.partner_name;

  // The Record type demands an entry for every FieldName, so a new name fails to compile until it
  // has an input here. Picking another own warehouse drops the partner, since the choices are made
  // for that warehouse; picking the same id again changes nothing and keeps the partner. The
  // partner field is absent while there is no partner list. Vehicles are found by part of their
  // assetID or, in any case of letters, of their name.
  const fields: Record<FieldName, ReactNode> = {
    own: (
      <ChoiceField
        label={kind.labels.own}
        sheet={kind.searches ? undefined : 'Các kho'}
        options={choices.own}
        chosen={form.own}
        onPick={(own) => own.id !== form.own?.id && change({ own, partner: undefined })}
      />
    ),
    me: (
      <ScanInput
        required
        editable={false}
        label={kind.labels.me}
        placeholder={kind.labels.mePlaceholder ?? 'Nhập nhân viên'}
        icon={PersonInputIcon}
        value={name}
      />
    ),
    destination: (
      <ChoiceField
        label="Đến kho"
        options={choices.all}
        chosen={form.destination}
        onPick={(destination) => change({ destination })}
      />
    ),
    receiver,
    partner: choices.partners && (
      <ChoiceField
        label="Kho đối tác"
        sheet="Các kho đối tác"
        options={choices.partners}
        chosen={form.partner}
        onPick={(partner) => change({ partner })}
      />
    ),
    vehicle: (
      <ChoiceField
        label="Phương tiện"
        placeholder="Nhập phương tiện"
        options={choices.vehicles}
        chosen={form.vehicle}
        shown={form.vehicle?.assetID}
        matches={({ assetID, name = '' }, search) =>
          String(assetID).includes(search) || name.toLowerCase().includes(search.toLowerCase())
        }
        onPick={(vehicle) => change({ vehicle })}
      />
    ),
    trip: (
      <ChoiceField
        label="Mã chuyến"
        placeholder="Nhập mã chuyến"
        options={choices.trips}
        chosen={form.trip}
        shown={form.trip?.tripID}
        onPick={(trip) => change({ trip })}
      />
    ),
    note: (
      <ScanInput
        label="Ghi chú"
        placeholder="Nhập ghi chú"
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
    ),
    attach: (
      <TitledCheckbox
        label="Đính kèm vận đơn"
        checked={form.isCheck}
        onPress={() => change({ isCheck: !form.isCheck })}
      />
    ),
  };

  // Only the elements named by the kind are mounted, in its order. The field name as key keeps an
  // input's state with its field if the order changes.
  return kind.fields.map((field) => <Fragment key={field}>{fields[field]}</Fragment>);
}
