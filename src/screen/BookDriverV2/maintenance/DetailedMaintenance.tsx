/*
 * Shows one maintenance ticket, new or stored, and lets the user carry it to its next step.
 * `useTicket` owns the draft, and the fields, repair items and bills all read it and write to it
 * through the same ticket object, so an edit in one part shows in the others and in the total. The
 * footer button completes the current step and is left out when there is none.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { rowsIn } from '@/api/transport/lists';
import { getRepairRuleListAPI } from '@/api/transport/maintenances';
import { useOptions } from '@/components/data/useOptions';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { storedFile } from '@/utils/storedFile';
import { ActionButton, navy } from '../shared/ActionButton';
import { AskAgain } from '../shared/AskAgain';
import { PhotoStrip } from '../shared/PhotoStrip';
import { MoreSheet } from '../shared/recordParts';
import { Section } from '../shared/Section';
import { TicketBadge, Total } from './parts';
import { RepairItems } from './RepairItems';
import { TicketFields } from './TicketFields';
import { storedBills, type MaintenanceTicketForm } from './ticketForm';
import { useTicket, type Ticket } from './useTicket';

/** A vehicle's stay at a garage, from the day it is sent there to the bill. */
export default function DetailedMaintenance({ route: { params } }: ScreenProps<'DetailedMaintenance'>) {
  // The key remounts the form when the ticket or vehicle changes, so the local state of one never
  // carries over to another. A new ticket for vehicle 7 gets `undefined/7`, stored ticket 4 gets
  // `4/undefined`.
  return <Form key={`${params?.id}/${params?.vehicle?.vehicle_id}`} {...params} />;
}

function Form(params: NonNullable<Routes['DetailedMaintenance']>) {
  // Loaded here rather than beside the picker, so that the screen's `busy` covers the rules as
  // well as the ticket.
  const rules = useOptions(getRepairRuleListAPI, [], rowsIn, { warns: true });
  const ticket = useTicket(params);
  const { form, step, isNew, retry } = ticket;
  const [isChoosing, setChoosing] = useState(false);

  // Closes the sheet before leaving; otherwise `isChoosing` would still be true, and the sheet
  // open, on coming back to this screen.
  function openLog() {
    setChoosing(false);
    navigate('ActivityLog', { logList: form.system_activities });
  }

  // The total gets the form only for a new ticket or once a stored one has its id, so a ticket
  // still loading does not pass for one with no costs. The red card with the reason appears on
  // payment status `R` or on status `E`.
  return (
    <FormScreen
      title={form.maintenance_code ?? 'Tạo phiếu'}
      right={<HeaderButton icon="more" onPress={() => setChoosing(true)} />}
      busy={ticket.isBusy || rules.isLoading}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <Total of={isNew || form.id ? form : undefined} isNarrow={!!step} />
          {step && <ActionButton title={isNew ? 'Hoàn tất' : step.title} onPress={ticket.complete} />}
        </>
      }
    >
      <AskAgain retry={retry} hasRecord={!!form.id} />
      {(form.payment_status === 'R' || form.status === 'E') && (
        <Card style={styles.request}>
          <Text style={styles.requestTitle}>Yêu cầu chỉnh sửa</Text>
          <Text style={styles.reason}>{form.payment_reason}</Text>
        </Card>
      )}
      {!isNew && (
        <Section title="Thông tin người tạo">
          <InfoRows item={form} rows={creatorRows} />
        </Section>
      )}
      <TicketFields ticket={ticket} />
      <RepairItems ticket={ticket} rules={rules} />
      <Bills ticket={ticket} />
      <MoreSheet visible={isChoosing} onClose={() => setChoosing(false)} actions={{ 'Activity Log': openLog }} />
    </FormScreen>
  );
}

/**
 * The functions take the form at render time, so the rows can stand outside the component and are
 * not rebuilt with it.
 */
const creatorRows: InfoRow<MaintenanceTicketForm>[] = [
  { label: 'Người tạo:', value: (form) => form.created_by },
  { label: 'Ngày tạo:', value: (form) => dayText(form.createdAt, 'DD/MM/YYYY HH:mm') },
  { label: 'Ngày cập nhật:', value: (form) => dayText(form.updatedAt, 'DD/MM/YYYY HH:mm') },
  { label: 'Trạng thái:', value: (form) => <TicketBadge ticket={form} /> },
];

/**
 * Shows two sources as one strip: photos added in this session first, then the bills already
 * stored. `remove` relies on that order.
 */
function Bills({ ticket: { form, editable, change } }: { ticket: Ticket }) {
  const { newBills = [], delete_files = [] } = form;
  const stored = storedBills(form);

  // Turns a place in the joined strip back into its source. With 2 new and 3 stored bills, place 3
  // gives `stored[1]`, whose type is added to `delete_files`; place 1 gives `stored[-1]`, which is
  // undefined, so the second new photo is dropped from the draft.
  function remove(place: number) {
    const old = stored[place - newBills.length];
    change(
      old
        ? { delete_files: [...delete_files, old.object_type] }
        : { newBills: newBills.filter((_, other) => other !== place) },
    );
  }

  // Without edit rights both handlers are undefined. A new photo goes to the front of `newBills`,
  // which leaves the stored bills at the end of the strip.
  return (
    <Card>
      <PhotoStrip
        title="Ảnh hóa đơn"
        photos={[...newBills, ...stored.map(({ image_url }) => ({ uri: storedFile(image_url) }))]}
        onAdd={editable ? (photo) => change({ newBills: [photo, ...newBills] }) : undefined}
        onRemove={editable ? remove : undefined}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  request: { backgroundColor: ColorPalette.red },
  requestTitle: textStyle(15, 'semibold', 700, ColorPalette.white),
  reason: { color: ColorPalette.white },
});
