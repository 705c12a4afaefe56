import type { TransportUser } from '@/api/transport/drivers';
import type { VehicleRecord } from '@/api/transport/vehicles';

/** "NV0151 - Huỳnh Tấn Tài", or nothing for nobody. */
export const userText = (user?: Pick<TransportUser, 'profile'> | null, separator = ' - ') =>
  [user?.profile?.user_code, user?.profile?.full_name].filter(Boolean).join(separator);

/** Whoever is not marked as the main driver supports. */
export const driversOf = ({ users }: Pick<VehicleRecord, 'users'> = {}) => ({
  main: users?.find(({ Driver }) => Driver?.is_main === 1),
  support: users?.find(({ Driver }) => Driver?.is_main !== 1),
});
