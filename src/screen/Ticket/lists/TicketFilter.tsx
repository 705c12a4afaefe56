/*
 * Opens `FilterForm` for the tickets and returns the result through the `onFilter` of the route,
 * with options turned into ids by `applied`. The `key` mounts the form anew when the route brings
 * another filter, since its draft reads `initial` only once.
 */
import type { ScreenProps } from '@/navigation/params';
import { TO_APPROVE } from '../detail/options';
import { applied } from '../filter/choices';
import { TICKET_FILTER_FIELDS } from '../filter/fields';
import { FilterForm } from '../filter/FilterForm';

/** Narrows the list of tickets. Its tab outlasts "Đặt lại". */
export default function TicketFilter({ route }: ScreenProps<'TicketFilter'>) {
  const { ticketListParams, onFilter } = route.params ?? {};
  // Read from the route, not from the draft, which loses it on a reset. It is spread last when
  // applied, so it wins.
  const monitor_type = ticketListParams?.monitor_type ?? TO_APPROVE;

  return (
    <FilterForm
      key={JSON.stringify(ticketListParams)}
      title="Lọc đề nghị"
      keyword={{ label: 'Nội dung tìm kiếm', placeholder: 'Tìm kiếm theo mã, tên đề nghị, người tạo,...' }}
      fields={TICKET_FILTER_FIELDS}
      initial={ticketListParams}
      onApply={(draft) => onFilter?.({ ...applied(draft, TICKET_FILTER_FIELDS), monitor_type })}
    />
  );
}
