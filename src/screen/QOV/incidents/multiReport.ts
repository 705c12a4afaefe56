import type { Report } from '@/features/incidents/report';
import type { Photo } from '@/platform/images';
import type { CourierUserRecord } from '@/store/useCourier';
import { commonFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { StoredWithoutPhoto, type SendReport } from './report';

/** One of the bills that share a report. */
export type MultiReportRow = {
  docode: string;
  /** Replaces the photo that the bills share. */
  imagedata?: Photo;
  /** The service has answered: the report is stored, or refused. */
  action?: boolean;
  errors?: boolean;
  errorMessage?: string;
};

type Outcome = { docode: string; action: boolean; error: boolean; message: string };

const withoutPhoto = 'Đã báo cáo, chưa có ảnh';
export const lacksPhoto = ({ message }: Outcome) => message === withoutPhoto;

/** The service may have the report all the same: it is looked for before the row is sent again. */
export const noAnswer = (docode: string): Outcome => ({ docode, action: false, error: true, message: commonFailure });

export const isReported = ({ action, errors }: MultiReportRow) => !!action && !errors;

/** A code that is listed already changes nothing. */
export const withCode = (rows: MultiReportRow[], docode: string) =>
  !docode || rows.some((row) => row.docode === docode) ? rows : [...rows, { docode }];

export const withOutcome = (rows: MultiReportRow[], { docode, action, error, message }: Outcome) =>
  rows.map((row) => (row.docode === docode ? { ...row, action, errors: error, errorMessage: message } : row));

/** Reports one of the bills. Fails only when there was no answer. */
export async function asyncUppercase(
  sendReport: SendReport,
  row: MultiReportRow,
  report: Report,
  courier: CourierUserRecord,
): Promise<Outcome> {
  const { docode, imagedata: photo = report.photo } = row;
  try {
    await sendReport({ ...report, photo }, docode, courier);
    return { docode, action: true, error: false, message: '' };
  } catch (error) {
    if (error instanceof StoredWithoutPhoto) return { docode, action: true, error: false, message: withoutPhoto };
    if (!(error instanceof Refusal)) throw error;
    return { docode, action: true, error: true, message: error.message };
  }
}
