import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { useMake } from '@/components/data/records/make';
import { recordId } from '@/components/data/records/uploads';
import { endWaiting } from '@/features/billPhotos/incidentPhotos';
import { asksAmount, type Report } from '@/features/incidents/report';
import { endDrafts } from '@/platform/outbox/drafts';
import type { CourierUserRecord } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';
import { newIncident } from './records';

type Given = {
  databill?: { docode?: string; sobill?: string; DOCode?: string; Bill?: string };
  screen?: 'BillOnline';
};

/** The bill that the screen was opened with. */
export function codeOf({ databill, screen }: Given) {
  if (!databill) return undefined;
  const { docode, sobill, DOCode, Bill } = databill;
  return (screen === 'BillOnline' ? DOCode || Bill : docode || sobill) ?? '';
}

export function bodyOf(report: Report, bill: string, courier: CourierUserRecord) {
  const { type, delayCase, appointment, amount } = report;
  if (!delayCase) throw new Error('A report needs a case');
  return {
    AndroidKey: courier.androidKey,
    C_BPartner_ID: courier.partnerId,
    DoStatus: type,
    Bill: bill || undefined,
    Note: '',
    RespondStatus: delayCase.value,
    IsReDelivery: delayCase.isOther === true,
    DelayCase_ID: delayCase.id,
    Appointment_Date: delayCase.isOther ? appointment.getTime() : undefined,
    ReceiveAmt: asksAmount(report) ? amount : 0,
  } as const;
}

/** The report is stored, but only the lost answer told where its photo belongs: the photo waits for another report. */
export class StoredWithoutPhoto extends Refusal {}

/** Reports incidents on bills. A photo goes to the record that the service has made of its report. */
export function useSendReport() {
  const make = useMake(newIncident);

  return async function sendReport(report: Report, bill: string, courier: CourierUserRecord) {
    const { photo } = report;
    const uploads = photo ? [billPhoto(billPhotoForm('incident', photo, courier, { bill, record_id: recordId }))] : [];
    const { reply } = await make([bodyOf(report, bill, courier)], { uploads });
    endDrafts(bill); // it is put off
    if (!photo) return;
    if (!reply?.recordID)
      throw new StoredWithoutPhoto(
        'Báo cáo đã được ghi nhận, nhưng chưa có ảnh.\nNhấn lại để gửi thêm báo cáo kèm ảnh.',
        {},
      );
    await endWaiting(bill, photo);
  };
}

export type SendReport = ReturnType<typeof useSendReport>;
