/*
 * Lists the bills in foldable sections by receiver and keeps track of what was opened from them.
 * Pressing a bill marks it and opens its sheet, choosing a header marks its whole group and moves
 * to another screen, and the issues of a bill open in a sheet of their own.
 */
import { useState } from 'react';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { FoldableList } from '@/components/data/FoldableList';
import { IssueSheet } from '@/features/issues/IssueSheet';
import { navigate } from '@/navigation/ref';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';
import { BillSheet } from './BillSheet';
import { GroupHeader, type Group } from './GroupHeader';
import type { Worklist } from './useWorklist';
import { isLate } from './worklist';

type Props = Pick<Worklist, 'bills' | 'now'>;

/** The bills under their receivers. Those that were opened last stay marked, so that the courier finds them again. */
export function BillList({ bills, now }: Props) {
  // Separate from `bill`, so that closing the sheet clears `bill` and leaves the mark in place.
  const [opened, setOpened] = useState<DeliveryWorkItem[]>([]);
  const [bill, setBill] = useState<DeliveryWorkItem>();
  const [troubled, setTroubled] = useState<DeliveryWorkItem>();

  // Marks go by docode alone, so rows that share one are marked together. The list's keys add the
  // sobill to tell such rows apart.
  const selected = new Set(opened.map(({ docode }) => docode));

  function open(one: DeliveryWorkItem) {
    setOpened([one]);
    setBill(one);
  }

  // Replaces the earlier marks, just as `open` does; the two never add up.
  function choose(group: Group) {
    setOpened(group.items);
    navigate('DetailsBillDelivery', { title: group.key, data: group.items });
  }

  // Bills without a user share the section with the empty name. The issue sheet gets undefined as
  // its code while no bill is chosen, and otherwise the docode, then the sobill, then an empty
  // text.
  return (
    <>
      <FoldableList
        list={bills}
        empty={localize('khongtimthayvandon')}
        sectionOf={({ user = '' }) => user}
        keyOf={({ docode, sobill }) => `${docode} ${sobill}`}
        renderHeader={(group, isFolded, fold) => (
          <GroupHeader group={group} isFolded={isFolded} onFold={fold} onChoose={choose} />
        )}
        renderItem={(row) => (
          <BillCard
            bill={row}
            isLate={isLate(row, now)}
            isSelected={selected.has(row.docode)}
            onOpen={open}
            onIssues={setTroubled}
          />
        )}
      />
      {bill && <BillSheet bill={bill} onClose={() => setBill(undefined)} />}
      <IssueSheet
        code={troubled && (troubled.docode || troubled.sobill || '')}
        type="02"
        onClose={() => setTroubled(undefined)}
      />
    </>
  );
}
