import { useMemo } from 'react';

import { OUTBOX_KEY } from '@/constants/storageKeys';
import { subApps, type SubAppName } from '@/constants/subApps';
import { storage, useStored, useStoredString } from '@/platform/keyValue';
import { parseList } from '@/utils/json';

/** The operations that take an upload, and the fields of each. `api/client/outbox.ts` knows how they are sent. */
export type Ways = {
  /** The photo travels as this part of a form, beside the texts. */
  uploadFileQueue: { part: 'file' | 'files'; texts: Record<string, unknown> };
  UploadImageBill: { section: string; data: Record<string, unknown> };
  cloneBillUCash: { do_code: string; cod_request: string; emp_value: string };
};

type Common = {
  /** It goes out under this sub-app's login. */
  subApp: SubAppName;
  photo?: { uri: string; name: string; type: string };
  /** What the user knows its records by: the codes of bills, of a trip, a plate. */
  codes: string[];
  /** The money that it hands in: the user is told of it while it waits. */
  amount?: string;
  /** It only tells another system of what is stored already: the user hears nothing of it, and a refusal ends it. */
  isNotice?: boolean;
};

/** A photo on its way to a service, or a record without one. */
export type Upload = { [Way in keyof Ways]: Common & { operation: Way; fields: Ways[Way] } }[keyof Ways];

/** An upload as it is stored, perhaps by another version of the app. */
export type Entry = Common & {
  operation: string;
  fields: Record<string, unknown>;
  id: string;
  /** Who was logged in when it was made. */
  owner?: string;
  /** "held": nobody knows yet whether the service took its record. "refused": the service does not want it. */
  state: 'held' | 'waiting' | 'refused';
  reason?: string;
  isCopied: boolean;
  /** What kind of record a held one waits for. */
  record?: string;
  /** How often a server has failed on it. */
  faults?: number;
  since: number;
};

/** The field of a sub-app's stored user that stays the same from one login to the next. */
const userFields: Record<SubAppName, string> = {
  QOV: 'partnerId',
  QOX: 'partnerId',
  Ecom: 'partnerId',
  Scan: 'partner_id',
  Driver: 'user_id',
  CRM: 'user_id',
  HRM: 'partner_id',
  Ticket: 'id',
};

export function userOf(subApp: SubAppName) {
  const user = storage.getObject<Record<string, unknown>>(subApps[subApp].record);
  return user && String(user[userFields[subApp]] ?? '');
}

export const isOwn = ({ subApp, owner }: Pick<Entry, 'subApp' | 'owner'>) => owner === userOf(subApp);

const parse = (stored?: string) =>
  parseList<Entry | null>(stored).filter(
    (entry): entry is Entry => !!entry?.id && entry.subApp in subApps && Array.isArray(entry.codes),
  );

export const read = () => parse(storage.getString(OUTBOX_KEY));

export const write = (entries: Entry[]) => storage.keep(OUTBOX_KEY, entries);

/** What the user of a sub-app has not got to its service yet. Sub-apps with one login share it. */
export function useOutbox(subApp: SubAppName) {
  const [stored] = useStoredString(OUTBOX_KEY);
  const user = useStored(() => userOf(subApp));
  return useMemo(
    () =>
      parse(stored).filter((entry) => subApps[entry.subApp].record === subApps[subApp].record && entry.owner === user),
    [stored, subApp, user],
  );
}

const secretName = /authorization|x-auth|token|password|base64/i;

/** Keys, and the photo as text, join a request when it leaves. Their fields keep their place. */
export const withoutSecrets = (fields: Entry['fields']): Entry['fields'] =>
  JSON.parse(
    JSON.stringify(fields, (name, value: unknown) =>
      secretName.test(name) || (typeof value === 'string' && /^data:[^,]*;base64,/.test(value)) ? '' : value,
    ),
  );
