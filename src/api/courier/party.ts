import type { Id } from '../client/engine';
import { success } from '../client/rules';
import { bareCourier } from '../client/services';

/** A guest of the year-end party. The list of those who are there names them in its own words. */
export type PartyGuestRecord = {
  id: Id;
  emp_code: string;
  full_name?: string;
  /** 1: is there. */
  is_checkin?: number;
  /** "KHACHHANG" is a customer. */
  company?: string;
  so_ban?: Id;
  org_name?: string;
  /** 1: is on duty there. */
  is_truc?: number;

  value?: string;
  ma_nv?: string;
  ho_ten?: string;
};

/** An employee's own invitation. */
export const getCheckinYepId = bareCourier<[code: string], { data?: PartyGuestRecord }>('getCheckinYepId', success);

/** One guest, those who are there, or all. */
export const getCheckinYep = bareCourier<[{ emp_code?: string; is_check?: '1' }], { data?: PartyGuestRecord[] }>(
  'getCheckinYep',
  success,
);

/** Lets a guest in: by the id of the invitation, or by the employee code on it. */
export const checkinYep = bareCourier<[body: { is_checkin: 1 }, id: Id] | [code: Id]>('checkinYep', success);

/** Lets in a guest of the organisers' own list, by the employee code. */
export const checkinNotYep = bareCourier<[code: Id]>('checkinNotYep', success);
