import type { SubAppName } from '@/constants/subApps';
import type { Entry, Upload } from '@/platform/outbox';
import type { Fields, Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { success, when } from '../client/rules';
import { bareCourier } from '../client/services';

/** Calls back once, whatever happens: with what came, or with `nothing`. */
function report<Result>(upload: () => Promise<Result>, callback: (result: Result) => void, nothing: Result) {
  void upload()
    .catch(() => nothing)
    .then(callback);
}

export type UploadCallbackResult = { status: string; error?: string };

/** What `uploadFileQueue` fills, through the outbox. */
export const imageQueue = bareCourier<[form: Fields], UploadCallbackResult>(
  'uploadFileQueue',
  when({ status: 'success' }, ({ status }) => status === 'success', 'error', 'message'),
  { asForm: true, asItCame: true },
);

/** The photo of a bill, with what the service has to know about it. Some pickups call it `file`. */
export type UploadFileForm = {
  files?: FilePart;
  file?: FilePart;
  object: string;
  section: string;
  object_type: '';
  bill?: string;
  /** The bills as JSON text, when one photo stands for several. */
  billList?: string;
  upload_type: 'MOBILEAPP';
  bpartner_id?: string | number;
} & Fields;

/** The photo of a bill as the outbox keeps it. */
export function billPhoto({ files, file, ...texts }: UploadFileForm): Upload {
  return {
    subApp: 'QOV',
    operation: 'uploadFileQueue',
    fields: { part: file ? 'file' : 'files', texts },
    photo: (file ?? files)!,
    codes: texts.bill ? [texts.bill] : (JSON.parse(texts.billList ?? '[]') as string[]),
  };
}

/** The same photo for some of the bills that it was taken for. */
export function forBills({ fields }: Pick<Entry, 'fields'>, bills: string[]): Pick<Entry, 'fields' | 'codes'> {
  const texts = (fields.texts ?? {}) as Partial<UploadFileForm>;
  const isShared = texts.billList !== undefined;
  return {
    codes: bills,
    fields: isShared ? { ...fields, texts: { ...texts, billList: JSON.stringify(bills) } } : fields,
  };
}

function theOutbox() {
  // Loaded with the first photo: the sandbox reads these declarations too, and runs without the app.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  return (require('@/platform/outbox') as typeof import('@/platform/outbox')).outbox;
}

/** Sends the photo of a bill and reports how the first try went. The outbox goes on until the service has it. */
export const uploadFileQueue = (form: UploadFileForm, callback: (result: UploadCallbackResult) => void = () => {}) =>
  report(
    async () => {
      const { end, reply } = await theOutbox().add(billPhoto(form));
      return { status: end, error: end === 'sent' ? undefined : end, ...reply };
    },
    callback,
    { status: 'error', error: 'error' },
  );

/** Sends photos of bills one after another, and tells how many have had their turn. Answers which ones are stored. */
export const uploadInOrder = (forms: UploadFileForm[], onTurn: (count: number) => void) =>
  theOutbox().addInOrder(forms.map(billPhoto), onTurn);

/** What the sections of the upload service take, each for a service of its own. */
export type Sections = {
  section_img_driver_app: { object_id: Id | undefined; img_type: 'trips'; object_type: string };
  section_img_vehicle_handover: { object_id: Id; type: 1 | 2; img_type: 'vehicle_handover'; object_type: string };
  tms_checkin_trip: { id: Id; isInner: boolean };
  tms_checkout_trip: { id: Id; isInner: boolean; odo_number?: Id };
  pick_deli_problem: Record<
    'upload_type' | 'bpartner_value' | 'report_type' | 'bill' | 'status' | 'description' | 'note' | 'bill_source',
    Id | undefined
  >;
  qox_section_bill_image: { obj_type: 'bills'; img_type: string; object_id: string };
  qov_image_risk_payment: Record<
    'file_name' | 'bill_type' | 'bill' | 'record_id' | 'bpartner_id' | 'img_base64' | 'upload_type' | 'bill_source',
    Id | undefined
  >;
  qov_billonline_collect_lead: Fields;
  image_hrm_queue: { file_name: string; type: string; emp_code: string };
  ticket_img_queue: { object_type: 'asset_inventory'; file_name: string; object_id: Id };
};

/** Sections that only tell other systems of what is stored already. */
const notices: (keyof Sections)[] = ['tms_checkin_trip', 'tms_checkout_trip', 'pick_deli_problem'];

/** A record for one of the services behind the upload service. */
export type UploadSectionRequest = { section: keyof Sections; data: Fields };

/** Hands a record to a section. What must not get lost goes through the outbox, as a `sectionUpload`. */
export const UploadImageBill = bareCourier<[UploadSectionRequest], { message?: string }>('UploadImageBill', success, {
  adds: 'sectionKey',
});

type SectionUpload<Section extends keyof Sections> = {
  section: Section;
  data: Sections[Section];
  /** It travels as `img_base64`. The section's key joins it, too: see `secrets.ts`. */
  photo?: { uri: string; fileName?: string; type?: string };
  /** What the user knows its record by. */
  code: string;
};

/** A photo for a section, or a record without one, as the outbox keeps it. */
export const sectionUpload = <Section extends keyof Sections>(
  subApp: SubAppName,
  { section, data, photo, code }: SectionUpload<Section>,
): Upload => ({
  subApp,
  operation: 'UploadImageBill',
  fields: { section, data },
  photo: photo && { uri: photo.uri, name: photo.fileName ?? 'image.jpg', type: photo.type ?? 'image/jpeg' },
  codes: [code],
  isNotice: notices.includes(section),
});

export type PhotoCheck = { success: boolean; message?: string };

export const photoCheck = bareCourier<[form: { files: FilePart }], PhotoCheck>(
  'uploadFileProcess',
  when({ success: true }, (reply) => reply.success !== undefined),
  { asForm: true, asItCame: true, timeout: 20_000 }, // a courier waits at a door
);

/** Whether the photo of a signed copy can be read. Reports nothing when there was no answer. */
export const uploadFileProcess = (form: { files: FilePart }, callback: (result?: PhotoCheck) => void) =>
  report<PhotoCheck | undefined>(() => photoCheck(form), callback, undefined);

type ReplacementForm = { object: 'lien-hong' | 'chung-tu'; object_id: string; files: FilePart };
type StoredPhoto = { data: [path: string] };

export const photoStore = bareCourier<[form: ReplacementForm], StoredPhoto>(
  'uploadFileRMS',
  when({ data: ['photos/1.jpg'] }, ({ data }) => Array.isArray(data) && Boolean(data[0])),
  { asForm: true, asItCame: true },
);

/** Stores another photo in place of a refused one, and reports its path. */
export const uploadFileRMS = (form: ReplacementForm, callback: (result?: StoredPhoto) => void) =>
  report<StoredPhoto | undefined>(() => photoStore(form), callback, undefined);
