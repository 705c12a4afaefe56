import { changing, making, type Id } from '../client/engine';
import { otherwise, success } from '../client/rules';
import { openTickets } from '../client/services';

const told = otherwise(success, 'Có lỗi xảy ra');

/** Hands over single assets, or an amount out of a batch. */
export type AssetHandOverRequest = {
  asset_inventory_id: Id[];
  /** The place of who gives. */
  departments_name: string;
  position_name: string;
  r_emp_code: string;
  r_emp_name: string;
  r_org?: string;
  r_post?: string;
  r_departments: string;
  r_position: string;
  /** The head of department who approves it. */
  r_manager_code: string;
  r_manager: string;
  reason_handover: string;
  batch_code?: string;
  amount?: string;
  branch_handedover?: string;
};

export const postInventoryHandOver = making(openTickets<[AssetHandOverRequest]>('postInventoryHandOver', told));

/** The place of who receives. */
type Receiver = { rr_org_name?: string; rr_post_name?: string; rr_departments_name?: string };

export const acceptInventoryHandOver = changing(
  openTickets<[{ id: Id; rr_position_name?: string } & Receiver]>('acceptInventoryHandOver'),
);
export const refuseInventoryHandOver = changing(
  openTickets<[{ id: Id; reason_refusal_handover: string } & Receiver]>('refuseInventoryHandOver'),
);
