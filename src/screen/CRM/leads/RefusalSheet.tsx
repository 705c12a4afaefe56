/*
 * Fetches why a lead was refused and shows it in a sheet. The hook keeps the record and the
 * component draws it; whoever uses both passes `shown` and `close` from one to the other.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { LeadsHistoryById, type LeadHistoryRecord } from '@/api/crm/leadActivities';
import { useAsk } from '@/components/data/useAction';
import type { InfoRow } from '@/components/rows/InfoRows';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { showErrorMessage } from '@/utils/messages';
import { Block, Paragraph } from '../shared/Block';
import { Facts } from '../shared/Facts';
import { employeeText, refuserText, yearFirstTimeText } from '../shared/texts';

/** The latest refusal of a lead, asked for each time that it is wanted. */
export function useRefusal(id: Id) {
  const [shown, show] = useState<LeadHistoryRecord>();

  // Takes the first entry, so it relies on the server to put the newest one first. With no entry
  // the sheet stays shut and the message of the answer is shown instead.
  const [ask, isAsking] = useAsk(async () => {
    const { data, message } = await LeadsHistoryById({ status: 'Reject', lead_id: id });
    const latest = data?.leadHistories?.[0];
    if (latest) show(latest);
    else showErrorMessage(message);
  });

  return { shown, ask, isAsking, close: () => show(undefined) };
}

const rows: InfoRow<LeadHistoryRecord>[] = [
  {
    label: 'Người từ chối: ',
    // The employee text is made first and handed on together with the id, from which refuserText
    // forms what is shown.
    value: ({ created_user_id: id, name_create_emp: name }) => refuserText(id, employeeText(id, name)),
  },
  { label: 'Thời gian từ chối: ', value: (refusal) => yearFirstTimeText(refusal.created_at) },
];

/**
 * The sheet is mounted just while there is a refusal, which is why `visible` is constant. Clearing
 * the refusal is what closes it.
 */
export const RefusalSheet = ({ refusal, onClose }: { refusal?: LeadHistoryRecord; onClose: () => void }) =>
  refusal && (
    <ModalListLocation visible title="Lý do từ chối" onClose={onClose}>
      <Block>
        <Paragraph text={refusal.note} />
      </Block>
      <Block>
        <Facts item={refusal} rows={rows} />
      </Block>
    </ModalListLocation>
  );
