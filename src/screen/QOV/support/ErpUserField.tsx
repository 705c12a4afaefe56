/*
 * Lets the user search for an employee on the ticket service and pick one from the answer. The
 * search text is shared with the list, and ending the search sends it. The found employees are
 * kept in state, so opening the sheet again offers them without a new request.
 */
import { useState } from 'react';

import { getTicketsUserERP, type TicketErpUser } from '@/api/tickets/supportRequests';
import { useAsk } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { OptionList } from '@/components/sheets/OptionList';
import { SheetField, type SheetFieldProps } from '@/components/sheets/SheetField';
import { Refusal } from '@/utils/refusal';

type Props = SheetFieldProps & { user?: TicketErpUser; onPick: (user: TicketErpUser) => void };

/** An employee, looked for by code or name. Those found last stay on offer. */
export function ErpUserField({ user, onPick, ...field }: Props) {
  const [found, setFound] = useState<TicketErpUser[]>([]);
  const [text, setText] = useState('');

  const [getTicketsUserERPAPI, isLoading] = useAsk(async () => {
    const q = text.trim();
    // Blank text sends nothing and leaves the earlier results in place.
    if (!q) return;
    const reply = await getTicketsUserERP({ q, status: 'A' }).catch((error: unknown) => {
      if (error instanceof Refusal) setText(''); // without an answer, the same is asked for again
      throw error;
    });
    // Only an answer or a refusal clears the text. After a lost connection it stays, ready to be
    // sent again.
    setText('');
    // The new results replace the old ones, so a search without a match empties the list.
    setFound(reply.data);
  });

  return (
    <>
      <SheetField {...field} value={user && (user.name || user.user_erp_code)}>
        {(sheet) => (
          <OptionList
            {...sheet}
            title={field.label}
            search="Nhập để tìm kiếm"
            searchState={[text, setText]}
            onEndSearch={() => getTicketsUserERPAPI()}
            empty="Nhập mã hoặc tên nhân viên rồi nhấn phím tìm kiếm"
            options={{ items: found, isLoading }}
            textOf={({ name }) => name}
            isChosen={({ user_erp_code }) => user_erp_code === user?.user_erp_code}
            onPick={onPick}
          />
        )}
      </SheetField>
      <LoadingOverlay isLoading={isLoading} />
    </>
  );
}
