import { useState } from 'react';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { PagedList } from '@/components/data/PagedList';
import { IssueSheet } from '@/features/issues/IssueSheet';
import { navigate } from '@/navigation/ref';
import { localize } from '@/utils/localize';
import { BillCard } from './BillCard';
import { BillSheet } from './BillSheet';
import { GroupHeader } from './GroupHeader';
import type { Worklist } from './useWorklist';
import { groupByReceiver, isLate, rowsOf, type Group } from './worklist';

type Props = Pick<Worklist, 'bills' | 'now'>;

/** The bills under their receivers. Those that were opened last stay marked, so that the courier finds them again. */
export function BillList({ bills, now }: Props) {
  const [folded, setFolded] = useState<ReadonlySet<string>>(new Set());
  const [opened, setOpened] = useState<DeliveryWorkItem[]>([]);
  const [bill, setBill] = useState<DeliveryWorkItem>();
  const [troubled, setTroubled] = useState<DeliveryWorkItem>();

  const selected = new Set(opened.map(({ docode }) => docode));
  const rows = rowsOf(groupByReceiver(bills.items), folded);

  function fold(user: string) {
    setFolded((before) =>
      before.has(user) ? new Set([...before].filter((one) => one !== user)) : new Set([...before, user]),
    );
  }

  function open(one: DeliveryWorkItem) {
    setOpened([one]);
    setBill(one);
  }

  function choose(group: Group) {
    setOpened(group.bills);
    navigate('DetailsBillDelivery', { title: group.user, data: group.bills });
  }

  return (
    <>
      <PagedList
        list={{ ...bills, items: rows }}
        empty={localize('khongtimthayvandon')}
        initialNumToRender={6}
        maxToRenderPerBatch={4}
        windowSize={9}
        keyExtractor={(row) => ('bills' in row ? row.user : `${row.docode} ${row.sobill}`)}
        renderItem={(row) =>
          'bills' in row ? (
            <GroupHeader group={row} isFolded={folded.has(row.user)} onFold={fold} onChoose={choose} />
          ) : (
            <BillCard
              bill={row}
              isLate={isLate(row, now)}
              isSelected={selected.has(row.docode)}
              onOpen={open}
              onIssues={setTroubled}
            />
          )
        }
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
