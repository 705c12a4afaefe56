/*
 * Holds the rules for taking warehouse codes at a stop, from the scanned text to the body of the
 * request. `readRecord` parses a QR code, `objectionTo` says why the stop cannot take the record,
 * `takenCode` adds what the trip knows about it, and `bodyOf` sorts the taken codes into exports
 * and intakes and sums them up. That order matters, because `bodyOf` relies on the `export_type`
 * that `takenCode` sets. A `CodeKind` carries both the texts and the switches by which the screens
 * differ.
 */
import type { Id } from '@/api/client/engine';
import type { addExport, TripExportRecord } from '@/api/transport/tripCodes';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { groupedBy } from '@/utils/groupedBy';
import { isSameId } from '@/utils/ids';
import { parseObject } from '@/utils/json';
import { kilograms } from '../shared/loads';
import { totalsOf, type IntakeRules } from './useIntake';

/** The stop at which codes are taken. `details` is its trip, `list_to_wh` the later stops that goods can go to. */
export type StopParams = {
  id: Id;
  idTrip?: Id;
  from_wh_code?: string;
  free_weight?: number;
  list_to_wh?: TripStop[];
  details?: TransportTripRecord;
  seq_no?: number;
  /** What comes into the last warehouse of a completed trip. */
  isFinal?: boolean;
};

const offRoute = 'Mã xuất nhập kho không nằm trong tuyến!';

/**
 * The base of the other kinds, and the source of their type: a switch added here has to be
 * considered in `inner` and `trunk`, which inherit it.
 */
const regular = {
  title: 'Thêm mã xuất/nhập kho',
  placeholder: 'Nhập mã xuất/nhập kho',
  empty: 'Không tìm thấy mã XNK',
  missing: 'Vui lòng thêm mã xuất/nhập kho',
  freeLoad: 'Tải trọng trống của xe (Kg): ',
  offRoute: { typed: offRoute, read: offRoute },
  attached: {
    here: 'Mã xuất nhập kho này đã được quét vào chuyến xe của bạn, vui lòng kiểm tra lại!',
    elsewhere: 'Mã xuất/nhập kho đã được gắn vào chuyến xe: ',
  },
  typeLabel: 'Loại mã:',
  noDestination: 'Kho khách hàng',
  checksTrailer: true,
  /** Every code counts as goods for a later warehouse, whatever its type. */
  exportsOnly: false,
  showsGrams: true,
  isInner: false,
};

/**
 * `attached` takes its type from the intake rules, because the final kinds have no `here` text,
 * which the type of `regular` would demand.
 */
type CodeKind = Omit<typeof regular, 'attached'> & Pick<IntakeRules<never>, 'attached'>;

/**
 * Skips the comparison of trailers, marks the request as inner, and has a text of its own for
 * codes that were read rather than typed.
 */
const inner: CodeKind = {
  ...regular,
  empty: 'Vui lòng thêm mã XNK',
  freeLoad: 'Tải trọng trống của xe (kg):',
  offRoute: { typed: offRoute, read: 'Chọn sai loại mã xuất nhập kho hoặc mã xuất nhập kho không nằm trong tuyến!' },
  checksTrailer: false,
  showsGrams: false,
  isInner: true,
};

/**
 * Builds on `inner`, so it has to switch the trailer check back on and the inner mark off again.
 */
const trunk: CodeKind = {
  ...inner,
  title: 'Thêm mã xuất kho',
  placeholder: 'Nhập mã xuất kho',
  missing: 'Vui lòng nhập/quét mã xuất kho',
  offRoute: { typed: 'Mã xuất kho không nằm trong tuyến!', read: 'Mã xuất kho không nằm trong tuyến!' },
  attached: {
    here: 'Mã xuất kho này đã được quét vào chuyến xe của bạn, vui lòng kiểm tra lại!',
    elsewhere: 'Mã xuất kho đã được gắn vào chuyến xe: ',
  },
  typeLabel: 'Loại xuất kho:',
  noDestination: '',
  checksTrailer: true,
  exportsOnly: true,
  isInner: false,
};

/**
 * Spread over a usual kind, this replaces `attached` as a whole, so the `here` text goes away with
 * it.
 */
const final = {
  title: 'Thêm mã nhập kho',
  missing: 'Vui lòng thêm mã nhập kho',
  // The trip is over: it is named like any other.
  attached: { elsewhere: regular.attached.elsewhere },
};

/**
 * Keyed by route. The tests take the usual kinds by position, so the order of the keys matters to
 * them.
 */
export const codeKinds = {
  AddCodeXNK: { usual: inner, final: { ...inner, ...final, placeholder: 'Nhập mã nhập kho', freeLoad: '' } },
  AddCodeXNKTN: { usual: regular, final: { ...regular, ...final } },
  AddCodeXNKDT: { usual: trunk, final: trunk },
};

