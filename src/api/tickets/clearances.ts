import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { having, saying, success, withRows } from '../client/rules';
import { tickets } from '../client/services';
import type { Approver } from './tickets';

/** Approves (2) or postpones (4) a resignation, once every department has settled its part. */
export const onChangeStatusIicketAPI = tickets<[{ id: Id; status_id: 2 | 4; reason: string }, id: Id]>(
  'onChangeStatusIicketAPI',
  having(success, 'data', { id: 1 }),
);

/** An account of somebody who leaves. It comes with more fields, which go back when it is closed. */
export type AppAccount = {
  app_id?: Id;
  app_name: string;
  /** "A": active. */
  status: string;
  created_at?: string;
};

export const getCurrentAppAPI = tickets<[{ user_id: Id }], { data: AppAccount[] }>(
  'getCurrentAppAPI',
  saying(withRows(success, 'data', { app_id: 1, app_name: 'CRM', status: 'A' })),
);

/** An asset that somebody who leaves still has. */
export type HeldAsset = { product_code?: string; name?: string; total?: Amount; handover_status?: string };

export const getInventoryAssetAPI = tickets<
  [{ limit: -999; asset_type: 2; status: 'C'; user_id: Id; r_user_id: 13500 }],
  { data: HeldAsset[] }
>('getInventoryAssetAPI', having(success, 'data'));

const asForm = { asForm: true };

/** Close the accounts of somebody who leaves: their user, one application, and their login key. */
export const unActiveUserAPI = tickets<[form: { status: 'D' }, id: Id]>(
  'PUT v1/user-center/unactive/:id',
  success,
  asForm,
);
export const unActiveStatusAppAPI = tickets<[form: AppAccount & { status: 'D'; user_id: Id }, id: Id]>(
  'PUT v1/user-center/update-status-app/:id',
  success,
  asForm,
);
export const unActiveAnroidKeyAPI = tickets<[id: Id]>('PUT v1/user-center/unactive-androidkey/:id', success, asForm);

/** Tells somebody by mail that a part of a resignation is theirs, or how it was decided. */
export const onSendMailAPI = tickets<
  [
    form: {
      id: Id;
      summary?: string;
      status_id?: number;
      request_user_name?: string;
      user: Approver | { email?: string };
    } & (
      | { is_approver_email: true }
      | { is_approved_resignation: true; action: 'duyệt' | 'hoãn'; sub_action: string; current_value: string }
    ),
  ]
>('POST v1/tickets/send-mail-detail-resignation', success, {
  credential: 'baseTokenTicket',
  ends: 'Ticket',
  asForm: true,
});
