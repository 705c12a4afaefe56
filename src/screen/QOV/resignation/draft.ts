/*
 * Holds the shape of a draft and the functions that compute changes to it. `withLeaver`,
 * `withSuperior` and `reopened` return partial drafts for the caller to merge and leave the given
 * draft alone. A person is held twice, as a record and as the text of the field, and counts only
 * while the two agree, so a change has to write both together.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import type { LeaverRecord, ResignationRequest } from '@/api/tickets/resignations';
import type { TicketOf } from '@/api/tickets/tickets';
import { joined } from '@/utils/joined';

/**
 * The one option of the type field, and the type given to each reopened request.
 */
export const requestType = 'Đơn xin nghỉ việc';

/**
 * Both the type `Place` and the copying in `placeOf` follow from this list, so a field added here
 * takes part in both.
 */
const placeFields = [
  'org_id',
  'org_name',
  'pos_id',
  'pos_name',
  'department_code',
  'department_name',
  'sub_department_code',
  'sub_department_name',
  'position_id',
  'position_name',
  'block_id',
  'block_name',
  'contract_type',
  'contract_name',
] as const;

type Place = Pick<ResignationRequest, (typeof placeFields)[number]>;
/**
 * Partial, because the lookup gives some fields and the pickers add the others.
 */
export type Leaver = Partial<ResignationRequest>;
export type Chain = ResignationRequest['ticket_approval'];

/** A stored request. `status_id` is as its user has seen it. */
export type Edited = { id: Id; status_id?: number; isLoaded: boolean; hasLeaver?: boolean };

export type Draft = {
  /** The request that is changed. Without one, it is new. */
  edited?: Edited;
  type: string;
  /**
   * Either a code that is being typed or the joined text of the person found.
   */
  leaverText: string;
  leaver: Leaver;
  /** Who was found last, and whose letter it is: a mistyped code in between finds nobody. */
  lastFound?: string;
  superiorText: string;
  /**
   * `isByHand` is true for a superior found by a typed code, and false for one taken from the
   * leaver's record or a stored request.
   */
  superior?: { code: string; name: string; isByHand?: boolean };
  lastDay: string;
  description: string;
  promised: string[];
  /** The paths of the letter's pictures. */
  files: string[];
  chain: Chain;
};

/** What a request that was filed takes with it. */
export const cleared = {
  edited: undefined,
  type: '',
  leaverText: '',
  leaver: {},
  lastFound: undefined,
  superiorText: '',
  superior: undefined,
  description: '',
  files: [],
};

/**
 * A function, so that the five days count from the call: on the 10th it gives the 15th.
 */
export const newDraft = (): Draft => ({
  ...cleared,
  lastDay: dayjs().add(5, 'day').toISOString(),
  promised: [],
  chain: [],
});

/** A person counts only while their field still names them. */
export const hasLeaver = ({ leaver, leaverText }: Draft) =>
  !!leaver.request_user_erp_code && leaverText === joined(leaver.request_user_erp_code, leaver.full_name);
export const hasSuperior = ({ superior, superiorText }: Draft) =>
  superiorText === joined(superior?.code, superior?.name);

/**
 * Each field of the list is in the result; one that is undefined, empty or 0 becomes null.
 */
const placeOf = (record: Partial<Place>) =>
  Object.fromEntries(placeFields.map((field) => [field, record[field] || null])) as Place;

/**
 * Without a code both the superior and the text are emptied, so that neither outlives the other.
 */
export function withSuperior(code?: string, name = '', isByHand = false): Partial<Draft> {
  return code
    ? { superior: { code, name, isByHand }, superiorText: joined(code, name) }
    : { superior: undefined, superiorText: '' };
}

/**
 * The record names some fields differently from the request, so those are mapped after the spread
 * and win over it. The leaver is replaced as a whole, which drops a reason picked earlier.
 */
export function withLeaver(draft: Draft, found: LeaverRecord): Partial<Draft> {
  // After NV0124, a mistyped code and then NV0141, this is still NV0124, so the letter and
  // description are emptied. Finding NV0124 again keeps them.
  const former = draft.lastFound;
  // When the record names no leader, a superior entered by hand or a text still being typed stays,
  // while one that came with the former leaver goes. A leader named in the record replaces either.
  const keepsSuperior = !found.leader_of_direct_code && (draft.superior?.isByHand || !hasSuperior(draft));

  return {
    leaverText: joined(found.emp_code, found.full_name),
    lastFound: found.emp_code,
    leaver: {
      request_user_erp_code: found.emp_code,
      full_name: found.full_name,
      user_quit_id: found.id,
      end_date: found.end_date,
      ...placeOf({
        ...found,
        org_id: found.org_code,
        pos_id: found.post_office_code,
        pos_name: found.post_office_name,
        position_id: found.position_code,
        contract_type: found.contract_type_id,
        contract_name: found.contract_type_name,
      }),
    },
    ...(!keepsSuperior && withSuperior(found.leader_of_direct_code, found.leader_of_direct)),
    ...(former && former !== found.emp_code && { files: [], description: '' }), // they are about somebody else
  };
}

/**
 * The letter and the description are not taken over: they come out empty from `cleared` and have
 * to be given again.
 */
export function reopened({
  include,
  due_date_at,
  user_quit_id,
  reason_type,
  reason_name,
}: TicketOf<'resignation'>): Partial<Draft> {
  // Without stored values the leaver's fields come out empty, and the form lets a code be typed.
  const values = include?.ticket_values?.[0] ?? {};
  const chain = include?.ticket_approval?.map(({ approval_level, approval_level_id, user_info }) => ({
    approval_level,
    approval_level_id,
    user_info,
  }));

  // A missing chain or an invalid date is left out of the result, so the merge keeps what the
  // draft has. The commitments are not touched either.
  return {
    ...cleared,
    type: requestType,
    leaverText: joined(values.user_erp_code, values.full_name),
    leaver: {
      request_user_erp_code: values.user_erp_code,
      full_name: values.full_name,
      user_quit_id,
      ...placeOf(values),
      reason_type: reason_type || null,
      reason_name: reason_name || null,
    },
    ...withSuperior(values.partner_parent_code, values.partner_parent_name),
    ...(chain && { chain }),
    ...(due_date_at && dayjs(due_date_at).isValid() && { lastDay: due_date_at }),
  };
}
