import { sectionUpload } from '@/api/common/uploads';

/** A photo of an express bill: "RD" of its delivery, "RKP" and "RKD" of a pickup and a delivery that failed. */
export const expressPhoto = (img_type: 'RD' | 'RKP' | 'RKD', code: string, photo: { uri: string }) =>
  sectionUpload('QOX', {
    section: 'qox_section_bill_image',
    data: { obj_type: 'bills', img_type, object_id: code },
    photo,
    code,
  });