/** The QR code of a warehouse holds its record. Anything else, a parcel's barcode say, is nothing. */
export function readRecord(text: string) {
  // An object alone is not enough: {"export_code":{}} parses well but has no usable number. An
  // empty or zero number is turned down as well.
  const record = parseObject<TripExportRecord>(text);
  return record?.export_code && ['string', 'number'].includes(typeof record.export_code) ? record : undefined;
}

/**
 * The first match wins: with stops at B, C and B, a code for B goes to the first. Without a code
 * nothing is searched, or it would match a stop that has no warehouse code either.
 */
const stopAt = (stops: TripStop[] = [], code?: string) =>
  code ? stops.find(({ warehouses }) => warehouses?.warehouse_code === code) : undefined;

function isOnRoute(code: TripExportRecord, stop: StopParams, { exportsOnly }: CodeKind) {
  // WEW must leave from this warehouse for one of the later stops, WEG only has to leave from
  // here, and WIW has to arrive here. Other types pass. Where only exports are taken each code is
  // judged as WEW, so a WIW from A to B is accepted at A if B comes later.
  const type = exportsOnly ? 'WEW' : code.operation_type_code;
  const leavesHere = code.from_wh_code === stop.from_wh_code;
  if (type === 'WEW') return leavesHere && !!stopAt(stop.list_to_wh, code.to_wh_code);
  if (type === 'WEG') return leavesHere;
  return type !== 'WIW' || code.to_wh_code === stop.from_wh_code;
}

/** Why this stop cannot take a code. */
export function objectionTo(code: TripExportRecord, stop: StopParams, kind: CodeKind, isRead: boolean) {
  if (!isOnRoute(code, stop, kind)) return kind.offRoute[isRead ? 'read' : 'typed'];
  // A code without a trailer fits any trip. The ids are compared by `isSameId` because one side
  // may be text: "7" matches 7.
  if (kind.checksTrailer && code.romooc_id && !isSameId(code.romooc_id, stop.details?.romooc_id)) {
    return 'Romooc trong mã xnk không trùng với romooc của chuyến!';
  }
}

/**
 * Stands for every operation type that `exportTypes` does not list, WIW among them.
 */
const INTAKE = 3;
const exportTypes: Record<string, number | undefined> = { WEW: 1, WEG: 2 };

export function takenCode(code: TripExportRecord, { details: trip, seq_no = Infinity }: StopParams, kind: CodeKind) {
  // Without a `seq_no` no stop counts as later, as nothing exceeds Infinity, and the expected date
  // becomes 0.
  const later = trip?.details?.filter((stop) => stop.seq_no > seq_no);
  return {
    ...code,
    total_weight_received: code.total_weight,
    total_bill_received: code.total_bill,
    dateExpect: (code.from_wh_code && stopAt(later, code.to_wh_code)?.checkin_expected) || 0,
    export_type: kind.exportsOnly ? 1 : (exportTypes[code.operation_type_code ?? ''] ?? INTAKE),
  };
}

type TakenCode = ReturnType<typeof takenCode>;

export const isExport = ({ export_type }: TakenCode) => export_type !== INTAKE;

/**
 * Expects codes that went through `takenCode`. The `import` key is left out altogether where only
 * exports are taken, and `isInner` is sent only when true.
 */
export function bodyOf(codes: TakenCode[], stop: StopParams, kind: CodeKind): Parameters<typeof addExport.carryOut>[1] {
  // Where only exports are taken, amounts go out as numbers, otherwise as text with two decimals:
  // 102.9 becomes "102.90", and 12 packages become "12.00".
  const written = (amount: TakenCode['total_weight']) =>
    kind.exportsOnly ? kilograms(amount) : kilograms(amount).toFixed(2);
  const sent = (code: TakenCode) => ({
    ...code,
    total_weight: written(code.total_weight),
    total_bill: written(code.total_bill),
  });
  // Only exports enter the totals and the deliveries. Exports of 102.9 and 200.8 with an intake of
  // 50 give 303.7; the intake is merely listed.
  const exported = codes.filter(isExport);
  const totals = totalsOf(exported);

  return {
    export_total_weight: totals.weight,
    export_total_bill: totals.packages,
    export: exported.map(sent),
    ...(!kind.exportsOnly && { import: codes.filter((code) => !isExport(code)).map(sent) }),
    WhDeliver: deliveriesOf(exported, stop),
    ...(kind.isInner && { isInner: true }),
  };
}

/** What each later warehouse gets, at the first stop that calls there. */
const deliveriesOf = (exported: TakenCode[], { list_to_wh }: StopParams) =>
  groupedBy(exported, (code) => code.to_wh_code ?? '').flatMap(([to_wh_code, codes]) => {
    const stop = stopAt(list_to_wh, to_wh_code);
    // Codes for a customer, or for a warehouse that is not among the later stops, have nowhere to
    // be delivered on this trip, so the empty array drops their group.
    if (!stop) return [];
    const { weight, packages, converted } = totalsOf(codes);
    return {
      id: stop.id,
      to_wh_code,
      import_total_weight: weight,
      import_total_bill: packages,
      imp_total_dimension_weight: converted,
    };
  });
