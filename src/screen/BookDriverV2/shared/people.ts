import type { TransportUser } from '@/api/transport/drivers';

/** "NV0151 - Huỳnh Tấn Tài", or nothing for nobody. */
export const userText = (user?: Pick<TransportUser, 'profile'> | null, separator = ' - ') =>
  [user?.profile?.user_code, user?.profile?.full_name].filter(Boolean).join(separator);
