/*
 * Turns the codes of weight control records into badges and a list of records into summary rows.
 * `known` reduces a code to a key that the tables have, so that a lookup finds a badge. The
 * summary counts and adds up the deviating records only, and sets their number against the length
 * of the whole list.
 */
import type { WeightControlRecord } from '@/api/courier/weightControl';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { Status } from '@/components/rows/StatusBadge';
import { ColorPalette } from '@/constants/tokens';
import { sumOfMeasures } from './measuring';

const grey = ColorPalette.Neutral_2_2;
const other = { name: 'Chưa xử lý', backgroundColor: grey };

/** What a control has found. */
export const controlTypes: Record<string, Status> = {
  '00': { name: 'Chờ xử lý', backgroundColor: grey },
  '01': { name: 'Không lệch', backgroundColor: ColorPalette.Accent_1_2 },
  '02': { name: 'Lệch', backgroundColor: ColorPalette.pendingTicket },
  '03': { name: 'Lệch TL thực', backgroundColor: grey },
  '04': { name: 'Lệch TLQĐ', backgroundColor: grey },
  other,
};

/** What has been done about it. */
export const controlStatuses: Record<string, Status> = {
  '01': { name: 'Mới tạo', backgroundColor: ColorPalette.pendingTicket },
  '02': { name: 'Hoàn thành', backgroundColor: ColorPalette.Accent_1_2 },
  '03': { name: 'Đang xử lý', backgroundColor: grey },
  other,
};

/**
 * A missing code becomes an empty text, which neither table has, and so ends up as 'other'.
 */
export const known = (statuses: Record<string, Status>, code = '') => (code in statuses ? code : 'other');

/**
 * Types '00' and '01', unknown types and records without a type do not count as deviating.
 */
const isDeviating = ({ controlType = '' }: WeightControlRecord) => ['02', '03', '04'].includes(controlType);

/**
 * Missing amounts add 0, and an empty list gives "0.00 kg". With tlMax 5 on a record of type '01'
 * and '12,5' on one of type '04', the row reads "12.50 kg".
 */
const sumRow = (label: string, field: 'devianKg' | 'dimensionKg' | 'tlMax'): InfoRow<WeightControlRecord[]> => ({
  label,
  value: (records) => `${sumOfMeasures(records.filter(isDeviating).map((record) => record[field])).toFixed(2)} kg`,
});

/** What the listed records come to. */
export const summaryRows: InfoRow<WeightControlRecord[]>[] = [
  { label: 'Số đơn lệch', value: (records) => `${records.filter(isDeviating).length}/${records.length}` },
  sumRow('Số trọng lương thực lệch', 'devianKg'),
  sumRow('Số trọng lương quy đổi lệch', 'dimensionKg'),
  sumRow('Tổng trọng lượng', 'tlMax'),
];
