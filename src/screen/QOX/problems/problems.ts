/*
 * Turns a filled-in report into the body to post and the uploads that follow it, and describes the
 * pickup and delivery forms for the report screen. reportBodyOf and problemRecord build the shared
 * parts; quickProblemOf uses them for a bare reason, problemOf adds dates, money and a photo. The
 * two kinds differ in their list of reasons, the reason that asks for an amount and the rules for
 * the appointment. Each loader carries an address that tells the list with iscontinuecod from the
 * one without.
 */
import { sectionUpload } from '@/api/common/uploads';
import { getDelayListQOX, type postReportGetQOX, type DelayReasonRecord } from '@/api/courier/expressIncidents';
import type { DoStatus } from '@/api/courier/incidents';
import { expressPhoto } from '@/features/billPhotos/expressPhoto';
import { asksAmount, type Report, type ReportKind } from '@/features/incidents/report';
import type { Upload } from '@/platform/outbox/entries';
import type { CourierUserRecord } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';
import { asTyped } from '@/utils/texts';

type Reason = Pick<DelayReasonRecord, 'id' | 'name' | 'value'>;

/** A report, and what follows it once it is accepted. */
export type Problem = { body: Parameters<typeof postReportGetQOX.carryOut>[0]; uploads: Upload[] };

const reportBodyOf = (type: DoStatus, reason: Reason, code: string, courier: CourierUserRecord) => ({
  AndroidKey: courier.androidKey,
  C_BPartner_ID: courier.partnerId,
  DoStatus: type,
  Bill: code,
  Note: '',
  RespondStatus: reason.value,
  DelayCase_ID: reason.id,
});

/** What follows a report that is accepted. A note also stands in the place of the reason's name. */
function problemRecord(type: DoStatus, reason: Reason, code: string, courier: CourierUserRecord, note = '') {
  const data = {
    upload_type: 'MOBILEAPP',
    bpartner_value: courier.partnerId,
    report_type: type,
    bill: code,
    status: reason.value,
    description: note || reason.name,
    note,
    bill_source: 'QOX',
  };
  return sectionUpload('QOX', { section: 'pick_deli_problem', data, code });
}

/** A reason alone, from a list. It goes as a pickup's, also for a bill to deliver. */
export const quickProblemOf = (reason: Reason, code: string, courier: CourierUserRecord): Problem => ({
  body: reportBodyOf('01', reason, code, courier),
  uploads: [problemRecord('01', reason, code, courier)],
});

/** The report on a pickup or a delivery, and what follows it. */
export function problemOf(report: Report, code: string, courier: CourierUserRecord): Problem {
  const { type, delayCase: reason, appointment, amount, photo } = report;
  if (!reason) throw new Error('A report needs a reason');
  const isDelivery = type === '02';
  const isPaid = asksAmount(report);
  // A pickup can ask for an amount too, but then the sum goes in the body alone; a cash entry and
  // the note about money need a delivery.
  const hasCash = isDelivery && isPaid;

  // A delivery compares by number, so '10' and '010' both put it off, as Number('010') is 10. A
  // pickup compares the text, so '010' does not count there.
  const isPutOff = isDelivery ? Number(reason.value) === 10 : reason.value === '10';
  const dayNote = isPutOff ? `Ngày giao lại ${dayText(appointment.getTime(), 'DD-MM-YYYY')}` : '';
  const note = hasCash ? `Zudo hàng không thành công có thu tiền: ${numberWithDot(amount)}` : dayNote;

  const uploads: Upload[] = [problemRecord(type, reason, code, courier, note)];
  if (hasCash) {
    const fields = { do_code: code, cod_request: amount, emp_value: courier.partnerId };
    uploads.push({ subApp: 'QOX', operation: 'cloneBillUCash', fields, codes: [code], amount });
  }
  if (photo) uploads.push(expressPhoto(isDelivery ? 'RKD' : 'RKP', code, photo));

  // The order of the spreads matters: a paid delivery first gets ReceiveAmt 0, which the amount
  // then replaces. A condition that is false spreads nothing, so an unpaid pickup has no
  // ReceiveAmt.
  const body: Problem['body'] = {
    ...reportBodyOf(type, reason, code, courier),
    ...(isDelivery && { IsReDelivery: reason.value === '010', ReceiveAmt: 0 }),
    ...(isPaid && { ReceiveAmt: amount }),
    ...(reason.isOther && { Appointment_Date: appointment.getTime() }),
  };
  return { body, uploads };
}

/** From 07:00 to 20:00. */
export function outsideWorkingHours(time: Date) {
  // Counts in minutes since midnight: 20:00 is 1200 and passes, 20:01 is 1201 and is refused, as
  // is 6:59 with 419.
  const minutes = time.getHours() * 60 + time.getMinutes();
  return minutes < 7 * 60 || minutes > 20 * 60
    ? 'Vui lòng chọn giờ giao hàng trong giờ hành chính (7h - 20h)'
    : undefined;
}

/** The codes of the lists run the other way from those of the reports. */
const reasonsOf = (question: { iscontinuecod?: 'Y' } = {}): ReportKind['loadCases'] =>
  Object.assign(
    async (type: DoStatus) => {
      const { data } = await getDelayListQOX({ Type: type === '01' ? '02' : '01', ...question });
      // Missing data stays undefined instead of becoming an empty list.
      return { data: data?.map(({ is_Other, ...reason }) => ({ ...reason, isOther: !!is_Other })) };
    },
    { address: `${getDelayListQOX.address} ${question.iscontinuecod ?? 'N'}` },
  );

const texts = { caseLabel: localize('chonloaisuco'), appointmentLabel: localize('chonngaygiogiaolai') };

export const pickupProblems: ReportKind = {
  ...texts,
  loadCases: reasonsOf(),
  amountCase: '20',
  takesPast: true,
  searchAs: asTyped,
};

/**
 * An undefined collectsOn counts as false: the question then has no iscontinuecod and the loader's
 * address ends in N.
 */
export const deliveryProblems = (collectsOn?: boolean): ReportKind => ({
  ...texts,
  loadCases: reasonsOf(collectsOn ? { iscontinuecod: 'Y' } : {}),
  amountCase: '031',
  refusalOf: outsideWorkingHours,
  searchAs: (text) => text.toLowerCase(),
});
