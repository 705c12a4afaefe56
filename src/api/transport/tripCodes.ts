import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { saying, success, withRows } from '../client/rules';
import { transport } from '../client/services';
import type { DeliveryOrderRecord } from '../courier/bills';
import type { Rows } from './lists';

/** Goods that leave or reach a warehouse under one code. Weights are kilograms. */
export type TripExportRecord = {
  export_code: Id;
  /** "WEW" goes to another warehouse, "WEG" back to the sender, "WIW" comes in. */
  operation_type_code?: string;
  operation_type_name?: string;
  from_wh_code?: string;
  /** Empty when the goods go to a customer. */
  to_wh_code?: string;
  to_wh_name?: string;
  to_wh_id?: Id;
  total_weight?: Amount;
  total_dimension_weight?: Amount;
  total_bill?: Amount;
  /** The trailer that it was packed for. */
  romooc_id?: Id;

  // Once it belongs to a trip:
  id?: Id;
  id_erp_exported?: Id;
  /** 1 to a warehouse, 2 back to the sender, 3 into a warehouse, 4 a single bill. */
  export_type?: number;
  total_package?: Amount;
};

/** The code of a warehouse as its own service knows it. */
export const GetExportCode = transport<[{ export_code: number }], { data: [TripExportRecord, ...TripExportRecord[]] }>(
  'GetExportCode',
  saying(
    withRows(success, 'data', { export_code: 1, operation_type_code: 'WEW', total_weight: 100, total_bill: 5 }),
    'Không tìm thấy dữ liệu',
    '',
  ),
);

/** The trips that carry a code already: the first stop of the first row names one. */
export const getExport = transport<
  [query: { export_code: Id }],
  Rows<{ trip_detail?: { id: Id; transport_trip_code?: string }[] }>
>('GET v1/transport-trip-export');
export const getListExport = getExport;

type TakenCode = TripExportRecord & { total_weight_received?: Amount; total_bill_received?: Amount; dateExpect?: Id };

/** Puts codes on a trip, and says what they bring to each later stop. */
export const addExport = making(
  transport<
    [
      stopId: Id,
      {
        export_total_weight: number;
        export_total_bill: number;
        export: TakenCode[];
        import?: TakenCode[];
        WhDeliver: {
          id: Id;
          to_wh_code: string;
          import_total_weight: number;
          import_total_bill: number;
          imp_total_dimension_weight: number;
        }[];
        isInner?: true;
      },
    ]
  >('PUT v1/transport-trip-details/addExport/:id'),
);

/** A bill on a trip: the order as it was found, with the fields that codes have. */
export type TripBill = DeliveryOrderRecord & {
  export_code?: string;
  total_weight?: Amount;
  total_dimension_weight?: Amount;
  total_bill?: Amount;
  warehouse_name: string;
  warehouse_to_name?: string;
  address_bill: string;
  address_to_bill?: string;
};

/** Puts bills on the first stop of a trip. */
export const addExportNC = making(
  transport<
    [
      stopId: Id,
      {
        export_total_weight: number;
        export_total_dimension_weight: number;
        export_total_bill: number;
        listVd: TripBill[];
        transport_trip_id: Id;
        isFirst: boolean;
      },
    ]
  >('PUT v1/transport-trip-details/addExportNC/:id'),
);

/** Adds a stop at a customer, where bills are brought (1) or taken (2). */
export const addExportV2 = making(
  transport<
    [
      {
        export_total_weight: number;
        total_dimension_weight: number;
        export_total_bill: number;
        delivery_type: 1 | 2;
        is_incurred: 1;
        transport_trip_id: Id;
        listVd: TripBill[];
      },
    ]
  >('POST v1/transport-trip-details/addExportV2'),
);

/** Takes a code off its trip. */
export const cancelExport = changing(
  transport<
    [
      {
        idCancel: Id;
        id_trip: Id;
        transport_trip_detail_id: Id;
        id_erp_exported?: Id;
        to_wh_id?: Id;
        total_weight?: Amount;
        total_bill?: Amount;
        total_dimension_weight?: Amount;
        type_export?: number;
      },
    ]
  >('POST v1/transport-trip-export/cancel'),
);

/** Tells the ERP about a code. */
export const sysnExport = making(transport<[id: Id, body: object]>('PUT v1/transport-trip-export/sysnERP/:id'));
