/*
 * Counts parcel lines, turns them into text or plain copies, and checks them against a package
 * number. Counting and checking both use whole, so typed text and numbers compare alike.
 */
import type { Parcel } from '@/api/courier/bills';
import type { Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';

/** The digits at the start of a value: 12.9 is 12. */
export const whole = (value?: Amount) => parseInt(String(value), 10);

/**
 * A qty without leading digits counts as 0: '2', '' and 3.7 give 5.
 */
export const countOf = (parcels: Parcel[]) => parcels.reduce((sum, { qty }) => sum + (whole(qty) || 0), 0);

export const sizeText = ({ long, wide, high }: Parcel) => [long, wide, high].map((size) => size || 0).join(' x ');

export const plainLines = (parcels: Parcel[]) =>
  parcels.map(({ long, wide, high, qty }) => ({ long, wide, high, qty }));

export const typedLines = (parcels: Parcel[]) => plainLines(parcels).map((line) => ({ ...line, type: '02' as const }));

/** Refuses lines that tell of another number of packages. */
export function checkCount(parcels: Parcel[], PackageNo?: Amount) {
  // An empty list passes with any PackageNo. Otherwise an empty PackageNo becomes NaN, which
  // equals nothing, and is refused.
  if (parcels.length > 0 && countOf(parcels) !== whole(PackageNo)) {
    throw new Refusal('Số lượng kiện không khớp với số kiện nhập');
  }
}
