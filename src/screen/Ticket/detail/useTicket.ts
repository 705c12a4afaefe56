import { useEffect, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { fetchDepartments, fetchListOrgs, fetchListPostOffice, type Organisation } from '@/api/common/organisations';
import { getDetailedTicket, type TicketRecord } from '@/api/tickets/tickets';
import { useLoad } from '@/components/data/useLoad';
import { useOptions, type Options } from '@/components/data/useOptions';
import { showErrorMessage } from '@/utils/messages';

const placesIn = ({ data }: { data: Organisation[] }) => data;

/** A list of places may come later than its ticket, which is read and decided without it. */
const nameIn = ({ items, isLoading }: Options<Organisation>, code?: Id) =>
  isLoading && items.length === 0 ? '…' : items.find(({ value }) => String(value) === String(code))?.name;

/** The ticket as the service holds it now, for whoever has lost the answer to a change. */
export const storedTicket = async (id: Id) => (await getDetailedTicket({ id })).data;

/** A ticket, with the names of the places that it comes from. */
export function useTicket(id?: Id) {
  const orgs = useOptions(fetchListOrgs, [], placesIn, { warns: true });
  const departments = useOptions(fetchDepartments, [], placesIn, { warns: true });
  const loaded = useLoad(getDetailedTicket, id ? [{ id }] : undefined);
  const [saved, setSaved] = useState<{ ticket: TicketRecord; over: unknown }>();
  const ticket = saved && saved.over === loaded.data ? saved.ticket : loaded.data?.data;
  const offices = useOptions(fetchListPostOffice, ticket && [{ org_value: ticket.org_id }], placesIn, { warns: true });

  useEffect(() => {
    if (!id) showErrorMessage('Vui lòng truyền mã đề nghị');
  }, [id]);

  /** What has just been saved is shown at once, and so also when the ticket does not come again. */
  function reload(justSaved?: TicketRecord) {
    if (justSaved) setSaved({ ticket: justSaved, over: loaded.data });
    loaded.reload();
    offices.reload();
  }

  return {
    ticket,
    places: {
      org: nameIn(orgs, ticket?.org_id),
      office: nameIn(offices, ticket?.post_id),
      department: nameIn(departments, ticket?.department_code),
    },
    isLoading: loaded.isLoading,
    reload,
    /** For whoever sends parts of it back. */
    current: async () => (await loaded.current())?.data,
    retry: ticket ? undefined : loaded.askAgain,
  };
}
