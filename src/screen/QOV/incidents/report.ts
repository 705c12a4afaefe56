import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { postReportGet } from '@/api/courier/incidents';
import { submitWithUploads } from '@/components/uploads/submitRecord';
import { asksAmount, type Report } from '@/features/incidents/report';
import type { CourierUserRecord } from '@/store/useCourier';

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

/** Reports an incident on a bill. The photo goes to the record that the service has made of it. */
export async function sendReport(report: Report, bill: string, courier: CourierUserRecord) {
  const { type, delayCase, appointment, amount, photo } = report;
  if (!delayCase) throw new Error('A report needs a case');

  const submit = () =>
    postReportGet({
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
    });
  await submitWithUploads('incident', submit, (reply) =>
    photo ? [billPhoto(billPhotoForm('incident', photo, courier, { bill, record_id: reply?.recordID }))] : [],
  );
}
