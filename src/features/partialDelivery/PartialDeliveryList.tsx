/*
 * Lists a courier's requests in tabs by the sender's answer. The status of the active tab is used
 * twice: it filters what the service is asked for, and it picks the blocks that a card shows. The
 * brand decides where the pages come from and what opens on a press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { partialDeliveryBrands } from './brands';
import { blocks } from './requestBlocks';

/**
 * `firstTab` is a position in this list, so a new order changes which tab its callers open: 0 is
 * 'P', 1 is 'A' and 2 is 'R'.
 */
const tabs = [
  { name: 'Chờ duyệt', status: 'P' },
  { name: 'Đã duyệt', status: 'A' },
  { name: 'Từ chối', status: 'R' },
] as const;

/** What a courier has asked of senders, by their answer. */
export function PartialDeliveryList({ brand, firstTab = 0 }: { brand: Brand; firstTab?: number }) {
  // A position outside the list, such as 3, falls back to 0, since `tabs[active]!` below counts on
  // a tab being there. `firstTab` counts only at the first render; after that the courier's choice
  // holds.
  const [active, setActive] = useState(tabs[firstTab] ? firstTab : 0);

  return (
    <Screen header={<MyHeader title={localize('gh1p')} />} background={ColorPalette.background}>
      <SwipeTabs tabs={[...tabs]} active={active} onChange={setActive}>
        <Requests brand={brand} status={tabs[active]!.status} />
      </SwipeTabs>
    </Screen>
  );
}

function Requests({ brand, status }: { brand: Brand; status: (typeof tabs)[number]['status'] }) {
  const { pages, open } = partialDeliveryBrands[brand];
  const courier = useCourier();
  // Without a courier there is no `partnerId` to ask with, so the missing courier itself is passed
  // in place of a filter.
  const requests = usePagedList(pages, courier && { employee_request: courier.partnerId, status }, { silent: true });

  // A rejected request can't be opened. Blocks without a status stand on the cards of each tab,
  // the others only where their status is the tab's.
  return (
    <PagedList
      list={requests}
      empty={localize('khongtimthayvandon')}
      renderItem={(request) => (
        <Card onPress={status === 'R' ? undefined : () => open(request)}>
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
