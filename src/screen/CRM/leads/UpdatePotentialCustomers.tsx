/*
 * Edits a lead and saves it with respect to what others changed meanwhile. The outer component
 * loads the record; Form keeps just the user's changes and lays them over the lead on each render.
 * Saving first looks for a fault in the form, then builds the body anew from the record as it
 * stands at that moment. A lead that may not be saved is shown locked, without the save button.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getLeadById, getLeadSourceByCRM, updateLeadById, type LeadRecord } from '@/api/crm/leads';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { fixed, useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { CRM_CONSTANTS } from '@/constants/crm';
import type { ScreenProps } from '@/navigation/params';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { amountField } from '@/utils/numbers';
import { Heading } from '../shared/Block';
import { MissingRecord } from '../shared/DetailPage';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { canBeSaved } from '../shared/lead';
import { updated } from '../shared/texts';
import { AddressFields } from './AddressFields';
import { bodyOf, faultOf, formOf, isWrong, leadFacts, type LeadChanges } from './leadForm';

export default function UpdatePotentialCustomers({ route }: ScreenProps<'UpdatePotentialCustomers'>) {
  const { id, title = 'Cập nhật KH tiềm năng' } = route.params ?? {};
  const load = useLoad(getLeadById, id ? [id] : undefined, { asksOnReturn: false });
  const lead = load.data?.data.lead;
  /** Nothing once it can no longer be changed. */
  async function current() {
    // Asks for the record as it is now and checks it again, since its status may have changed
    // while the form was open.
    const now = (await load.current())?.data.lead;
    return now && canBeSaved(now) ? now : undefined;
  }

  if (!id || !lead) return <MissingRecord title={title} load={load} />;
  // Another lead gets a fresh form, because changes typed for one must not be laid over the next.
  return <Form key={id} id={id} title={title} lead={lead} isLoading={load.isLoading} read={current} />;
}

/**
 * `lead` is the record that the form was filled from, and `read` fetches the present one when
 * saving.
 */
type Props = {
  id: Id;
  title: string;
  lead: LeadRecord;
  isLoading: boolean;
  read: () => Promise<LeadRecord | undefined>;
};

function Form({ id, title, lead, isLoading, read }: Props) {
  const sources = useOptions(getLeadSourceByCRM, [], ({ data }) => data?.leadsource);
  // Holds just the fields that were touched. Leaving the rest out is what lets a later save take
  // them from the current record.
  const [changes, setChanges] = useState<LeadChanges>({});
  const [isTried, setTried] = useState(false);
  // One search text serves the priority picker and the three address pickers.
  const [search, setSearch] = useState('');

  // Derived, not stored: once the sources or a newer lead arrive, untouched fields follow while
  // the user's changes stay on top.
  const form = formOf(lead, changes, sources.items);
  // Merges into the latest state and not into the one of this render, so two changes in a row do
  // not undo each other.
  const change = (more: LeadChanges) => setChanges((current) => ({ ...current, ...more }));

  // For picked values. Clearing the search keeps it from filtering the next picker; an empty
  // choice, as from picking the same district again, still does that.
  function choose(choice: LeadChanges) {
    change(choice);
    setSearch('');
  }

  const stored = useChange<LeadRecord & LeadChanges>({ read, rows: leadFacts });
  // A fault marks the wrong fields, shows its message and sends nothing. A try without one takes
  // the marks away. Leaving comes last, so a change that throws keeps the user on the form.
  const [save, isSaving] = useAction(async ({ leave }) => {
    const fault = faultOf(form);
    setTried(!!fault);
    if (fault) return showErrorMessage(fault);

    // The body is made from `now` and not from the form on the screen. If the user typed a company
    // name while somebody else changed the phone number, the body holds the new name and the new
    // number. The lead and the changes go along so that useChange can compare them with the
    // record.
    await stored.change(updateLeadById, (now) => [bodyOf(formOf(now, changes, sources.items)), id], lead, changes);
    showSuccessMessage(updated);
    leave();
  });

  const isLocked = !canBeSaved(lead);
  // Props for a plain text field bound to one name of the form. A missing value becomes '', so the
  // field stays controlled, and errors appear just after a failed try to save.
  const text = (label: string, name: keyof LeadChanges) => ({
    label,
    placeholder: label,
    value: String(form[name] ?? ''),
    onChangeText: (typed: string) => change({ [name]: typed }),
    isError: isTried && isWrong(form, name),
  });

  // The amount loses its leading zeros as it is typed: '0500' becomes '500', and '000' or an
  // emptied field becomes 0. The tax code shows just for a lead in Waiting, and the main customer
  // code can be edited while the lead has no account.
  return (
    <FormScreen
      header={<HeaderFilterCRM title={title} />}
      busy={isLoading || isSaving}
      isLocked={isLocked}
      footer={!isLocked && <FooterButton text="Lưu" onPress={save} />}
    >
      <Heading>Thông tin khách hàng</Heading>
      <OutlinedTextField {...text('Họ và tên', 'last_name')} />
      <OutlinedTextField {...text('Số điện thoại', 'phone_mobile')} keyboardType="numeric" />
      {lead.status === 'Waiting' && <OutlinedTextField {...text('Mã số thuế', 'tax_code')} keyboardType="numeric" />}
      <OutlinedTextField {...text('Email cty', 'email_address')} keyboardType="email-address" autoCapitalize="none" />
      <OutlinedTextField {...text('Tên công ty', 'account_name')} />
      <PressableTextField label="Nguồn" value={form.leadSource_name} editable={false} />
      <PickField
        label="Mức độ ưu tiên"
        title="Chọn độ ưu tiên"
        search="Nhập để tìm kiếm"
        searchState={[search, setSearch]}
        value={form.lead_type_name}
        options={fixed(CRM_CONSTANTS.typeLead)}
        textOf={({ name }) => name}
        isChosen={({ value }) => isSameId(value, form.lead_type)}
        onPick={({ value }) => choose({ lead_type: value })}
      />
      <OutlinedTextField
        label="Doanh thu ước tính (VNĐ)"
        {...amountField(
          form.opportunity_amount || 0,
          (digits) => change({ opportunity_amount: digits.replace(/^0+/, '') || 0 }),
          '.',
        )}
      />

      <Heading>Địa chỉ khách hàng</Heading>
      <AddressFields form={form} isTried={isTried} searchState={[search, setSearch]} onChoose={choose} />
      <OutlinedTextField {...text('Địa chỉ', 'primary_address_street')} />

      <Heading>Nhân viên giới thiệu</Heading>
      <OutlinedTextField {...text('Mã nhân viên giới thiệu', 'utm_source_user')} editable={false} />
      <OutlinedTextField {...text('Tên nhân viên giới thiệu', 'utm_source_username')} editable={false} />
      <OutlinedTextField {...text('Mã chương trình', 'utm_source')} editable={false} />
      <OutlinedTextField
        {...text('Mã khách hàng chính (nếu là hợp đồng phụ)', 'parent_code')}
        editable={!lead.account_id}
      />
      <OutlinedTextField {...text('Mô tả', 'description')} numberOfLines={6} />
    </FormScreen>
  );
}
