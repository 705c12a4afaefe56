/*
 * Shows one incident as a card with its details, the reason for its end and the answers it can be
 * given, and in a separate sheet the steps taken so far. Both draw their rows from tables of
 * labels and value functions. The card changes nothing itself: a pressed answer or the log button
 * goes to the caller through callbacks, and the log is visible as long as the caller passes an
 * incident.
 */
import { StyleSheet, View } from 'react-native';

import type { CsIncidentRecord } from '@/api/courier/incidents';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { PhoneIcon } from '@/components/icons/PhoneIcon';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { STATUS_VANHANH, SUCO_VANHANH } from '@/constants/incidents';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { call } from '@/platform/links';
import { dayText } from '@/utils/dateTexts';
import { answersTo, type Answer } from './incidentAnswers';

/**
 * A value function may return text, an element or nothing; what is missing shows as blank. Phone
 * and styles are declared further down, which works because these functions run only when a card
 * is drawn.
 */
const rows: InfoRow<CsIncidentRecord>[] = [
  { label: 'Số VĐ:', value: (incident) => incident.bill },
  { label: 'Ticket Caresoft:', value: (incident) => incident.ticket_id },
  {
    label: 'Trạng thái phản hồi nhận:',
    // A code that is not in the list gives undefined, so the row stays blank instead of showing
    // the raw code.
    value: ({ loaisuco }) => SUCO_VANHANH.find(({ value }) => value === loaisuco)?.name,
  },
  { label: 'NV tạo:', value: (incident) => incident.nguoitao },
  { label: 'Chi nhánh:', value: (incident) => incident.chinhanh },
  { label: 'SĐT khách hàng:', value: ({ sdt }) => sdt && <Phone number={sdt} /> },
];

/** How an incident that has ended shows why, by its status. */
const reasons: Record<string, { label: string; color: string; backgroundColor: string } | undefined> = {
  CS04: { label: 'Lý do từ chối:', color: ColorPalette.red, backgroundColor: '#FFE5E5' },
  CS02: { label: 'Lý do:', color: ColorPalette.approveTicket, backgroundColor: '#EBFFE3' },
};

type Props = { incident: CsIncidentRecord; onAnswer: (answer: Answer) => void; onLog: () => void };

/**
 * The buttons follow from answersTo, so which answers an incident allows is not decided here.
 * Their texts serve as keys and must differ within one incident.
 */
export function IncidentCard({ incident, onAnswer, onLog }: Props) {
  // Undefined for a status without an entry, and then no reason box is drawn. With CS04 the box is
  // red and shows the first note; if the incident has no notes, only the label remains.
  const reason = reasons[incident.ttxuly];
  return (
    <Card>
      <InfoRows item={incident} rows={rows} missing="" />
      <HorizontalSeparator wrapperStyle={styles.line} />
      {reason && (
        <View style={[styles.reason, { backgroundColor: reason.backgroundColor }]}>
          <Text style={[textStyle(14, 'bold', 700), { color: reason.color }]}>{reason.label}</Text>
          <Text style={[textStyle(14, 'regular', 400), { color: reason.color }]}>{incident.note?.[0]?.note}</Text>
        </View>
      )}
      <View style={styles.row}>
        {answersTo(incident).map((answer) => (
          <ButtonCustom key={answer.text} title={answer.text} color={answer.colour} onPress={() => onAnswer(answer)} />
        ))}
        <PressBase label="Log xử lý" style={styles.log} onPress={onLog}>
          <Text style={textStyle(14, 'bold', 700, ColorPalette.black)}>{'Log xử lý ->'}</Text>
        </PressBase>
      </View>
    </Card>
  );
}

/**
 * Used only when there is a number, since the row above yields the empty value itself otherwise.
 * The label names the number for screen readers, and hitSlop widens the small area that can be
 * pressed.
 */
const Phone = ({ number }: { number: string }) => (
  <PressBase label={`Gọi ${number}`} hitSlop={10} style={styles.row} onPress={() => call(number)}>
    <PhoneIcon />
    <Text style={textStyle(14, 'medium', 500, ColorPalette.black)}>{number}</Text>
  </PressBase>
);

/**
 * The type is that of a single entry of note, which may be absent on the incident and is therefore
 * made non-null first. Status codes without a known title leave their row blank.
 */
const stepRows: InfoRow<NonNullable<CsIncidentRecord['note']>[number]>[] = [
  { label: 'Ngày tạo:', value: (step) => dayText(step.ngaytao, 'DD/MM/YYYY HH:mm:ss') },
  { label: 'Ghi chú', value: (step) => step.note },
  { label: 'Trạng thái xử lý:', value: ({ log }) => STATUS_VANHANH.find(({ value }) => value === log)?.title },
  { label: 'Nhân viên xử lý:', value: (step) => step.nv },
];

/** What has been done about an incident. */
export const IncidentLog = ({ incident, onClose }: { incident?: CsIncidentRecord; onClose: () => void }) => (
  <ModalListLocation visible={!!incident} title="Danh sách log" style={styles.steps} onClose={onClose}>
    {incident?.note?.map((step, index) => (
      <Card key={index}>
        <InfoRows item={step} rows={stepRows} missing="" />
      </Card>
    ))}
  </ModalListLocation>
);

/**
 * The automatic left margin of log pushes that button to the right edge, however many answers
 * stand before it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { marginVertical: 4 },
  reason: { padding: 10, borderRadius: 8 },
  log: { minHeight: 44, justifyContent: 'center', marginLeft: 'auto' },
  steps: { gap: 10, padding: 12, paddingBottom: 24 },
});
