import { billPhotoForm } from '@/api/courier/billPhotos';
import type { ComplaintTypeItem } from '@/api/courier/incidents';
import type { PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { basedataQAQC } from '@/constants/settings';
import { holdsRole, type CourierUserRecord } from '@/store/useCourier';
import { required, type Rules } from '@/utils/rules';

export const emptyComplaint = {
  complaint: undefined as ComplaintTypeItem | undefined,
  cargo: undefined as ComplaintTypeItem | undefined,
  /** The photo of the written record. */
  record: undefined as PickedPhotoFile | undefined,
  /** The photos of the goods. */
  goods: [] as PickedPhotoFile[],
};

type Complaint = typeof emptyComplaint;

export const complaintRules: Rules<Complaint> = { complaint: required, cargo: required };

/** Quality control needs fewer photos of the goods. */
export const leastPhotos = (courier?: CourierUserRecord) => (holdsRole(courier, basedataQAQC) ? 3 : 7);

/** The forms in which a complaint goes out: it has no other record than its photos. */
export function complaintForms(
  bill: string,
  { complaint, cargo }: Pick<Complaint, 'complaint' | 'cargo'>,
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
