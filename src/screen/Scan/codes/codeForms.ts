import type { Id } from '@/api/client/engine';
import type { WarehouseOption, XnkCreateRequest } from '@/api/courier/warehouseCodes';

export type Named = { name: string };

/** What is entered for a code of any kind. */
export type CodeForm = {
  /** One of the employee's own warehouses: where goods arrive, or which they leave. */
  own?: WarehouseOption;
  destination?: WarehouseOption;
  partner?: Named & { id: Id };
  vehicle?: Named & { assetID: Id };
  trip?: Named & { tripID: Id; TripID?: Id };
  description: string;
  isCheck: boolean;
};

export const formCreateCodeWarehouse: CodeForm = { description: '', isCheck: false };

/** The form with its people: who is logged in, and the receiver as typed and as found. */
export type Entries = CodeForm & {
  me: Id;
  receiverCode: string;
  receiver?: { id: Id; value: string };
};

export type FieldName = 'own' | 'me' | 'destination' | 'receiver' | 'partner' | 'vehicle' | 'trip' | 'note' | 'attach';

export type Kind = {
  title: string;
  labels: { own: string; me: string; mePlaceholder?: string };
  fields: FieldName[];
  /** The own warehouse is chosen on a page with a search, not in a sheet. */
  searches?: true;
  /** The form is closed while its lists load. */
  waitsForLists: boolean;
  /** What must be there, in the order in which it is missed. */
  needs: [entry: keyof Entries, missing: string][];
  /** Called once all that it `needs` is there. */
  body: (entries: Required<Entries>) => XnkCreateRequest;
};

const arrives = { own: 'Đến kho', me: 'Nhân viên nhận' };
const leaves = { own: 'Từ kho', me: 'Nhân viên giao' };

const source: Kind['needs'][0] = ['own', 'Vui lòng nhập kho đi !'];
export const noReceiver = 'Nhân viên nhận không tồn tại !';
const receiver: Kind['needs'] = [
  ['receiverCode', 'Vui lòng nhập nhân viên nhận !'],
  ['receiver', noReceiver],
];

const common = ({ own, description }: Required<Entries>) => ({
  AD_Org_ID: own.AD_Org_ID ?? '',
  Description: description,
});

export const undeliverable: Kind = {
  title: 'Tạo mã nhập kho không phát được',
  labels: arrives,
  fields: ['own', 'me', 'note'],
  waitsForLists: true,
  needs: [source],
  body: (form) => ({
    Type: '02',
    ...common(form),
    OLB_WarehouseTo_ID: form.own.id,
    C_BPartnerReceive_ID: form.me,
    OLB_DelayCase_ID: '',
    DescriptionDelayCase: '',
  }),
};

/** By the id of the kind of code. */
export const codeForms: Partial<Record<number, Kind>> = {
  1: {
    title: 'Tạo mã xuất nhập kho',
    labels: arrives,
    fields: ['own', 'me', 'note'],
    searches: true,
    waitsForLists: false,
    needs: [['own', 'Vui lòng nhập đầy đủ!']],
    body: (form) => ({ Type: '01', ...common(form), OLB_WarehouseTo_ID: form.own.id, C_BPartnerReceive_ID: form.me }),
  },
  2: {
    title: 'Tạo mã xuất kho tới kho',
    labels: leaves,
    fields: ['own', 'me', 'destination', 'receiver', 'vehicle', 'trip', 'note'],
    searches: true,
    waitsForLists: true,
    needs: [
      source,
      ['destination', 'Vui lòng nhập kho đến !'],
      ...receiver,
      ['vehicle', 'Vui lòng nhập phương tiện !'],
      ['trip', 'Vui lòng nhập mã chuyến !'],
    ],
    body: (form) => ({
      Type: '03',
      ...common(form),
      OLB_WarehouseTo_ID: form.destination.id,
      C_BPartnerhandle_ID: form.me,
      OLB_WarehouseFrom_ID: form.own.id,
      A_Asset_ID: String(form.vehicle.assetID),
      C_BPartnerReceive_ID: form.receiver.id,
      OLB_Trip_ID: form.trip.TripID ?? form.trip.tripID,
      Seal: '',
      C_Project_ID: 0,
    }),
  },
  3: {
    title: 'Tạo mã xuất kho trả hàng',
    labels: leaves,
    fields: ['own', 'me', 'receiver', 'note'],
    waitsForLists: true,
    needs: [source, ...receiver],
    body: (form) => ({
      Type: '05',
      ...common(form),
      C_BPartnerhandle_ID: form.me,
      OLB_WarehouseFrom_ID: form.own.id,
      C_BPartnerReceive_ID: form.receiver.id,
      Seal: '',
      A_Asset_ID: 0,
      C_Project_ID: 0,
    }),
  },
  4: {
    title: 'Tạo mã xuất kho dịch vụ đối tác',
    labels: { own: leaves.own, me: arrives.me, mePlaceholder: 'Nhập mã nhân viên' },
    fields: ['own', 'me', 'partner', 'note', 'attach'],
    waitsForLists: true,
    needs: [source, ['partner', 'Vui lòng nhập kho đối tác !']],
    body: (form) => ({
      AD_Org_ID: form.own.AD_Org_ID ?? '',
      OLB_WarehouseFrom_ID: form.own.id,
      C_BPartnerhandle_ID: form.me,
      C_BPartnerReceive_ID: form.me,
      C_BPartnerService_ID: form.partner.id,
      Description: form.description,
      IsBillAttach: form.isCheck ? 'Y' : 'N',
      Type: '06',
    }),
  },
  5: undeliverable,
};

/** The first thing that is wrong. `trips` are those on offer now, which may be others than when one was picked. */
export function problemOf({ needs }: Kind, entries: Entries, trips: readonly { tripID: Id }[]) {
  const missing = needs.find(([entry]) => !entries[entry])?.[1];
  const isTripGone = entries.trip && !trips.some(({ tripID }) => String(tripID) === String(entries.trip?.tripID));
  return missing ?? (isTripGone ? 'Mã chuyến không tồn tại !' : undefined);
}
