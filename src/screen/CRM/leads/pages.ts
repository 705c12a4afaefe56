/*
 * Maps each page that a control can open to the navigation it stands for. The record is keyed by
 * Page, so a page added to that type does not compile until it has an entry here. isPage tells
 * these targets from the sheets, the contract and the refusal.
 */
import type { Id } from '@/api/client/engine';
import type { LeadRecord } from '@/api/crm/leads';
import { navigate } from '@/navigation/ref';
import { withParentCode } from '../shared/lead';
import type { Detail, Page } from './details';

/** The screens that a lead leads to. */
export const pages: Record<Page, (id: Id, lead: LeadRecord, detail: Detail) => void> = {
  edit: (id, _, { editTitle }) => navigate('UpdatePotentialCustomers', { id, title: editTitle }),
  emails: (id, lead) => navigate('EmailPotentialCustomers', { id, email: lead.email_address }),
  calls: (id) => navigate('PhonePotentialCustomers', { id }),
  meetings: (id) => navigate('MeetPotentialCustomers', { id }),
  history: (id) => navigate('HistoryPotentialCustomers', { id }),
  // Hands over the loaded lead itself, not its id.
  survey: (_, lead) => navigate('ThongTinPotentialCustomers', { data: withParentCode(lead) }),
  notes: (id) => navigate('TTKhachHangPotentialCustomers', { id }),
  newCall: (id) => navigate('UpdateCallPotentialCustomers', { id }),
  newMeeting: (id) => navigate('UpdateMeetPotentialCustomers', { id }),
};

export const isPage = (target: string): target is Page => target in pages;
