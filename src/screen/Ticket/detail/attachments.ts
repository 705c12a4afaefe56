/*
 * Turns the file lists of a ticket into pairs of name and address, whatever shape the ticket keeps
 * them in. Addresses stored as paths get the CDN base put before them, and a list that is absent
 * stays undefined.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import { baseUrls } from '@/constants/settings';
import { TICKET_KIND } from '@/constants/tickets';

/**
 * The name is what follows the last slash: "a/b/scan.pdf" gives "scan.pdf".
 */
const entry = (url = '') => ({ name: url.split('/').at(-1), url });
const stored = (path = '') => entry(baseUrls.baseUrlCDN + path);

/** Only payments and deductions have any, and the pictures of a deduction bring their whole address. */
export function attachmentsOf({ ticket_type_id, include }: TicketRecord) {
  if (ticket_type_id === TICKET_KIND.deduction) {
    const { list_files, list_imgs } = include?.ticket_values ?? {};
    return {
      list_files: list_files?.map(({ url }) => stored(url)),
      list_imgs: list_imgs?.map(({ url }) => entry(url)),
    };
  }
  if (ticket_type_id === TICKET_KIND.payment) {
    // A payment keeps its values in an array, and its pictures are plain paths, not objects with a
    // url.
    const { list_files, list_imgs } = include?.ticket_values?.[0]?.pm_attach ?? {};
    return { list_files: list_files?.map(({ url }) => stored(url)), list_imgs: list_imgs?.map((path) => stored(path)) };
  }
  return {};
}
