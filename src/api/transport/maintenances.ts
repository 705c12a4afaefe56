import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import type { FilePart } from '../client/form';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { TransportUser } from './drivers';
import { rowPages, type PageQuery, type Rows } from './lists';
import type { RepairPartner } from './masterData';
import type { SystemActivity } from './vehicles';

/** Something that may have to be repaired. */
export type RepairRule = { id: Id; repair_rule_name?: string; repair_category_name?: string };

/** What is repaired for a ticket. It is done once its `count` is not 0. */
export type MaintenanceRepairItem = {
  id: Id;
  maintenance_id?: Id;
  repair_rule_id: Id;
  count?: number;
  repairRule?: { repair_rule_name?: string; unit_price?: Amount; qty?: number };
};

/** A stay of a vehicle at a garage. */
export type MaintenanceTicket = {
  id: Id;
  maintenance_code?: string;
  maintenance_name?: string;
  status?: string;
  payment_status?: string;
  payment_reason?: string;
  org_code?: string;
  org_name?: string;
  vehicle?: { id: Id; license_plate_short?: string };
  user_id?: Id;
  user?: Omit<TransportUser, 'id'>;
  repairPartner?: RepairPartner;
  /** When the vehicle went there, and came back. */
  repair_at?: string;
  payment_at?: string;
  km_number?: Id;
  desc?: string;
  amount?: Amount;
  created_by?: string;
  createdAt?: string;
  updatedAt?: string;
  imgs?: { object_type: string; image_url: string }[];
  maintenanceDetail?: MaintenanceRepairItem[];
  system_activities?: SystemActivity[];
};

type Day = 'created' | 'repair' | 'payment';

export type MaintenanceQuery = {
  status?: string;
  payment_status?: string;
  org_id?: Id;
  search?: string;
  group_id?: Id;
  type_id?: Id;
  repair_partner_id?: Id;
} & Partial<Record<`${Day}_${'from' | 'to'}`, Id>>;

export type MaintenanceListSummary = {
  total_wait_maintenance?: number;
  wait_pay?: number;
  /** What has to be paid. */
  total_pay?: Amount;
};

export const getMantainceListAPI = transport<
  [query: MaintenanceQuery & PageQuery],
  Rows<MaintenanceTicket, MaintenanceListSummary>
>('GET v1/maintenances');

export const maintenancePages = rowPages(getMantainceListAPI, 20);

export const getDetailedMantainceAPI = transport<[id: Id], { data: MaintenanceTicket }>(
  'GET v1/maintenances/:id',
  having(success, 'data', { id: 1, maintenance_code: 'BD0001', status: 'O' }),
);

/** Times are milliseconds as text. */
export type MaintenanceTicketBody = {
  maintenance_name: string;
  org_code: string;
  vehicle_id: string;
  user_id: string;
  km_number: string;
  repair_at: string;
  payment_at: string;
  repair_partner_id: string;
  desc: string;
  status: string;
  org_name: string;
  /** JSON text of the repair items. */
  repair_rule: string;
  /** New photos of the odometer and of bills. Their names tell which is which. */
  files?: FilePart[];
  /** The types of the photos that go, with commas between them. */
  delete_files?: string;
};

export const createMaintenancesAPI = making(
  transport<[MaintenanceTicketBody]>('POST v1/maintenances', undefined, {
    asForm: true,
  }),
);
export const updateMaintenancesAPI = changing(
  transport<[id: Id, MaintenanceTicketBody]>('PUT v1/maintenances/:id', undefined, { asForm: true }),
);

export const getRepairRuleListAPI = transport<[], Rows<RepairRule>>('GET v1/repair-rules');

export const createRepaireRuleAPI = transport<[ticketId: Id, { repair_rule_id: Id }]>(
  'POST v1/maintenances/repair_ruler/:id',
);
export const deleteRepaireRuleAPI = changing(
  transport<[{ id: Id; maintenance_id?: Id; repair_rule_id: Id; unit_price?: Amount }]>(
    'DELETE v1/maintenances/repair_ruler',
  ),
);

/** What is used for repairs. */
export type RepairSupplyItem = {
  id: Id;
  repair_supply_code?: string;
  repair_supply_name?: string;
  unit?: string;
  description?: string;
};

/** How much of it a repair has used. */
export type RepairMaterialLine = { id: Id; qty?: Amount; unit_price?: Amount; repairSupplies?: RepairSupplyItem };

export const getRepaireMaterialAPI = transport<[query: { status: 'A' }], Rows<RepairSupplyItem>>(
  'GET v1/repair-supplies',
);

export const getRepaireRuleDetailAPI = transport<
  [query: { maintenance_id: Id; repair_rule_id: Id }],
  { data?: RepairMaterialLine[] }
>('GET v1/maintenances/repair_supplie');

type MaterialForm = {
  maintenance_id: Id;
  repair_supplie_id: Id;
  qty: number;
  unit?: string;
  unit_price: number;
  amount: number;
  desc?: string;
};

export const createRepaireRuleDetailAPI = making(
  transport<[MaterialForm & { maint_repair_rule_id: Id }]>('POST v1/maintenances/repair_supplie'),
);
/** `unitPrice` is what the line came to before. */
export const updateRepaireRuleDetailAPI = changing(
  transport<[id: Id, MaterialForm & { id: Id; unitPrice: number }]>('PUT v1/maintenances/repair_supplie/:id'),
);
export const deleteRepaireRuleDetailAPI = changing(
  transport<[id: Id, RepairMaterialLine]>('DELETE v1/maintenances/repair_supplie/:id'),
);
