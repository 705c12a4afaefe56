/*
 * Holds the rules for a range of package numbers and turns a bill with a range into printable
 * stamps. Typed text goes through numberTyped and the finished range through problemOfRange;
 * stampsOf then makes one stamp per number, and the layout turns each into printer commands.
 */
import type { DeliveryOrderRecord } from '@/api/courier/bills';
import type { LabelLayout } from '@/components/printing/printLabels';
import { ALIGN, ERROR_CORRECTION } from '@/platform/printer';
import { change_alias } from '@/utils/texts';

/** The numbers of the first and of the last package to print. */
type Range = { numFrom: number; numTo: number };

/**
 * Zero means that an end is not chosen yet: the fields can hold it, but problemOfRange refuses it.
 */
export const noRange: Range = { numFrom: 0, numTo: 0 };

/** What a field of the range becomes when this is typed: nothing, if it does not take it. */
export function numberTyped(text: string, most: number) {
  // Text that does not begin with a digit becomes Infinity, which is above any finite limit and so
  // is refused: -1 gives undefined, while 07 gives 7.
  const number = text === '' ? 0 : /^\d/.test(text) ? parseInt(text, 10) : Infinity;
  return number <= most ? number : undefined;
}

export function problemOfRange({ numFrom, numTo }: Range) {
  if (!numFrom || !numTo) return 'Chọn số túi kiện phải lớn hơn 0 !';
  return numFrom > numTo ? `Số tem kiện từ số ${numFrom} lớn hơn ${numTo} !` : undefined;
}

export type Stamp = DeliveryOrderRecord & { number: number; last: number };

/**
 * Both ends are included: 2 to 3 has the length 3 - 2 + 1 = 2 and gives the numbers 2 and 3, each
 * with 3 as last.
 */
export const stampsOf = (order: DeliveryOrderRecord, { numFrom, numTo }: Range): Stamp[] =>
  Array.from({ length: numTo - numFrom + 1 }, (_, index) => ({ ...order, number: numFrom + index, last: numTo }));

/**
 * A code that is not in this table leaves its column on the stamp empty.
 */
const ServiceShortName: Partial<Record<string, string>> = { 10: 'CPN', 11: 'HT', 20: 'DB', 21: 'MES' };

/**
 * Widths and alignments are given for two columns, so each call has to pass exactly two texts.
 */
const columns = (...texts: string[]): ReturnType<LabelLayout<Stamp>>[0] => [
  'printColumn',
  [16, 16],
  [ALIGN.CENTER, ALIGN.CENTER],
  texts,
  { heigthtimes: 1 },
];

/**
 * The commands are listed in the order of printing. The QR code prefers Bill and the text below it
 * prefers DOCode, each falling back on the other, so a stamp can carry KV1002002PK3 above
 * DO5002002.
 */
export const PackageStampLayout: LabelLayout<Stamp> = ({ Bill, DOCode, number, last, ...order }) => [
  ['printerInit'],
  ['printerAlign', ALIGN.CENTER],
  ['setBlob', 1],
  ['printText', 'KAVORA\r\n\n', { widthtimes: 1.5, heigthtimes: 1, fonttype: 1 }],
  ['printerAlign', ALIGN.CENTER],
  ['printQRCode', `${Bill || DOCode}PK${number}`, 200, ERROR_CORRECTION.L],
  ['printText', `${DOCode || Bill}\r\n\n`, { widthtimes: 1, heigthtimes: 1 }],
  columns(ServiceShortName[order.ServiceCode ?? ''] ?? '', change_alias(order.ReceiveDistrict)),
  ['setBlob', 1],
  columns(change_alias(order.ReceiveCity), `${number}/${last}`),
  ['printEndLabel'],
];
