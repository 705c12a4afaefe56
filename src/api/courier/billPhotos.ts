import { md5 } from 'js-md5';

import { fileNameOf } from '@/utils/fileNameOf';
import type { UploadFileForm } from '../common/uploads';

type Section = {
  object: string;
  section: string;
  bill_type?: string;
  type_img?: string;
  /** What the form tells, in this order. */
  parts: string;
  /** The photo goes under its own name, not under a digest of it. */
  keepsName?: true;
  /** The photo is called `file`, not `files`, and is declared a JPEG whatever it is. */
  isFile?: true;
};

const ofOneBill = 'object section object_type object_id bill upload_type bill_type bpartner_id';

const signedCopy: Section = {
  object: 'lien-hong',
  section: 'bill_img_lien_hong_v3',
  bill_type: 'TR',
  parts: ofOneBill,
};
const documents: Section = {
  object: 'chung-tu',
  section: 'bill_img_chung_tu_v3',
  bill_type: 'DC',
  parts: ofOneBill,
};
const senderCopy: Section = {
  object: 'lien-trang',
  section: 'bill_img_lien_trang_v3',
  bill_type: 'TW',
  parts: ofOneBill,
};

/** The kinds of photos that the image queue takes. */
export const UPLOAD_SECTIONS = {
  /** The copy of the bill that the receiver has signed. */
  signedCopy: { ...signedCopy, keepsName: true },
  signedCopyOfSeveral: { ...signedCopy, parts: `${ofOneBill} bill_source` },
  /** One photo that stands for several bills. */
  sharedSignedCopy: {
    ...signedCopy,
    section: 'bill_img_lien_hong_multi_v3',
    parts: 'object object_type section billList bpartner_id upload_type bill_type bill_source',
  },

  /** What goes back to the sender, photographed at the delivery or later. */
  documents: { ...documents, keepsName: true },
  laterDocuments: documents,

  /** The sender's copy, of a bill that was written by hand or of an order. */
  senderCopy,
  senderCopyOfOrder: {
    ...senderCopy,
    isFile: true,
    parts: 'section object object_type object_id bill bpartner_id bill_source bill_type upload_type',
  },

  incident: {
    object: 'risk',
    section: 'bill_img_risk_v3',
    bill_type: 'RK',
    parts: 'object section object_type bill_type bill record_id bpartner_id upload_type bill_source',
  },

  /** The written record of a complaint, and the goods that it is about. */
  complaintRecord: {
    object: 'khieu-nai-den-bu',
    section: 'bill_img_kndb_v3',
    type_img: 'BB',
    parts:
      'object section object_type object_id bill upload_type type_img bpartner_id employee_code org_code type_complaint_id type_cargo_id',
  },
  complaintGoods: {
    object: 'khieu-nai-den-bu',
    section: 'bill_img_kndb_v3',
    type_img: 'RSK',
    parts:
      'object section object_type object_id bill upload_type type_img employee_code bpartner_id org_code type_complaint_id type_cargo_id',
  },

  /** A box that has been weighed and measured again. */
  weightControl: {
    object: 'can-dung-quy-du',
    section: 'bill_img_can_dung_quy_du_v3',
    bill_type: 'CRW',
    parts: `${ofOneBill} bill_source typePackage`,
  },
} satisfies Record<string, Section>;

type TakenPhoto = { uri: string; fileName?: string; type?: string };

type Courier = { partnerId: string; cbPartnerID?: string | number };

/** What the photo belongs to, and what else its kind asks for. */
type Details = {
  bill?: string;
  /** The bills of a shared photo. */
  bills?: string[];
  record_id?: string | number;
  /** "thung_loai_1": which of the boxes. */
  typePackage?: string;
  org_code?: string;
  type_complaint_id?: string | number;
  type_cargo_id?: string | number;
};

/** The form in which the photo of a bill goes to the image queue. */
export function billPhotoForm(
  kind: keyof typeof UPLOAD_SECTIONS,
  photo: TakenPhoto,
  courier: Courier,
  { bill, bills, ...details }: Details,
) {
  const { parts, keepsName, isFile, ...fixed }: Section = UPLOAD_SECTIONS[kind];
  const values: Record<string, unknown> = {
    ...fixed,
    ...details,
    object_type: '',
    object_id: bill,
    bill,
    billList: JSON.stringify(bills),
    upload_type: 'MOBILEAPP',
    bpartner_id: courier.cbPartnerID,
    employee_code: courier.partnerId,
    bill_source: 'QOV',
  };
  const fileName = photo.fileName && fileNameOf(photo.uri); // unique, so that no proof takes another one's place
  return {
    [isFile ? 'file' : 'files']: {
      uri: photo.uri,
      name: (keepsName && fileName) || hashedName({ ...photo, fileName }),
      type: (!isFile && photo.type) || 'image/jpeg',
    },
    ...Object.fromEntries(parts.split(' ').map((name) => [name, values[name]])),
  } as UploadFileForm;
}

const hashedName = ({ fileName, type }: TakenPhoto) =>
  md5(fileName || `image_${uniqueTime()}`) + (type === 'image/png' ? '.png' : '.jpg');

let lastTime = 0;

/** Milliseconds since 1970. Photos that are named together still get names of their own. */
const uniqueTime = () => (lastTime = Math.max(Date.now(), lastTime + 1));
