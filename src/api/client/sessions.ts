import { CRM_AUTH, DRIVER_AUTH, HRM_AUTH, TICKET_TOKEN_KEY } from '@/constants/storageKeys';
import { subApps, type SubApp } from '@/constants/subApps';
import { forget, storage } from '@/platform/keyValue';
import { push } from '@/platform/push';
import type { ApiErrorReject } from './http';

type Headers = Record<string, string | undefined>;

const stored = (key: string) => storage.getObject<{ authorization?: string; uuid?: string }>(key);

/** What a request of the sub-app carries. */
export const sessionHeaders = {
  Driver: (): Headers => {
    const session = stored(DRIVER_AUTH);
    return { Authorization: session?.authorization, 'x-auth-uuid': session?.uuid };
  },
  CRM: (): Headers => {
    const session = stored(CRM_AUTH);
    return { Authorization: session?.authorization, 'x-auth-uuid': session?.uuid };
  },
  HRM: (): Headers => ({ Authorization: stored(HRM_AUTH)?.authorization }),
  Ticket: (): Headers => ({ Authorization: storage.getString(TICKET_TOKEN_KEY) }),
};

/** The sub-apps share the tags: while anybody is signed in, they may be that user's. */
const isNobodySignedIn = () => Object.values(subApps).every(({ record }) => !storage.getString(record));

/** Deletes what the phone holds of a session. With the last one go the tags by which notices find the phone. */
export function forgetSession(keys: readonly string[]) {
  forget(keys);
  if (isNobodySignedIn()) push.deleteTags(['APP', 'androidKey', 'EmpERP', 'emp_id']);
}

/**
 * Ends the sub-app's session when its service no longer accepts it, and answers with the same error. Nobody is moved:
 * the sub-app asks for a login when it is in front.
 */
const endSession =
  ({ expiry }: SubApp) =>
  async (error: ApiErrorReject) => {
    if (expiry?.statuses.includes(error?.status ?? 0)) forgetSession(expiry.deletes);
    return error;
  };

export const handleDriverError = endSession(subApps.Driver);
export const handleHRMError = endSession(subApps.HRM);
export const handleCRMError = endSession(subApps.CRM);
export const handleTicketError = endSession(subApps.Ticket);
