/*
 * Turns a bag record into printer commands for its label: setup, a centred bar code, then four
 * rows of a name and a value.
 */
import type { ParcelBagRecord } from '@/api/courier/parcelBags';
import type { LabelLayout } from '@/components/printing/printLabels';
import { ALIGN, BARCODETYPE } from '@/platform/printer';
import { dayText } from '@/utils/dateTexts';
import { change_alias } from '@/utils/texts';

/**
 * The creator comes on top of the record. Without one its row is printed with an empty value.
 */
type Layout = LabelLayout<ParcelBagRecord & { creator?: string }>;

/**
 * The columns are 12 and 20 wide, 32 together.
 */
const row = (label: string, value: string): ReturnType<Layout>[number] => [
  'printColumn',
  [12, 20],
  [ALIGN.LEFT, ALIGN.RIGHT],
  [label, value],
  {},
];

/** The label of an express bag. Its bars hold the code as it is, with any "-" or ".". */
export const BagLabelLayout: Layout = ({ Value, OLB_WarehouseTo_Name, CountBill = 0, CreateTime, creator = '' }) => [
  ['printerInit'],
  ['printerLeftSpace', 0],
  ['printerAlign', ALIGN.CENTER],
  ['printBarCode', `{B${Value}`, BARCODETYPE.CODE128, 2, 40, 0, 2],
  ['setBlob', 1],
  row('Kho den:', change_alias(OLB_WarehouseTo_Name)),
  row('So don:', String(CountBill)),
  row('Nguoi tao:', creator),
  row('Ngay tao:', dayText(CreateTime || Date.now(), 'DD-MM-YYYY')),
];
