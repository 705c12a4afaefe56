/*
 * The screen has two tabs, one that makes a bag and one that lists bags, and the brand's table
 * entry supplies the requests, rows and detail route for both. What is being made lives in
 * `useNewBag`, and what the list is narrowed by in `useBagFilter`. The list query is put together
 * here from the courier, the filter and the status. Pressing a card hands its whole record to the
 * detail route.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { BagCard } from './BagCard';
import { NewBagFields, useNewBag } from './NewBag';
import { isNew, parcelBagBrands } from './parcelBag';
import { useBagFilter } from './useBagFilter';

const tabs = [{ name: 'Tạo túi kiện' }, { name: 'Danh sách túi' }];

/** Makes a bag for a warehouse, and lists the courier's bags. */
export function ParcelBags({ brand }: { brand: Brand }) {
  const service = parcelBagBrands[brand];
  const { isExpress } = service;
  const courier = useCourier();
  const [tab, setTab] = useState(0);
  // The last argument opens the list only for a brand that is not express. An express courier
  // stays on the first tab, ready for the next bag.
  const newBag = useNewBag(service, tab === 0, () => !isExpress && setTab(1));
  const { range, status, searched, endSearch, header, sheets } = useBagFilter({
    isFull: isExpress,
    takesOpenRange: true,
  });

  // A searched code replaces the date range instead of narrowing it, so that a bag of any day can
  // be found.
  const wanted = searched ? { BillPackageValue: searched, ScanApp: false as const } : range;
  // There is no query until the courier is known and the second tab is open. The status is sent
  // along with a searched code too.
  const bags = usePagedList(
    service.pages,
    courier && tab === 1 ? { pageQuery: 1, C_Bpartner: courier.partnerId, ...wanted, StatusValue: status } : undefined,
    { silent: true },
  );

  function showTab(next: number) {
    setTab(next);
    endSearch(); // it would hide a bag that is made meanwhile
  }

  return (
    <Screen
      header={header(localize('tuikien'), tab === 1 ? bags : undefined)}
      footer={tab === 0 && <CustomButton isSmall title="Tạo túi kiện" style={styles.create} onPress={newBag.create} />}
      background={ColorPalette.background}
      busy={newBag.isCreating}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={showTab}>
        {tab === 0 ? (
          <NewBagFields {...newBag} />
        ) : (
          <PagedList
            list={bags}
            empty={localize('khongtimthaydanhsachtuikien')}
            renderItem={(bag) => (
              <BagCard
                bag={bag}
                code={bag.Value}
                status={isNew(bag) ? 'Mới tạo' : 'Đã đóng gói'}
                rows={service.listRows}
                hasChip={!isExpress}
                onPress={() => navigate(service.detailRoute, { data: bag })}
              />
            )}
          />
        )}
      </SwipeTabs>
      {sheets}
      <LoadingOverlay isLoading={newBag.isCelebrating} isPackage />
    </Screen>
  );
}

const styles = StyleSheet.create({ create: { flex: 1 } });
