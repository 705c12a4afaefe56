import type { Id } from '../client/engine';
import { transport } from '../client/services';
import type { PageQuery, Rows } from './lists';

/** `read` is 0 until the user has opened it. The link names the kind of record and its id. */
export type DriverNotice = { id: Id; read?: number; content?: string; deeplink?: string };

export const getNotification = transport<[query: { user_id: Id; object_type: 'APP' } & PageQuery], Rows<DriverNotice>>(
  'GET v1/notification',
);

export const updateNotificationTMS = transport<[id: Id, { read: 1 }]>('PUT v1/notification/:id');
