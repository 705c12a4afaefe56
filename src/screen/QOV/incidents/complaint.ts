import { billPhotoForm } from '@/api/courier/billPhotos';
import type { ComplaintTypeItem } from '@/api/courier/incidents';
import type { PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { basedataQAQC } from '@/constants/settings';
import { holdsRole, type CourierUserRecord } from '@/store/useCourier';
import { required, type Rules } from '@/utils/rules';

/** What happened, and to which goods. */
export type ComplaintTypes = { complaint?: ComplaintTypeItem; cargo?: ComplaintTypeItem };

export const complaintRules: Rules<ComplaintTypes> = { complaint: required, cargo: required };

/** The written record of the incident, and the goods. */
export type ComplaintPhotos = { record?: PickedPhotoFile; goods: PickedPhotoFile[] };

/** Quality control needs fewer photos of the goods. */
export const leastPhotos = (courier?: CourierUserRecord) => (holdsRole(courier, basedataQAQC) ? 3 : 7);

/** The forms in which a complaint goes out: it has no other record than its photos. */
export function complaintForms(
  bill: string,
  { complaint, cargo }: ComplaintTypes,
  photos: PickedPhotoFile[],
  courier: CourierUserRecord,
) {
  const details = {
    bill,
    org_code: courier.OrgCode?.trim().split(/\s/)[0] ?? '',
    type_complaint_id: complaint?.id,
    type_cargo_id: cargo?.id,
  };
  return photos.map(({ uri, file: { type } }, index) =>
    billPhotoForm(index === 0 ? 'complaintRecord' : 'complaintGoods', { uri, type }, courier, details),
  );
}
