import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { partialDeliveryPages, PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { localize } from '@/utils/localize';
import { blocks } from './requestBlocks';

const tabs = [
  { name: 'Chờ duyệt', status: 'P' },
  { name: 'Đã duyệt', status: 'A' },
  { name: 'Từ chối', status: 'R' },
] as const;

type Props = {
  pages: typeof partialDeliveryPages;
  /** The employee code. Without one nothing is asked. */
  employee?: string;
  firstTab?: number;
  /** Opens a request that the sender has not refused. */
  onOpen: (request: PartialDeliveryRequest) => void;
};

/** What a courier has asked of senders, by their answer. */
export function PartialDeliveryList({ firstTab = 0, ...props }: Props) {
  const [active, setActive] = useState(tabs[firstTab] ? firstTab : 0);

  return (
    <SwipeTabs tabs={[...tabs]} active={active} onChange={setActive}>
      <Requests {...props} status={tabs[active]!.status} />
    </SwipeTabs>
  );
}

function Requests({ pages, employee, onOpen, status }: Props & { status: (typeof tabs)[number]['status'] }) {
  const requests = usePagedList(pages, employee ? { employee_request: employee, status } : undefined, { silent: true });

  return (
    <PagedList
      list={requests}
      empty={localize('khongtimthayvandon')}
      renderItem={(request) => (
        <Card onPress={status === 'R' ? undefined : () => onOpen(request)}>
          {blocks
            .filter((block) => !block.status || block.status === status)
            .map(({ color, rows }, index) => (
              <View key={index} style={color && [styles.box, { backgroundColor: color }]}>
                <InfoRows item={request} rows={rows} />
              </View>
            ))}
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({ box: { gap: 4, padding: 8, borderRadius: 6 } });
