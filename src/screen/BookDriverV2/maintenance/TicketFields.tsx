/*
 * Lays out the main fields of a ticket, all of them controlled by the draft and writing back
 * through its `change`. How much can be edited depends on the stage: name and partner only on a
 * new ticket, the driver only while one is lacking, and the days, odometer and description as long
 * as the ticket is editable. Empty required fields turn red once the ticket asks for gaps to be
 * marked.
 */
import dayjs from 'dayjs';
import type { ComponentProps } from 'react';

import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { amountField } from '@/utils/numbers';
import { storedFile } from '@/utils/storedFile';
import { useOrgs, useRepairPartners } from '../shared/masterData';
import { userText } from '../shared/people';
import { PhotoSlot } from '../shared/PhotoSlot';
import { Section } from '../shared/Section';
import { useBranchFleet } from '../shared/useBranchFleet';
import { gapsOf, sendDay } from './ticketForm';
import type { Ticket } from './useTicket';

const search = 'Nhập để tìm kiếm';

export function TicketFields({ ticket }: { ticket: Ticket }) {
  const { form, isNew, editable, marksGaps, lacksDriver, change } = ticket;
  useOrgs();
  const partners = useRepairPartners();
  // The drivers on offer depend on the ticket's branch, so they follow `org_code`.
  const { drivers } = useBranchFleet(form.org_code);
  const gaps = gapsOf(form);
  // Joins the two conditions for a red field. An empty name gives `isError: false` until
  // `marksGaps` is set and true from then on, until it is filled in.
  const marked = (isEmpty: boolean) => ({ isError: marksGaps && isEmpty, textError: localize('khongduocdetrong') });
  // The first stored image of the odometer, or undefined when the ticket has no images.
  const storedOdo = form.imgs?.find(({ object_type }) => object_type === 'MAINTENANCE_ODO')?.image_url;

  // Builds either day field. `name` selects both the gap to mark and the property to write, while
  // `day` is passed separately because the sending day is displayed through `sendDay`. The picked
  // moment is stored as dayjs's default ISO string with the local offset.
  const dayField = (name: 'repair_at' | 'payment_at', label: string, day?: string) => (
    <SheetField label={label} iconRight="calendar" editable={editable} value={dayText(day)} {...marked(gaps[name])}>
      {(sheet) => <DateTimeSheet {...sheet} mode="date" onPick={(at) => change({ [name]: dayjs(at).format() })} />}
    </SheetField>
  );

  // A newly taken odometer photo takes precedence over the stored one, so it is visible before the
  // ticket is saved. Picking a driver writes the user and `user_id` together: the first feeds the
  // name and phone on display, the second marks the chosen option.
  return (
    <Section title="Thông tin bảo trì bảo dưỡng">
      <OutlinedTextField
        label="Tên bảo dưỡng"
        placeholder="Tên bảo dưỡng"
        editable={isNew}
        value={form.maintenance_name ?? ''}
        onChangeText={(maintenance_name) => change({ maintenance_name })}
        {...marked(gaps.name)}
      />
      {!isNew && <Fixed label="Số phiếu" value={form.maintenance_code} {...marked(!form.maintenance_code)} />}
      <Fixed label="Chi nhánh" value={form.org_name} {...marked(gaps.org)} />
      <Fixed label="Xe" placeholder="Xe " value={form.vehicle?.license_plate_short} {...marked(gaps.vehicle)} />
      <PickField
        label="Tài xế"
        placeholder="Mã nhân viên tài xế"
        search={search}
        editable={lacksDriver}
        value={isNew ? form.user?.profile?.full_name : userText(form.user)}
        options={drivers}
        textOf={(user) => userText(user)}
        isChosen={({ id }) => id === form.user_id}
        onPick={(user) => change({ user, user_id: user.id })}
        {...marked(gaps.driver)}
      />
      <Fixed label="SĐT tài xế" iconRight="phone" value={form.user?.phone} />
      {dayField('repair_at', 'Ngày gửi', sendDay(form))}
      {dayField('payment_at', 'Ngày trả', form.payment_at)}

      <PickField
        label="Đối tác bảo trì "
        placeholder="Đối tác bảo trì"
        title="Đối tác bảo trì"
        search={search}
        editable={isNew}
        value={form.repairPartner?.repair_partner_name}
        options={partners}
        textOf={({ repair_partner_name }) => repair_partner_name ?? ''}
        isChosen={({ id }) => id === form.repairPartner?.id}
        onPick={(repairPartner) => change({ repairPartner })}
        {...marked(gaps.partner)}
      />
      <SideBySide>
        <OutlinedTextField
          label="Số ODO"
          placeholder="Số ODO"
          maxLength={7}
          editable={editable}
          {...amountField(form.km_number, (km_number) => change({ km_number }), '.')}
          {...marked(!form.km_number)}
        />
        <PhotoSlot
          title="Ảnh chụp ODO"
          url={form.odo_img?.uri ?? (storedOdo && storedFile(storedOdo))}
          onPhoto={editable ? (odo_img) => change({ odo_img }) : undefined}
        />
      </SideBySide>
      <OutlinedTextField
        label="Diễn giải"
        placeholder="Diễn giải"
        numberOfLines={3}
        editable={editable}
        value={form.desc ?? ''}
        onChangeText={(desc) => change({ desc })}
      />
    </Section>
  );
}

/**
 * A read-only field. Undefined becomes an empty string, which keeps the input controlled. The
 * label serves as placeholder unless the caller passes another, and `editable` stands last so that
 * no caller can switch it on.
 */
const Fixed = ({ value = '', ...field }: ComponentProps<typeof OutlinedTextField>) => (
  <OutlinedTextField placeholder={field.label} {...field} value={value} editable={false} />
);
