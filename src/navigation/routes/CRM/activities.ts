/*
 * Maps the lead's call, meeting, email, note and history routes to their screens and merges their
 * params into `RouteParams`. Lists and histories can be opened without params; the forms and the
 * email detail cannot, and their entries name the field they depend on. Calls and meetings share
 * modules: one exports both lists, another both forms.
 */
import type { Id } from '@/api/client/engine';
import type { LeadCallRecord, LeadEmailRecord, LeadMeetingRecord } from '@/api/crm/leadActivities';
import { UpdateCallPotentialCustomers, UpdateMeetPotentialCustomers } from '@/screen/CRM/activities/AppointmentForm';
import { MeetPotentialCustomers, PhonePotentialCustomers } from '@/screen/CRM/activities/Appointments';
import CreateEmailPotentialCustomers from '@/screen/CRM/activities/CreateEmailPotentialCustomers';
import CreateLeadNotePotentialCustomers from '@/screen/CRM/activities/CreateLeadNotePotentialCustomers';
import DetailsEmailPotentialCustomers from '@/screen/CRM/activities/DetailsEmailPotentialCustomers';
import EmailPotentialCustomers from '@/screen/CRM/activities/EmailPotentialCustomers';
import HistoryPotentialCustomers from '@/screen/CRM/activities/HistoryPotentialCustomers';
import TTKhachHangPotentialCustomers from '@/screen/CRM/activities/TTKhachHangPotentialCustomers';
import type { Screens } from '../../params';

/**
 * Contains `undefined` itself, so routes typed with it need no params, and a screen must check for
 * the object before it reads `id`.
 */
type OfLead = { id?: Id } | undefined;

declare module '../../params' {
  interface RouteParams {
    /**
     * `email` is optional even though `id` is not, so the form can be opened for a lead without an
     * address at hand.
     */
    CreateEmailPotentialCustomers: { id: Id; email?: string };
    CreateLeadNotePotentialCustomers: { id: Id };
    /**
     * Carries the whole record rather than an id, so its entry below names `data`.
     */
    DetailsEmailPotentialCustomers: { data: LeadEmailRecord };
    EmailPotentialCustomers: { id?: Id; email?: string } | undefined;
    HistoryPotentialCustomers: OfLead;
    MeetPotentialCustomers: OfLead;
    PhonePotentialCustomers: OfLead;
    TTKhachHangPotentialCustomers: OfLead;
    /**
     * `data` may be missing, so the entry names `id`, the one field present with or without a
     * record. The meeting route follows the same rule.
     */
    UpdateCallPotentialCustomers: { id: Id; data?: LeadCallRecord };
    UpdateMeetPotentialCustomers: { id: Id; data?: LeadMeetingRecord };
  }
}

export const activities: Screens = {
  CreateEmailPotentialCustomers: ['id', () => CreateEmailPotentialCustomers],
  CreateLeadNotePotentialCustomers: ['id', () => CreateLeadNotePotentialCustomers],
  DetailsEmailPotentialCustomers: ['data', () => DetailsEmailPotentialCustomers],
  EmailPotentialCustomers: () => EmailPotentialCustomers,
  HistoryPotentialCustomers: () => HistoryPotentialCustomers,
  MeetPotentialCustomers: () => MeetPotentialCustomers,
  PhonePotentialCustomers: () => PhonePotentialCustomers,
  TTKhachHangPotentialCustomers: () => TTKhachHangPotentialCustomers,
  UpdateCallPotentialCustomers: ['id', () => UpdateCallPotentialCustomers],
  UpdateMeetPotentialCustomers: ['id', () => UpdateMeetPotentialCustomers],
};
