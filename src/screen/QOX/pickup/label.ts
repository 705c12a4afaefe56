/*
 * Describes a parcel label as a list of printer commands in the order in which they take effect.
 * Settings such as alignment and setBlob are therefore switched before the text they are meant for
 * and switched back after it. Names and addresses lose their Vietnamese marks through
 * change_alias. The {B prefix of the barcode selects code set B of Code 128, and the amount is
 * what the receiver has to pay.
 */
import type { LabelLayout } from '@/components/printing/printLabels';
import { COMPANY_HOTLINE } from '@/constants/settings';
import { destinationOf, type Draft } from '@/features/pickup/draft';
import { ALIGN, BARCODETYPE } from '@/platform/printer';
import { numberWithDot } from '@/utils/numbers';
import { change_alias, textOf } from '@/utils/texts';
import type { ExpressPickupParams } from './calculation';
import { labelAmount } from './confirmation';

/**
 * Service codes as words for the label. Any other code, NH among them, prints NHANH.
 */
const serviceWords: Record<string, string> = { CH: 'TIET KIEM', HG: 'HEN GIO' };
/**
 * 32 characters, the same as the two columns of each row together: 12 + 20 or 20 + 12.
 */
const dashes = `${'-'.repeat(32)}\r\n`;
/**
 * One alignment for each of the two columns.
 */
const left = [ALIGN.LEFT, ALIGN.LEFT];

/** One label for every package of a bill, with the receiver as the courier has corrected them. */
export const ExpressParcelLabelLayout: LabelLayout<{ bill: ExpressPickupParams; draft: Draft }> = ({ bill, draft }) => [
  ['printerInit'],
  ['printerLeftSpace', 0],
  ['printerAlign', ALIGN.LEFT],
  ['setBlob', 0],
  ['printText', `NN: ${change_alias(draft.receiver)}\r\n`],
  ['printerAlign', ALIGN.LEFT],
  ['printText', `SDT: ${draft.receiverContact}\r\n`],
  ['printText', `${change_alias(destinationOf({ ...bill, ReceiveAddress: draft.receiverAddress }))},\r\n`],
  ['printerAlign', ALIGN.CENTER],
  ['printText', dashes],
  ['printBarCode', `{B${bill.billcode}`, BARCODETYPE.CODE128, 2, 40, 0, 2],
  ['setBlob', 1],
  [
    'printColumn',
    [12, 20],
    left,
    [`X ${serviceWords[textOf(bill.Service)] ?? 'NHANH'}`, `| ${change_alias(bill.r_post_name)}`],
  ],
  ['setBlob', 0],
  ['printText', dashes],
  ['setBlob', 1],
  [
    'printColumn',
    [12, 20],
    left,
    [textOf(bill.s_post_code), `|T.Tien: ${numberWithDot(labelAmount(bill, draft.otherFee))}`],
    { widthtimes: 0.5 },
  ],
  ['setBlob', 0],
  ['printText', dashes],
  ['printerAlign', ALIGN.LEFT],
  ['printText', `NG: ${change_alias(bill.Sender)}\r\n`],
  ['printText', `HL: ${COMPANY_HOTLINE}\r\n`],
  ['printText', `${textOf(bill.s_main_warehouse)}\r\n`],
  ['printText', dashes],
  ['printColumn', [20, 12], left, [`T.luong: ${textOf(bill.Weight)}kg`, '| Ky nhan']],
  ['printColumn', [20, 12], left, [change_alias(draft.description), '|']],
  ['printColumn', [20, 12], left, [change_alias(draft.note).slice(0, 18), '|']],
  ['printEndLabel'],
];
