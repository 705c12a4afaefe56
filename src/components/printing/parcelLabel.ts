/*
 * Turns an order into numbered parcels and describes the label of each as a list of printer
 * commands. Nothing is printed here: a layout is a function from one parcel to its commands, which
 * printLabels takes together with the parcels. The bar code and the QR code are built from the
 * same bill code and number, so either one identifies the parcel.
 */
import { ALIGN, BARCODETYPE, ERROR_CORRECTION } from '@/platform/printer';
import { change_alias } from '@/utils/texts';
import type { LabelLayout } from './printLabels';

type ParcelOrder = {
  billcode: string;
  PackageNo?: string | number;
  receiveCity?: string;
  receiveDistrictName?: string;
  serviceName?: string;
};

/**
 * number starts at 1. It ends the codes and stands before PackageNo, which is printed as it came:
 * 1/3.
 */
type Parcel = ParcelOrder & { number: number };

/** A label for each package of an order; none if their count is not a number. */
export function parcelsOf(order: ParcelOrder): Parcel[] {
  // '02' gives 2. A missing count becomes the text 'undefined', which parses to NaN, and NaN > 0
  // is false, so there are no labels; the same goes for 0 and below.
  const count = parseInt(String(order.PackageNo), 10);
  return Array.from({ length: count > 0 ? count : 0 }, (_, index) => ({ ...order, number: index + 1 }));
}

const large = { widthtimes: 1, heigthtimes: 1, fonttype: 1 } as const;

/** Labels differ in what follows the names of the places and the codes. */
const parcelLabel =
  (afterPlace: string, afterCodes: string): LabelLayout<Parcel> =>
  ({ billcode, PackageNo, receiveCity, receiveDistrictName, serviceName, number }) => [
    ['printerInit'],
    ['setBlob', 1],
    ['printerAlign', ALIGN.CENTER],
    ['printText', `${billcode}\r\n\n`, { ...large, widthtimes: 1.5 }],
    ['printText', change_alias(receiveCity) + afterPlace, large],
    ['printText', change_alias(receiveDistrictName) + afterPlace, large],
    ['printerAlign', ALIGN.CENTER],
    ['printBarCode', `{B${billcode}PK${number}`, BARCODETYPE.CODE128, 2, 40, 0, 2],
    ['printQRCode', `${billcode}PK${number}`, 120, ERROR_CORRECTION.L],
    ['printText', afterCodes, large],
    ['setBlob', 1],
    [
      'printColumn',
      [16, 16],
      [ALIGN.LEFT, ALIGN.RIGHT],
      [change_alias(serviceName), `${number}/${PackageNo}`],
      { heigthtimes: 1 },
    ],
    ['printEndLabel'],
  ];

export const ParcelLabelLayout = parcelLabel('\r\n\n', '\r\n\n');
/** For the bills of projects. */
export const ProjectParcelLabelLayout = parcelLabel('\r\n', '');
